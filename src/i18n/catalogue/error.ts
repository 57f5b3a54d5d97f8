/*
 * Maps error codes from ordering and payment to the wording shown to the customer, in English and
 * French. Codes with the same message point to one shared constant, declared ahead of the maps
 * that use it. Besides the codes, the maps hold texts for form validation, gift cards, an empty
 * cart and an app crash. Entries therefore differ in shape: many are title and description pairs,
 * giftCardError and emptyCartError are plain strings, and inputValidation and formErrorBanner are
 * groups of strings, so a lookup by code cannot assume a title.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Serves stripe-card-declined, stripe-customer-has-no-active-card and stripe-invalid-account, so
 * an edit here changes all three. It has to stand above en, because a const read before its
 * declaration has run throws as the module loads. The description repeats the title and then adds
 * what to do, so a rewording has to touch both.
 */
const englishDeclined = {
  title: 'Sorry, we are unable to process payment using your credit card.',
  description:
    'Sorry, we are unable to process payment using your credit card. Please update your payment information and try again.',
} as const;
/**
 * Serves lost_card and stolen_card. The wording stays general and does not tell the customer that
 * the card was reported lost or stolen. genericPayment in en has the same words but is a separate
 * object, so an edit here does not reach it.
 */
const englishFailed = {
  title: 'Sorry, something went wrong with your payment.',
  description: 'Please try again.',
} as const;
/**
 * Serves processing_error, live_mode_test_card and resource_missing. None of these names a detail
 * the customer could correct, unlike incorrect_cvc or expired_card, so the text only asks for
 * another try.
 */
const englishNotProcessed = {
  title: 'There was an error in processing your card.',
  description: 'Please try again.',
} as const;
/**
 * French side of the declined message, used for the same three codes as englishDeclined. If one of
 * those codes gets its own wording in English, replace the reference in fr too, or the two
 * languages will tell the customer different things.
 */
const frenchDeclined = {
  title: "Désolés, nous ne pouvons finaliser le paiement à l'aide de cette carte de crédit.",
  description:
    "Désolés, nous ne pouvons finaliser le paiement à l'aide de cette carte de crédit. Merci de vérifier les informations et d'essayer à nouveau.",
} as const;
/**
 * Used for lost_card and stolen_card, and as general as the English: it mentions neither loss nor
 * theft. The French genericPayment repeats these words in an object of its own, so keep both in
 * step by hand.
 */
const frenchFailed = {
  title: "Désolé, une erreur s'est produite",
  description: 'Essayez de nouveau',
} as const;
/**
 * Used for processing_error, live_mode_test_card and resource_missing. The title speaks of the
 * payment, where the English one speaks of the card.
 */
const frenchNotProcessed = {
  title: "Une erreur s'est produite lors du traitement de votre paiement.",
  description: 'Veuillez réessayer.',
} as const;

/** Codes are spelled as the service and the payment provider send them. */
const en = {
  generic: {
    title: 'Sorry! Your order didn’t go through!',
    description: 'Please try again later or contact our support team if this continues.',
  },
  item_exception: {
    title: 'Sorry! Your order didn’t go through!',
    description:
      'One or more items will no longer be available for the specified delivery date. Please remove them from your cart before you proceed.',
  },
  'user-missing-payment-info': {
    title: 'Sorry! Your order didn’t go through!',
    description:
      'Your credit card number is invalid. Please update your information in your profile.',
  },
  delivery_date_unavailable: {
    title: 'Sorry, we are unable to process your order!',
    description:
      'We are experiencing brief delays in our system due to high volume of orders. Please try again later or contact our support team if this continues.',
  },
  'delivery_date_unavailable-for-today': {
    title: 'Attention: The delivery date for this order is tomorrow {{firstAvailableDate}}.',
    description:
      'We are unable to deliver your order today due to higher than normal customer demand.',
  },
  'stripe-card-declined': englishDeclined,
  'stripe-customer-has-no-active-card': englishDeclined,
  expired_card: {
    title: 'We cannot process your card because it has expired.',
    description: 'Please provide an alternate method of payment.',
  },
  'stripe-invalid-account': englishDeclined,
  lost_card: englishFailed,
  incorrect_cvc: {
    title: 'We cannot process your card because an incorrect CVC was provided.',
    description: 'Please update that information and try again.',
  },
  stolen_card: englishFailed,
  processing_error: englishNotProcessed,
  incorrect_number: {
    title: 'We cannot process your card because an incorrect card number was provided.',
    description: 'Please update that information and try again.',
  },
  live_mode_test_card: englishNotProcessed,
  incorrect_postal_code: {
    title: 'We cannot process your card because an incorrect postal code was provided.',
    description: 'Please update that information and try again.',
  },
  incorrect_address_line1: {
    title: 'We cannot process your card because an incorrect billing address was provided.',
    description: 'Please update that information and try again.',
  },
  incorrect_funding_type_prepaid: {
    title: "Apologies, we don't accept prepaid credit cards.",
    description: 'Please use another card.',
  },
  resource_missing: englishNotProcessed,
  insufficient_funds: {
    title: 'We cannot process your card due to insufficient funds.',
    description: 'Please provide an alternate method of payment.',
  },
  'postal-code-provided-unsupported-for-delivery': {
    title: 'We cannot process your card because an unsupported postal code was provided.',
    description: 'Unsupported postal code',
  },
  'address-provided-unsupported-for-delivery': {
    title: 'We cannot process your card because an unsupported street address was provided.',
    description: 'Unsupported address',
  },
  'dual-count-above-threshold': {
    title: '',
    description: 'Coupon has already been used',
  },
  'generic-error': {
    title: 'A problem occurred, please try again',
    desc: '',
  },
  genericPayment: {
    title: 'Sorry, something went wrong with your payment.',
    description: 'Please try again.',
  },
  inputValidation: {
    invalidEmail: 'Invalid email address',
    validPhone: 'Please enter a valid phone number',
    genericFieldError: 'This field is required',
    invalidPostalCode: 'Please enter a valid postal code',
  },
  formErrorBanner: {
    requiredFields: 'Please fix the errors above and move to the next step.',
    subscriptionFailed: 'An error has occurred. Please resubscribe.',
  },
  giftCardError: 'Please input a valid gift card code',
  appCrash: {
    title: 'Sorry something went wrong...',
    description: 'Please let us know what happened and reload the app.',
  },
  emptyCartError: 'Cart cannot be empty for selected week',
} as const;

/**
 * Keys are error codes and must stay exactly as in en, including the mix of hyphens and
 * underscores, as in delivery_date_unavailable-for-today; only the texts are translated. An
 * incorrect postal code and one outside the delivery area share the same French title, and so do
 * the two address errors, so the description is what tells them apart. The {{firstAvailableDate}}
 * slot sits in a title, which means titles need their slots filled as well as descriptions.
 */
const fr: Translation<typeof en> = {
  generic: {
    title: "Désolé, votre commande n'est pas passée!",
    description:
      'Veuillez réessayer plus tard ou communiquer avec notre service à la clientèle si le problème persiste.',
  },
  item_exception: {
    title: "Désolé, votre commande n'est pas passée!",
    description:
      'Un ou plusieurs articles ne seront plus disponibles à la date de livraison indiquée. Veuillez les retirer de votre panier avant de continuer.',
  },
  'user-missing-payment-info': {
    title: "Désolé, votre commande n'est pas passée!",
    description:
      "Votre numéro de carte de crédit n'est pas valide. Veuillez mettre vos informations à jour dans votre profil.",
  },
  delivery_date_unavailable: {
    title: 'Désolé, nous ne pouvons pas traiter votre commande!',
    description:
      'Nous recevons beaucoup de commandes et notre système a pris un peu de retard. Veuillez réessayer plus tard ou communiquer avec notre service à la clientèle si le problème persiste.',
  },
  'delivery_date_unavailable-for-today': {
    title: 'La date de livraison de cette commande est demain, {{firstAvailableDate}}.',
    description:
      "Nous ne pouvons pas livrer votre commande aujourd'hui en raison d'un volume de demandes plus élevé que la normale.",
  },
  'stripe-card-declined': frenchDeclined,
  'stripe-customer-has-no-active-card': frenchDeclined,
  expired_card: {
    title: 'Nous ne pouvons traiter le paiement car votre carte est expirée.',
    description: 'Veuillez fournir une autre méthode de paiement.',
  },
  'stripe-invalid-account': frenchDeclined,
  lost_card: frenchFailed,
  incorrect_cvc: {
    title: "Nous ne pouvons traiter le paiement en raison d'un code CVC incorrect.",
    description: 'Veuillez mettre ces informations à jour et réessayer.',
  },
  stolen_card: frenchFailed,
  processing_error: frenchNotProcessed,
  incorrect_number: {
    title: 'Nous ne pouvons pas traiter le paiement car le numéro de la carte est incorrect.',
    description: 'Veuillez mettre ces informations à jour et réessayer.',
  },
  live_mode_test_card: frenchNotProcessed,
  incorrect_postal_code: {
    title: 'Nous ne pouvons traiter le paiement en raison d’un code postal incorrect.',
    description: 'Veuillez mettre ces informations à jour et réessayer',
  },
  incorrect_address_line1: {
    title: 'Nous ne pouvons traiter le paiement en raison d’une addresse invalide.',
    description: 'Veuillez mettre ces informations à jour et réessayer.',
  },
  incorrect_funding_type_prepaid: {
    title: "Désolé, nous n'acceptons pas les cartes prépayées.",
    description: 'Veuillez utiliser une autre carte.',
  },
  resource_missing: frenchNotProcessed,
  insufficient_funds: {
    title: 'Nous ne pouvons traiter le paiement en raison de fonds insuffisants.',
    description: 'Veuillez fournir une autre méthode de paiement.',
  },
  'postal-code-provided-unsupported-for-delivery': {
    title: 'Nous ne pouvons traiter le paiement en raison d’un code postal incorrect.',
    description: 'Code postal non desservi',
  },
  'address-provided-unsupported-for-delivery': {
    title: 'Nous ne pouvons traiter le paiement en raison d’une addresse invalide.',
    description: 'Address non desservi',
  },
  'dual-count-above-threshold': {
    title: '',
    description: 'Ce coupon a déjà été utilisé',
  },
  'generic-error': {
    title: 'Un problème est survenu, essayez de nouveau.',
    desc: '',
  },
  genericPayment: {
    title: "Désolé, une erreur s'est produite",
    description: 'Essayez de nouveau',
  },
  inputValidation: {
    invalidEmail: 'Courriel invalide',
    validPhone: 'Veuillez entrer un numéro de téléphone valide',
    genericFieldError: 'Ce champ est requis',
    invalidPostalCode: 'Veuillez entrer un code postal valide.',
  },
  formErrorBanner: {
    requiredFields: "Veuillez corriger les erreurs ci-dessus et passer à l'étape suivante.",
    subscriptionFailed: 'Une erreur est survenue. Veuillez vous réinscrire.',
  },
  giftCardError: 'Veuillez entrer un code de carte-cadeau valide',
  appCrash: {
    title: "Désolé, une erreur s'est produite...",
    description: "Veuillez nous indiquer ce qui s'est passé et redémarrez l'application.",
  },
  emptyCartError: 'Votre boîte ne peut pas être vide pour cette semaine',
};

/**
 * A code is looked up below the language, as in texts.en.expired_card.title. A code sent by a
 * service may have no entry here, and plain indexing then gives undefined; generic and
 * genericPayment hold wording that names no cause.
 */
export const texts: Texts<typeof en> = { en, fr };
