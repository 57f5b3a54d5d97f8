import type { French } from '../catalogueTypes';

const en = {
  title: 'Payment',
  card: {
    title: 'Payment information',
  },
} as const;

const fr: French<typeof en> = {
  title: 'Paiement',
  card: {
    title: 'Informations de paiement',
  },
};

export const texts = { en, fr };
