import type { French } from '../catalogueTypes';

export const en = {
  title: 'Subscriptions',
  pricesFailed: 'We couldn’t load the price of your plan',
  manageDeliveries: {
    title: 'Schedule Deliveries',
    description: 'Manage scheduled deliveries',
  },
} as const;

export const fr: French<typeof en> = {
  title: 'Abonnements',
  pricesFailed: 'Impossible de charger le prix de votre plan',
  manageDeliveries: {
    title: 'Planifier les livraisons',
    description: 'Gérer les livraisons planifiées',
  },
};
