import type { French } from '../catalogueTypes';

export const en = {
  title: 'Payment',
  card: {
    title: 'Payment information',
  },
} as const;

export const fr: French<typeof en> = {
  title: 'Paiement',
  card: {
    title: 'Informations de paiement',
  },
};
