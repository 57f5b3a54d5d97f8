import type { French } from '../catalogueTypes';

export const en = {
  title: 'Upcoming deliveries',
  delivery: {
    scheduled: 'Delivery Scheduled',
    skipped: 'Delivery Skipped',
  },
  dateFormat: {
    header: 'MMMM yyyy',
    listItem: 'eee dd',
  },
} as const;

export const fr: French<typeof en> = {
  title: 'Livraisons à venir',
  delivery: {
    scheduled: 'Livraison planifiée',
    skipped: 'Livraison sautée',
  },
  dateFormat: {
    header: 'MMMM yyyy',
    listItem: 'eee dd',
  },
};
