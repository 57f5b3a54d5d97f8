import { config } from '@/services/config';
import { pathSegment } from '@/utilities/pathSegment';
import { shape } from '@/utilities/shapes';
import type { ProductDetailQuery } from './types';

const { listOf, optional, record } = shape;
const records = optional(listOf(optional(record())));

export const aDetailRecord = record({
  id: shape.id,
  name: shape.text,
  subtitle: optional(shape.text),
  description: optional(shape.text),
  tags: optional(listOf(shape.text)),
  steps: optional(listOf(record())),
  attributes: optional(listOf(record())),
  ingredients: optional(listOf(record())),
  needs: records,
  allergens: optional(record({ contains: records, mayContains: records, mayContain: records })),
});

/** What the requests about one product have in common. Spreads into a `fetch` record. */
export function aboutProduct(path: (sku: string) => string, query: ProductDetailQuery) {
  const { sku, ...params } = query;
  return {
    url: `${config.apiBaseUrl}${path(pathSegment(sku))}`,
    params,
    nextActionParams: query,
  };
}
