/*
 * Holds the texts for entering, showing and replacing a payment card, in English and French.
 * Besides labels and payment methods it covers three kinds of trouble: an expired card, missing
 * payment details, and a card or card form that fails to load. The `change` texts belong to saving
 * a card along with other new details, such as the delivery address, and tell the customer how far
 * that has got.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `cardExpired` is one sentence in three numbered parts, to be shown in order: with 4242 for the
 * middle part it reads "Credit card ending in 4242 has expired". That part uses `{0}` with single
 * braces, unlike the double-brace `{{address}}` in `changeWaits`, so the two are not filled by the
 * same pattern. The card comes before the details: `changeNotSaved` is for a card that was stored
 * when the details were not, so it must not suggest that nothing happened. `terms` states the
 * weekly charge and the three days in words, which must match the actual billing.
 */
const en = {
  currentCreditCard: 'Current credit card',
  title: 'How would you like to pay?',
  titleExisting: 'Your payment method',
  terms:
    'Your payment details reserve your first box. After that, we charge your card every week, three days before your delivery, and remind you beforehand. You can skip a week or cancel at any time.',
  error: 'Name is Required',
  placeholder: 'Name on card',
  expiryDate: 'Expiry date',
  applePay: 'Apple Pay',
  googlePay: 'Google Pay',
  creditCard: 'Credit Card',
  cardExpired: {
    0: 'Credit card ending in',
    1: '{0}',
    2: 'has expired',
  },
  missing: 'Payment information missing',
  checkboxLabel: 'Use my delivery address',
  billingAddress: 'Billing address',
  paymentTitle: 'Payment',
  edit: 'Edit',
  cardNumber: 'Card number',
  securityCode: 'Security code',
  notAvailable: 'N/A',
  cardFailed: 'We couldn’t load your card',
  providerFailed: 'We couldn’t open the secure card form',
  changeNotSaved: 'Your card was saved, but your new details were not. Please try again.',
  changeWaits: 'Once your card is saved, we deliver to:\n{{address}}',
  changeNeedsCard: 'We’ll save your new details once you enter your card.',
  changeCancelled: 'Nothing was changed.',
} as const;

/**
 * The parts of `cardExpired` keep their numbers because the order of the sentence is the same in
 * French: "Carte de crédit se terminant par 4242 expirée". The `\n` in `changeWaits` puts the
 * address on its own line and has to stay before the slot.
 */
const fr: Translation<typeof en> = {
  currentCreditCard: 'Carte de crédit actuelle',
  title: 'Comment souhaitez-vous payer?',
  titleExisting: 'Votre mode de paiement',
  terms:
    'Vos informations de paiement servent à réserver votre première boîte. Par la suite, nous débitons votre carte chaque semaine, trois jours avant la livraison, après vous avoir envoyé un rappel. Vous pouvez sauter une semaine ou annuler en tout temps.',
  error: 'Nom sur la carte requis',
  placeholder: 'Nom sur la carte',
  expiryDate: "Date d'expiration",
  applePay: 'Apple Pay',
  googlePay: 'Google Pay',
  creditCard: 'Carte de crédit',
  cardExpired: {
    0: 'Carte de crédit se terminant par',
    1: '{0}',
    2: 'expirée',
  },
  missing: 'Informations de paiement sont manquantes',
  checkboxLabel: 'Utiliser mon adresse de livraison',
  billingAddress: 'Adresse de facturation',
  paymentTitle: 'Paiement',
  edit: 'Modifier',
  cardNumber: 'Numéro de carte',
  securityCode: 'Code de sécurité',
  notAvailable: 'S.O.',
  cardFailed: 'Impossible de charger votre carte',
  providerFailed: 'Impossible d’ouvrir le formulaire de paiement sécurisé',
  changeNotSaved:
    'Votre carte a été enregistrée, mais pas vos nouvelles coordonnées. Veuillez réessayer.',
  changeWaits: 'Une fois votre carte enregistrée, nous livrerons à cette adresse :\n{{address}}',
  changeNeedsCard: 'Vos nouvelles coordonnées seront enregistrées une fois votre carte entrée.',
  changeCancelled: 'Rien n’a été modifié.',
};

export const texts: Texts<typeof en> = { en, fr };
