import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import { aboutProduct, aDetailRecord } from '../productDetail/request';
import type { ProductDetailQuery, ProductDetailRecord } from '../productDetail/types';

declare module '../contract' {
  interface Actions {
    'variants/FETCHING': Fetching & { productSKU: string };
    'variants/SET': { productSKU: string; variants: readonly ProductDetailRecord[] };
    'variants/ERROR': { productSKU: string; error: Failure };
  }
}

interface VariantsReply {
  data?: readonly (ProductDetailRecord | ProductDetailRecord[])[] | null;
}

/** The same dish with each of its proteins, in an older week. */
export const fetchProductVariants = (query: ProductDetailQuery): ActionOf<'variants/FETCHING'> => ({
  type: 'variants/FETCHING',
  productSKU: query.sku,
  fetch: {
    ...aboutProduct((sku) => `/product/${sku}/variants`, query),
    expects: shape.record({
      data: shape.optional(shape.listOf(shape.either(aDetailRecord, shape.listOf(aDetailRecord)))),
    }),
    nextAction: setProductVariants,
    errorAction: productVariantsError,
  },
});

export const setProductVariants = (
  { data }: VariantsReply,
  { sku }: ProductDetailQuery,
): ActionOf<'variants/SET'> => ({
  type: 'variants/SET',
  productSKU: sku,
  variants: (data ?? []).flat().map((variant) => ({ ...variant, parentSKU: sku })),
});

export const productVariantsError = (
  error: Failure,
  { sku }: ProductDetailQuery,
): ActionOf<'variants/ERROR'> => ({ type: 'variants/ERROR', error, productSKU: sku });
