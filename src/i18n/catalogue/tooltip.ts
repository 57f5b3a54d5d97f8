/*
 * Holds the English and French wording for notes on delivery times, taxes, fees and plan prices.
 * The English table sets the keys and the French one is typed from it, so a key that is missing in
 * French, or found only there, doesn't compile. Both leave the file as one object under their
 * language codes, and index.ts takes the table of the app language from it when a text is read.
 * The {{name}} marks are filled in at that moment and French spacing is adjusted afterwards, so
 * the tables hold raw sentences.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * These texts can't choose between themselves: the caller picks the key that fits its numbers.
 * With 1 hour and 15 minutes, hour-minutes gives "~1 hour and 15 mins", while 2 hours need
 * hours-minutes for the plural. The one-halfHour text writes the .5 itself, so hours must be
 * whole: 1 gives "~1.5 hours", but 1.5 would give "~1.5.5 hours". description2 ends in a space so
 * that an amount can follow it directly.
 */
const en = {
  delivery: {
    title: 'Delivery',
    description: {
      weekly: "See what's already in your box.",
      sameDay: 'Order now to get your delivery by 6pm tonight.',
      nextDay: 'Order today to get your delivery by 6pm tomorrow.',
      noCapacity: '',
      laterDay: '',
      cloud: {
        tomorrow:
          'Place your order now and receive it tomorrow between {{storeStartTime}} and {{storeDeliveryTimeSLA}}',
        today: {
          early:
            'Place your order now and receive it today between {{storeStartTime}} and {{storeDeliveryTimeSLA}}',
          normal: 'Place your order now and receive it within the next {{deliveryTime}}.',
        },
        deliveryDelay:
          "We're extra busy right now but you're our priority. Orders placed now will be delivered today in the next 2 hours.",
        noCapacity:
          'We’re extra busy right now so we aren’t accepting any new orders. Please check back later.',
        hour: '~60 mins',
        hours: '~{{hours}} hours',
        minutes: '~{{minutes}} mins',
        'hour-minutes': '~{{hours}} hour and {{minutes}} mins',
        'hours-minutes': '~{{hours}} hours and {{minutes}} mins',
        'one-halfHour': '~{{hours}}.5 hours',
      },
    },
  },
  taxes: {
    title: 'Taxes',
  },
  frozenFee: {
    title: 'Frozen box delivery fee',
    frozenProducts: 'frozen products',
    description: 'Add {{leftToSpend}} more in {0} for FREE frozen box delivery.',
    // Names the fee and the total from which it is free.
    descriptionSaved:
      "Your frozen products come in their own box, which costs {{amount}} to deliver. It's free when they total {{min}} or more.",
    description2: 'Frozen food subtotal: ',
    // Sent to the menu search as it stands.
    searchTerm: 'frozen',
  },
  deliveryFee: {
    title: 'Delivery fee',
    description: 'Delivery is free when your first box total is {{min}} and over.',
    freeDelivery: 'Enjoy the convenience of FREE delivery on us.',
    spendMore: 'Almost there! Add {{leftToSpend}} more to get FREE delivery.',
  },
  upsell: {
    deliveryFee: {
      description: 'Delivery is free for plans {{min}} and over.',
    },
  },
} as const;

/**
 * Marks keep their English names here, because a caller passes the same values whatever the
 * language, and the type asks only for a string without comparing marks. The half hour takes a
 * decimal comma: hours 1 reads "~1,5 heures". Type plain spaces before a colon: in "surgelés : "
 * the first one becomes a narrow no-break space on reading, and the last one stays as it is.
 */
const fr: Translation<typeof en> = {
  delivery: {
    title: 'Livraison',
    description: {
      weekly: 'Voyez ce qui se trouve déjà dans votre boîte.',
      sameDay: 'Commandez maintenant pour une livraison avant 18 h ce soir.',
      nextDay: "Commandez aujourd'hui pour une livraison avant 18 h demain.",
      noCapacity: '',
      laterDay: '',
      cloud: {
        tomorrow:
          'Passez votre commande maintenant et recevez-la demain entre {{storeStartTime}} et {{storeDeliveryTimeSLA}}',
        today: {
          early:
            "Passez votre commande maintenant et recevez-la aujourd'hui entre {{storeStartTime}} et {{storeDeliveryTimeSLA}}",
          normal:
            'Passez votre commande maintenant et recevez-la dans la prochaine {{deliveryTime}}.',
        },
        deliveryDelay:
          'Nous sommes très occupés en ce moment, mais vous êtes notre priorité. Les commandes passées maintenant seront livrées aujourd’hui, dans les 2 prochaines heures.',
        noCapacity:
          'En raison d’un fort achalandage, nous n’acceptons pas de nouvelles commandes pour le moment. Veuillez revenir plus tard.',
        hour: '~60 mins',
        hours: '~{{hours}} heures',
        minutes: '~{{minutes}} mins',
        'hour-minutes': '~{{hours}} heure et {{minutes}} mins',
        'hours-minutes': '~{{hours}} heures et {{minutes}} mins',
        'one-halfHour': '~{{hours}},5 heures',
      },
    },
  },
  taxes: {
    title: 'Taxes',
  },
  frozenFee: {
    title: 'Frais de livraison de la boîte surgelée',
    frozenProducts: 'produits congelés',
    description:
      'Ajoutez {{leftToSpend}} de {0} pour la livraison GRATUITE de la boîte de congélation',
    descriptionSaved:
      'Vos produits surgelés arrivent dans leur propre boîte, dont la livraison coûte {{amount}}. Elle est gratuite lorsque leur total est de {{min}} et plus.',
    description2: 'Sous-total pour les aliments surgelés : ',
    searchTerm: 'surgelé',
  },
  deliveryFee: {
    title: 'Frais de livraison',
    description:
      'La livraison est gratuite lorsque le total de votre 1e commande est de {{min}} et plus.',
    freeDelivery: "Profitez de la livraison GRATUITE, nous vous l'offrons.",
    spendMore: 'Plus que {{leftToSpend}} pour obtenir la livraison GRATUITE',
  },
  upsell: {
    deliveryFee: {
      description: 'La livraison est gratuite pour les plans de {{min}} et plus.',
    },
  },
};

/**
 * Texts wants a table for each Language, so a code added to LANGUAGES stops this line from
 * compiling until its table stands here too.
 */
export const texts: Texts<typeof en> = { en, fr };
