/*
 * Holds the wording of the checkout: the section cards, the price breakdown with its tooltips, the
 * delivery date notice and the button that places the order. The price lines take ready-made
 * values, so the texts do no arithmetic or currency formatting. The weekly texts describe an order
 * that is placed by itself after a cut-off, while sameDay and nextDay label a button that places
 * it.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The caller works out totalServings: 3 recipes for 4 people need 12 to read '3 meals x 4 people
 * (12 servings)'. The same sentence stands in basePlan and selectedPlan.readytocook, so change
 * them together. Under buttonCTA, weekly is a block with title, subTitle and description, but the
 * other entries are plain strings, so the weekly case has to be read differently. Its placeholder
 * is spelled cutoffDate, whereas cartScreen.ts has cutOffDate, so pass the exact name. The
 * purchasePolicySubscribe text ends in a space because the name of the policy follows it.
 */
const en = {
  title: 'Checkout',
  cards: {
    title_1: 'Profile & Delivery',
    title_2: 'Contact information',
    title_3: 'Payment',
    title_4: 'Order Summary',
  },
  forms: {
    editDelivery: 'Edit delivery',
    editContact: 'Edit contact information',
    editPayment: 'Edit payment',
  },
  orderTotal: {
    subTotal: 'Subtotal',
    coupon: 'Coupon',
    frozenBox: 'Frozen box',
    delivery: 'Delivery',
    ruralFee: 'Rural support fee',
    serviceFee: 'Service fee',
    credits: 'Credits',
    taxes: 'Taxes',
    yourDiscount: 'Your discount',
    yourCredits: 'Your credits',
    free: 'FREE',
    freeShipping: 'FREE',
    total: 'Total',
    paymentStars: '****',
    smallOrderFee: 'Small order fee',
    selectedPlan: {
      heatneat: '{{recipes}} Vozu & Vuz meals',
      readytocook: '{{recipes}} meals x {{servings}} people ({{totalServings}} servings)',
    },
    basePlan: '{{recipes}} meals x {{servings}} people ({{totalServings}} servings)',
    rtcPlan: '{{recipes}} Mealkit ({{servings}} servings)',
    premiumPicks: 'Value/Premium recipes',
    additionalServings: 'Additional servings ({{numServings}} servings)',
    fewerServings: 'Fewer Servings ({{numServings}} servings)',
    addonsTotal: 'Market Add-ons',
    pricePerPortion: '{{numPortions}} portions for only {{pricePerPortion}} per portion',
    tooltips: {
      serviceFee:
        'We add a small fee to every order to support the operating costs of our staff. It depends on your location, up to a maximum of 3%.',
      deliveryFee:
        'This fee varies according to your location and subscription plan. For details, see Terms & Conditions.',
      additionalServings: 'Difference in servings between your plan and selected quantity.',
    },
  },
  totalDescription:
    'Prices are subject to change based on offers available at the time your credit card is charged. Your basket total and receipt will reflect any changes. Taxes included where applicable.',
  deliveryDate: {
    title: 'Delivery date:',
    description:
      'This order will be automatically placed. You can update the cart before date {{cutOffDateFormatted}}',
  },
  purchasePolicySubscribe: 'By clicking Place order, you agree to our ',
  buttonCTA: {
    weekly: {
      title: 'Order scheduled for {{deliveryDate}}',
      subTitle: 'Changeable by {{cutoffDate}} {{cutoffTime}}',
      description: 'Your order will be placed automatically after the cut-off time.',
    },
    sameDay: 'Place order',
    nextDay: 'Place order',
    noCapacity: 'Place order',
    loading: 'Placing Order...',
  },
  noCapacity: {
    title:
      'Attention: Due to the current high volume of orders, we are unable to process any additional orders at this time.',
    description: 'Please try again later. We apologize for any inconvenience!',
  },
} as const;

/**
 * The keys free and freeShipping read the same in English but differ here, 'GRATUIT' and
 * 'GRATUITE', as the second agrees with the feminine 'livraison'. Using one key for both would
 * look right in English and be wrong in French. The limit of 3 % in the service fee tooltip is
 * fixed text in both tables, so a new limit has to be entered twice.
 */
const fr: Translation<typeof en> = {
  title: 'Caisse',
  cards: {
    title_1: 'Profil et livraison',
    title_2: 'Coordonnées',
    title_3: 'Paiement',
    title_4: 'Résumé de la commande',
  },
  forms: {
    editDelivery: 'Modifier la livraison',
    editContact: 'Modifier les coordonnées',
    editPayment: 'Modifier le paiement',
  },
  orderTotal: {
    subTotal: 'Sous-total',
    coupon: 'Rabais',
    frozenBox: 'Boîte surgelée',
    delivery: 'Livraison',
    ruralFee: 'Frais de soutien rural',
    serviceFee: 'Frais de service',
    credits: 'Crédits',
    taxes: 'Taxes',
    yourDiscount: 'Votre réduction',
    yourCredits: 'Vos crédits',
    free: 'GRATUIT',
    freeShipping: 'GRATUITE',
    total: 'Total',
    paymentStars: '****',
    smallOrderFee: 'Frais de petite commande',
    selectedPlan: {
      heatneat: '{{recipes}} repas Prêt-à-manger',
      readytocook: '{{recipes}} repas x {{servings}} personnes ({{totalServings}} portions)',
    },
    basePlan: '{{recipes}} repas x {{servings}} personnes ({{totalServings}} portions)',
    rtcPlan: '{{recipes}} Prêt-à-cuisine ({{servings}} portions)',
    premiumPicks: 'Recettes écono/premium',
    additionalServings: 'Portions supplémentaires ({{numServings}} portions)',
    fewerServings: 'Moins de portions ({{numServings}} portions)',
    addonsTotal: 'Produits complémentaires',
    pricePerPortion: '{{numPortions}} portions pour seulement {{pricePerPortion}} par portion',
    tooltips: {
      serviceFee:
        "Nous ajoutons de petits frais à chaque commande pour soutenir les coûts d'exploitation de notre personnel. Ils dépendent de votre emplacement, jusqu'à un maximum de 3 %.",
      deliveryFee:
        'Ces frais varient en fonction de votre emplacement et de votre type d’abonnement. Pour plus de détails, consultez nos conditions d’utilisation.',
      additionalServings: 'Différence de portions entre votre plan et la quantité sélectionnée.',
    },
  },
  totalDescription:
    "Les prix peuvent changer selon les offres en vigueur au moment où votre carte de crédit est débitée. Le total de votre panier et votre reçu en tiendront compte. Taxes incluses, s'il y a lieu.",
  deliveryDate: {
    title: 'Date de livraison:',
    description:
      'Cette commande sera automatiquement passée à la date limite. Vous pouvez la modifier avant l’échéance {{cutOffDateFormatted}}',
  },
  purchasePolicySubscribe: 'En validant la commande, vous acceptez notre ',
  buttonCTA: {
    weekly: {
      title: 'Commande prévue pour le {{deliveryDate}}',
      subTitle: 'Modifiable avant le {{cutoffDate}} à {{cutoffTime}}',
      description: "Votre commande sera automatiquement passée après l'heure limite.",
    },
    sameDay: 'Passez votre commande',
    nextDay: 'Passez votre commande',
    noCapacity: 'Passez votre commande',
    loading: 'Passer la commande',
  },
  noCapacity: {
    title:
      'Attention : En raison du volume élevé de commandes actuelles, nous ne pouvons traiter aucune commande supplémentaire pour le moment.',
    description: 'Veuillez réessayer plus tard. Nous nous excusons pour tout inconvénient!',
  },
};

/**
 * The test in catalogue.test.ts compares the placeholders of the two tables key by key, so
 * renaming one, such as numServings, has to be done in both en and fr, and in the code that passes
 * the value.
 */
export const texts: Texts<typeof en> = { en, fr };
