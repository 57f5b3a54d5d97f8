/*
 * Holds the texts of the screen that asks the user to turn on notifications, in English and
 * French.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `enableNotification` labels the setting itself and `buttonCTA` the button that ends the step, so
 * the second must not read as if it granted the permission.
 */
const en = {
  title: 'Keep your notifications on!',
  description:
    'Adjust your app settings to enhance your shopping experience. Get deal alerts, personalized recommendations, and more.',
  enableNotification: 'Enable notifications',
  buttonCTA: 'Done',
} as const;

/**
 * "Terminé" closes the step just as "Done" does, without saying whether notifications were turned
 * on.
 */
const fr: Translation<typeof en> = {
  title: 'Maintenez les notifications',
  description:
    'Réglez les paramètres de votre application pour améliorer votre expérience de magasinage. Recevez des alertes sur nos offres, des recommandations personnalisées, et plus',
  enableNotification: 'Activez les notifications',
  buttonCTA: 'Terminé',
};

export const texts: Texts<typeof en> = { en, fr };
