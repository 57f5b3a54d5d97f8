/*
 * Asks the service for the variants of one product and turns the outcome into actions for the
 * store. The fetch action carries its own request: the path, the shape the reply must have, and
 * the creators for success and failure. Each of those actions spreads `subjectOf(query)`, so an
 * outcome is tied to the same product as its request.
 */
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import { subjectOf, type AboutProduct } from '../productDetail/bySku';
import { aboutProduct, aDetailRecord, numbersOfDetail } from '../productDetail/request';
import type { ProductDetailQuery, ProductDetailRecord } from '../productDetail/types';

declare module '../contract' {
  interface Actions {
    'variants/FETCHING': Fetching & AboutProduct;
    'variants/SET': AboutProduct & { variants: readonly ProductDetailRecord[] };
    'variants/ERROR': AboutProduct & { error: Failure };
    'variants/CLEAR': {};
  }
}

interface VariantsReply {
  data?: readonly (ProductDetailRecord | ProductDetailRecord[])[] | null;
}

/** The same dish with each of its proteins, in an older week. */
export const fetchProductVariants = (query: ProductDetailQuery): ActionOf<'variants/FETCHING'> => ({
  type: 'variants/FETCHING',
  ...subjectOf(query),
  fetch: {
    ...aboutProduct((sku) => `/product/${sku}/variants`, query),
    numbers: numbersOfDetail,
    // None is left out: it may be the one in the box, which a second one would then join.
    expects: shape.record({
      data: shape.optional(shape.listOf(shape.either(aDetailRecord, shape.listOf(aDetailRecord)))),
    }),
    nextAction: setProductVariants,
    errorAction: productVariantsError,
  },
});

/**
 * `data` may mix records with lists of records, and `flat` undoes that one level: [a, [b, c]]
 * becomes [a, b, c]. Null or absent `data` gives an empty list.
 */
export const setProductVariants = (
  { data }: VariantsReply,
  query: ProductDetailQuery,
): ActionOf<'variants/SET'> => ({
  type: 'variants/SET',
  ...subjectOf(query),
  variants: (data ?? []).flat().map((variant) => ({ ...variant, parentSKU: query.sku })),
});

export const productVariantsError = (
  error: Failure,
  query: ProductDetailQuery,
): ActionOf<'variants/ERROR'> => ({ type: 'variants/ERROR', error, ...subjectOf(query) });
