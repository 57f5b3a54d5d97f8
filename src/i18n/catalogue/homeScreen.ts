/*
 * Holds the home screen's greeting, credit, rewards and delivery texts in English and French. The
 * English object is the source: its type is taken with `typeof en`, and both the French object and
 * the exported pair are typed from it.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `as const` keeps the keys and the exact strings in the type, which is what `typeof en` passes on
 * below. The double-brace names are slots filled in later: with name = Ana the greeting reads "Hi
 * Ana".
 */
const en = {
  greeting: 'Hi {{name}}',
  creditAmount: 'You have {{amount}} credits',
  rewardsHeading: 'Share and earn credits',
  skippedDelivery: "You've skipped this delivery",
  notUpToDate: 'Not up to date',
  noDeliveries: 'No deliveries are planned at the moment.',
} as const;

/**
 * The type comes from `en`, so a key is added or renamed there first and then here. Slot names
 * such as `{{name}}` are not translated, because the value is matched to the slot by that name;
 * only the words around them change.
 */
const fr: Translation<typeof en> = {
  greeting: 'Bonjour {{name}}',
  creditAmount: 'Vous avez un crédit de {{amount}}',
  rewardsHeading: 'Partagez et obtenez des crédits',
  skippedDelivery: 'Vous avez sauté cette livraison',
  notUpToDate: 'Pas à jour',
  noDeliveries: 'Aucune livraison n’est prévue pour le moment.',
};

export const texts: Texts<typeof en> = { en, fr };
