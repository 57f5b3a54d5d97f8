import type { French } from '../catalogueTypes';

const en = {
  sale: 'Sale',
  quantityUnit: {
    zero: 'per {{nameSingular}}',
    one: 'per {{nameSingular}}',
    other: '{{quantity}} {{namePlural}}',
  },
  pricePerception: {
    samePrice: 'Included with your plan',
  },
} as const;

const fr: French<typeof en> = {
  sale: 'Solde',
  quantityUnit: {
    zero: 'par {{nameSingular}}',
    one: 'par {{nameSingular}}',
    other: '{{quantity}} {{namePlural}}',
  },
  pricePerception: {
    samePrice: 'Inclus avec votre plan',
  },
};

export const texts = { en, fr };
