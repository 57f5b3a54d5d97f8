/*
 * Holds the English and French notices for a credit card that has expired or is about to, and
 * exports them by language. The same state has several wordings, because some send the customer to
 * the profile and others only ask for new payment details.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Two slot styles are in use: cardExpiringSoonDetailsPage has the named {{expiryDate}}, the other
 * two expiring texts the positional {0}. Both stand before "days", so the value has to be a number
 * of days: 5 gives "expiring in 5 days".
 */
const en = {
  cardExpiringSoon:
    'Your credit card is expiring in {0} days. Please go to profile to update your payment information.',
  cardExpiringSoonDetailsPage:
    'Your credit card is expiring in {{expiryDate}} days. Please update your payment information.',
  cardExpired:
    'Your credit card has expired. Please go to profile to update your payment information.',
  cardExpiredProfilePage: 'Your card has expired. Please provide an alternate method of payment.',
  cardExpiringSoonProfilePage:
    'Your credit card is expiring in {0} days. Please update your payment information.',
  updateNow: 'Update now.',
} as const;

/**
 * Each slot keeps the style and name it has in English, since one caller fills the same key in
 * both languages.
 */
const fr: Translation<typeof en> = {
  cardExpiringSoon:
    'Votre carte de crédit expire dans {0} jours. Veuillez accéder à votre profil et mettre à jour vos informations de paiement.',
  cardExpiringSoonDetailsPage:
    'Votre carte de crédit expire dans {{expiryDate}} jours. Veuillez accéder à votre profil et mettre à jour vos informations de paiement.',
  cardExpired:
    'Votre carte de crédit est expirée. Veuillez accéder à votre profil et mettre à jour vos informations de paiement.',
  cardExpiredProfilePage:
    'Votre carte est expirée. Veuillez fournir une autre méthode de paiement.',
  cardExpiringSoonProfilePage:
    'Votre carte de crédit expire dans {0} jours. Veuillez mettre à jour vos informations de paiement.',
  updateNow: 'Corriger',
};

export const texts: Texts<typeof en> = { en, fr };
