/*
 * Gives a payment screen its title and its card heading in English and French.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Payment',
  card: {
    title: 'Payment information',
  },
} as const;

const fr: Translation<typeof en> = {
  title: 'Paiement',
  card: {
    title: 'Informations de paiement',
  },
};

export const texts: Texts<typeof en> = { en, fr };
