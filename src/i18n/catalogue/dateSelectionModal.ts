/*
 * Holds the two headings of a date selection dialog in English and French and exports them by
 * language.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  headings: {
    shopForDelivery: 'Shop for a delivery',
    selectADate: 'Select a date',
  },
} as const;

const fr: Translation<typeof en> = {
  headings: {
    shopForDelivery: 'Magasiner pour une livraison',
    selectADate: 'Sélectionnez une date',
  },
};

export const texts: Texts<typeof en> = { en, fr };
