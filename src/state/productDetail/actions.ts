/*
 * Builds the actions that load a single product, from one of two endpoints whose records differ in
 * form. Each request names its SKU and query through `subjectOf`, and `aboutProduct` hands the
 * same query on to the action that follows. The reducer needs that to tell the latest request's
 * answer from an earlier one's.
 */
import { within } from '@/utilities/places';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import { isWholeProductHit, numbersOfHit } from '../products/mappers';
import type { ProductHit } from '../products/model';
import { subjectOf, type AboutProduct } from './bySku';
import { aboutProduct, aDetailRecord, numbersOfDetail } from './request';
import type { ProductDetailQuery, ProductDetailRecord } from './types';

declare module '../contract' {
  interface Actions {
    'productDetail/FETCHING': Fetching & AboutProduct;
    'productDetail/SET_PRODUCT_DETAIL': AboutProduct & { product: { data: ProductDetailRecord } };
    'productDetail/SET_PRODUCT_DETAIL_V2': AboutProduct & { product: { data: ProductHit } };
    'productDetail/ERROR': AboutProduct & { error: Failure };
  }
}

/** A product of an older week. */
export const fetchProductDetail = (
  query: ProductDetailQuery,
): ActionOf<'productDetail/FETCHING'> => ({
  type: 'productDetail/FETCHING',
  ...subjectOf(query),
  fetch: {
    ...aboutProduct((sku) => `/product/${sku}`, query),
    numbers: numbersOfDetail,
    expects: shape.record({ data: aDetailRecord }),
    nextAction: setProductDetail,
    errorAction: setProductDetailError,
  },
});

/**
 * The province and the plan decide which fields are read as numbers, and the province also decides
 * whether a record counts as whole. Both therefore have to come from the query that is sent.
 */
export const fetchProductDetailV2 = (
  query: ProductDetailQuery,
): ActionOf<'productDetail/FETCHING'> => ({
  type: 'productDetail/FETCHING',
  ...subjectOf(query),
  fetch: {
    ...aboutProduct((sku) => `/v2/product/${sku}`, query),
    numbers: within('data', numbersOfHit(query.province, query.plan)),
    expects: shape.record({ data: (data) => isWholeProductHit(data, query.province) }),
    nextAction: setProductDetailV2,
    errorAction: setProductDetailError,
  },
});

/**
 * Pass `query` on as the very object that the request was made with. `answered` compares it by
 * identity, so a copy with equal fields would be taken for another request and its reply dropped.
 */
export const setProductDetail = (
  product: { data: ProductDetailRecord },
  query: ProductDetailQuery,
): ActionOf<'productDetail/SET_PRODUCT_DETAIL'> => ({
  type: 'productDetail/SET_PRODUCT_DETAIL',
  product,
  ...subjectOf(query),
});

/**
 * Has a type of its own because the reducer stores this record as `hit`, not as `product`.
 */
export const setProductDetailV2 = (
  product: { data: ProductHit },
  query: ProductDetailQuery,
): ActionOf<'productDetail/SET_PRODUCT_DETAIL_V2'> => ({
  type: 'productDetail/SET_PRODUCT_DETAIL_V2',
  product,
  ...subjectOf(query),
});

/**
 * A failure carries the query too, so a late one cannot overwrite the entry of a newer request.
 */
export const setProductDetailError = (
  error: Failure,
  query: ProductDetailQuery,
): ActionOf<'productDetail/ERROR'> => ({
  type: 'productDetail/ERROR',
  error,
  ...subjectOf(query),
});
