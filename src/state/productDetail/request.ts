/*
 * Describes what a request for one product sends and what an older week's reply must look like.
 * `aboutProduct` builds the part that both detail requests share, while `aDetailRecord` and
 * `numbersOfDetail` serve only the older endpoint.
 */
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { within } from '@/utilities/places';
import { shape } from '@/utilities/shapes';
import { areSteps } from '../products/mappers';
import type { ProductDetailQuery } from './types';

const { listOf, optional, record } = shape;
const text = optional(shape.text);
const number = optional(shape.number);
/**
 * The list may be absent, and so may single items in it.
 */
const records = optional(listOf(optional(record())));

export const aDetailRecord = record({
  id: shape.id,
  name: shape.text,
  subtitle: text,
  description: text,
  tags: optional(listOf(shape.text)),
  steps: areSteps,
  price: optional(record({ displayPrice: number, displayPriceMsrp: number })),
  quantity: optional(record({ nameSingular: text, namePlural: text })),
  swappable_ingredients: optional(listOf(record({ code: text }))),
  attributes: optional(listOf(record())),
  ingredients: optional(listOf(record())),
  needs: records,
  allergens: optional(record({ contains: records, mayContains: records, mayContain: records })),
});

export const numbersOfDetail = within('data', [
  'prepTime',
  'price.*',
  'quantity.displayQuantity',
  'quantity.quantity',
  'weight.weight',
]);

/** What the requests about one product have in common. Spreads into a `fetch` record. */
export function aboutProduct(path: (sku: string) => string, query: ProductDetailQuery) {
  // The SKU is taken out so that it appears in the path alone. `nextActionParams` keeps the
  // untouched `query` object, which the reducer compares by identity.
  const { sku, ...params } = query;
  return {
    url: `${config.apiBaseUrl}${path(encodePathSegment(sku))}`,
    params,
    nextActionParams: query,
  };
}
