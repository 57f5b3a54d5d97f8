/*
 * Holds the titles of the two shopping categories, on demand and weekly meal kits, in English and
 * French, nested by category key.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The two entries differ in shape: `flex` has a `detailText` and `onDemand` has none. Code that
 * goes through the categories by key must allow for an entry with only a title.
 */
const en = {
  categories: {
    onDemand: {
      title: 'Groceries on demand',
    },
    flex: {
      title: 'Weekly meal kits',
      detailText: 'Delivered on the day you choose',
    },
  },
} as const;

/**
 * "Livrées" is feminine plural to agree with "Boîtes-repas" in the title above it, so changing the
 * noun means changing the detail text too.
 */
const fr: Translation<typeof en> = {
  categories: {
    onDemand: {
      title: 'Épicerie sur demande',
    },
    flex: {
      title: 'Boîtes-repas de la semaine',
      detailText: 'Livrées le jour de votre choix',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
