/*
 * Holds the English and French wording of a screen that lists upcoming, arriving and past
 * deliveries, and exports both by language. Some labels are lead-ins that need a date after them,
 * others have named slots for an order number or an item count. A failed load and an empty order
 * list have separate texts.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * changeByDeliveryDate, enrouteDeliveryDate and skippedDelivery have no slot, so the date must be
 * placed after them. quantitySuffix splits by number: a count of 1 under one gives "1 item", and 3
 * belongs under other. Despite its name, todayDelivery also has a nextDay text for tomorrow.
 */
const en = {
  loginCard: 'Log in to see your deliveries',
  upcomingDeliveries: 'Upcoming Deliveries',
  upcoming: 'Upcoming',
  arrivingDeliveries: 'On its way',
  viewDetails: 'View Details',
  shop: 'Shop',
  deliveryFee: 'Delivery fee',
  free: 'Free',
  shopAddons: 'Shop add-ons',
  pastOrders: 'Past Orders',
  changeByDeliveryDate: 'Change by',
  enrouteDeliveryDate: 'Delivery by',
  skippedDelivery: 'Unskip by',
  filledAnew: 'This box starts over with meals we picked.',
  viewAll: 'View all past deliveries',
  todayDelivery: {
    sameDay: 'Arriving today',
    nextDay: 'Arriving tomorrow',
    trackOrder: 'Track my order',
  },
  cloud: {
    sameDay: 'Your groceries arrive today',
    nextDay: 'Your groceries arrive tomorrow',
  },
  ordersFailed: 'We couldn’t load your orders',
  noOrders: 'No orders yet',
  placeOrder: 'When you place your order it will appear here.',
  quantitySuffix: {
    one: '{{count}} item',
    other: '{{count}} items  ',
  },
  invoiceScreenTitle: 'Invoice',
  arrivingDeliveryCard: {
    order: 'Order #{{orderId}}',
    invoice: 'View Invoice',
  },
} as const;

/**
 * The lead-ins are worded for a date that follows directly: "Modifiable avant le" needs a day such
 * as "12 mai" next, not a weekday with its own article.
 */
const fr: Translation<typeof en> = {
  loginCard: 'Connectez-vous pour voir vos livraisons',
  upcomingDeliveries: 'Livraisons à venir',
  upcoming: 'À venir',
  arrivingDeliveries: 'En route',
  viewDetails: 'Voir les détails',
  shop: 'Magasiner',
  deliveryFee: 'Frais de livraison',
  free: 'Gratuit',
  shopAddons: 'Épicerie',
  pastOrders: 'Commandes passées',
  changeByDeliveryDate: 'Modifiable avant le',
  enrouteDeliveryDate: 'Livraison prévue :',
  skippedDelivery: 'Commander avant le',
  filledAnew: 'Cette boîte repart à zéro, avec des repas choisis pour vous.',
  viewAll: 'Livraisons passées',
  todayDelivery: {
    sameDay: "Livraison aujourd'hui",
    nextDay: 'Livraison demain',
    trackOrder: 'Suivre ma commande',
  },
  cloud: {
    sameDay: "Votre épicerie arrive aujourd'hui",
    nextDay: 'Votre épicerie arrive demain',
  },
  ordersFailed: 'Impossible de charger vos commandes',
  noOrders: 'Aucune commande pour le moment',
  placeOrder: "Dès que vous passerez une commande, elle s'affichera ici.",
  quantitySuffix: {
    one: '{{count}} Objet',
    other: '{{count}} articles  ',
  },
  invoiceScreenTitle: 'Facture',
  arrivingDeliveryCard: {
    order: 'Commande #{{orderId}}',
    invoice: 'Voir la facture',
  },
};

export const texts: Texts<typeof en> = { en, fr };
