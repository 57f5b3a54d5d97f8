/*
 * Names a subscriptions screen and its link to scheduled deliveries in English and French, with a
 * message for when the price of the plan can't be loaded.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Subscriptions',
  pricesFailed: 'We couldn’t load the price of your plan',
  manageDeliveries: {
    title: 'Schedule Deliveries',
    description: 'Manage scheduled deliveries',
  },
} as const;

const fr: Translation<typeof en> = {
  title: 'Abonnements',
  pricesFailed: 'Impossible de charger le prix de votre plan',
  manageDeliveries: {
    title: 'Planifier les livraisons',
    description: 'Gérer les livraisons planifiées',
  },
};

export const texts: Texts<typeof en> = { en, fr };
