/*
 * Holds the short texts of a product card, in English and French, including the unit wording that
 * depends on quantity.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `quantityUnit` has one form for each plural case. `zero` and `one` leave out the number: a
 * quantity of 1 with "piece" gives "per piece", while 2 with "pieces" gives "2 pieces". Both the
 * singular and the plural name must therefore be at hand, as the form decides which is used.
 */
const en = {
  sale: 'Sale',
  minutes: 'mins',
  quantityUnit: {
    zero: 'per {{nameSingular}}',
    one: 'per {{nameSingular}}',
    other: '{{quantity}} {{namePlural}}',
  },
  pricePerception: {
    samePrice: 'Included with your plan',
  },
} as const;

/**
 * `zero` and `one` share their wording here as well, so a change to one normally belongs in the
 * other.
 */
const fr: Translation<typeof en> = {
  sale: 'Solde',
  minutes: 'mins',
  quantityUnit: {
    zero: 'par {{nameSingular}}',
    one: 'par {{nameSingular}}',
    other: '{{quantity}} {{namePlural}}',
  },
  pricePerception: {
    samePrice: 'Inclus avec votre plan',
  },
};

export const texts: Texts<typeof en> = { en, fr };
