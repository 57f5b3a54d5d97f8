/*
 * Holds the English and French wording of a header that shows when and where an order will be
 * delivered, and exports both by language. It also covers the prompts for editing the postal code
 * and the delivery address.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * Under editDeliveryAddress, subHeading speaks of one order and nextOrders of several, so the
 * choice depends on what the address applies to. shopNow needs a time in its slot, while now
 * stands alone.
 */
const en = {
  currentlyShopping: 'Currently shopping for',
  shoppingForToday: 'Today',
  shoppingForTomorrow: 'Tomorrow',
  // The date alone says it.
  shoppingForFutureDate: '',
  searchPlaceHolder: 'Search products',
  shopNow: 'ASAP {{time}}',
  now: 'Now',
  deliver: 'Deliver',
  to: 'to',
  editPostalCode: {
    subHeading:
      'Your postal code helps us show you accurate product stock and prices in your location',
    buttonCTA: 'Save',
    postalExample: 'Eg. M5M5M5',
  },
  editDeliveryAddress: {
    subHeading: 'Your order will be delivered to',
    nextOrders: 'Your next orders will be delivered to',
    buttonCTA: 'Edit my address',
  },
} as const;

/**
 * "livrer" and "à" are fragments without slots, so their place in a phrase is set by whoever joins
 * them.
 */
const fr: Translation<typeof en> = {
  currentlyShopping: 'Vous magasinez pour',
  shoppingForToday: "Aujourd'hui",
  shoppingForTomorrow: 'Demain',
  shoppingForFutureDate: '',
  searchPlaceHolder: 'Rechercher des produits',
  shopNow: 'Au plus vite {{time}}',
  now: 'Maintenant',
  deliver: 'livrer',
  to: 'à',
  editPostalCode: {
    subHeading:
      "Votre code postal nous permet d'afficher les produits et les prix offerts dans votre région",
    buttonCTA: 'Enregistrer',
    postalExample: 'Ex. M5M5M5',
  },
  editDeliveryAddress: {
    subHeading: "Votre commande sera livrée à l'adresse suivante",
    nextOrders: "Vos prochaines commandes seront livrées à l'adresse suivante",
    buttonCTA: 'Modifier mon adresse',
  },
};

export const texts: Texts<typeof en> = { en, fr };
