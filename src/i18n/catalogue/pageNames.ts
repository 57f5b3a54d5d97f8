/*
 * Gives page names in English and French for pages that don't show a heading of their own, keyed
 * by page. The reactivation steps each have their own name, so that they can be told apart by name
 * alone.
 */
import type { Texts, Translation } from '../catalogueTypes';

/** The names of pages that show none, for the browser's tab and for screen readers. */
const en = {
  deliveryAddress: 'Delivery address',
  benefits: 'Your benefits',
  cancellation: 'Cancel your subscription',
  reactivation: 'Reactivate your plan',
  reactivationPlan: 'Choose your plan',
  reactivationPayment: 'Update your card',
  reactivationAddress: 'Update your address',
  reactivated: 'Your plan is back',
  notifications: 'Notifications',
} as const;

/**
 * "Notifications" is spelled the same in both languages, so the equal value is a finished
 * translation. The commands are in the infinitive, such as "Choisir votre plan", where the English
 * uses the imperative.
 */
const fr: Translation<typeof en> = {
  deliveryAddress: 'Adresse de livraison',
  benefits: 'Vos avantages',
  cancellation: 'Annuler votre abonnement',
  reactivation: 'Réactiver votre plan',
  reactivationPlan: 'Choisir votre plan',
  reactivationPayment: 'Mettre à jour votre carte',
  reactivationAddress: 'Mettre à jour votre adresse',
  reactivated: 'Votre plan est réactivé',
  notifications: 'Notifications',
};

export const texts: Texts<typeof en> = { en, fr };
