import type { French } from '../catalogueTypes';

export const en = {
  increment: '+ {{priceDifference}} per serving',
  decrement: 'Save ',
  priceDifference: '{{priceDifference}} per serving',
} as const;

export const fr: French<typeof en> = {
  increment: '+ {{priceDifference}} par portion',
  decrement: 'Épargnez ',
  priceDifference: '{{priceDifference}} par portion',
};
