import type { French } from '../catalogueTypes';

export const en = {
  title: 'Subscriptions',
  manageDeliveries: {
    title: 'Schedule Deliveries',
    description: 'Manage scheduled deliveries',
  },
} as const;

export const fr: French<typeof en> = {
  title: 'Abonnements',
  manageDeliveries: {
    title: 'Planifier les livraisons',
    description: 'Gérer les livraisons planifiées',
  },
};
