import type { French } from '../catalogueTypes';

export const en = {
  headings: {
    shopForDelivery: 'Shop for a delivery',
    selectADate: 'Select a date',
  },
} as const;

export const fr: French<typeof en> = {
  headings: {
    shopForDelivery: 'Magasiner pour une livraison',
    selectADate: 'Sélectionnez une date',
  },
};
