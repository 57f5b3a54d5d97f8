import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import { isWholeProductHit } from '../products/mappers';
import type { ProductHit } from '../products/model';
import { aboutProduct, aDetailRecord } from './request';
import type { ProductDetailQuery, ProductDetailRecord } from './types';

declare module '../contract' {
  interface Actions {
    'productDetail/FETCHING': Fetching & { productSKU: string };
    'productDetail/SET_PRODUCT_DETAIL': {
      productSKU: string;
      product: { data: ProductDetailRecord };
    };
    'productDetail/SET_PRODUCT_DETAIL_V2': { productSKU: string; product: { data: ProductHit } };
    'productDetail/ERROR': { productSKU: string; error: Failure };
  }
}

/** A product of an older week. */
export const fetchProductDetail = (
  query: ProductDetailQuery,
): ActionOf<'productDetail/FETCHING'> => ({
  type: 'productDetail/FETCHING',
  productSKU: query.sku,
  fetch: {
    ...aboutProduct((sku) => `/product/${sku}`, query),
    expects: shape.record({ data: aDetailRecord }),
    nextAction: setProductDetail,
    errorAction: setProductDetailError,
  },
});

export const fetchProductDetailV2 = (
  query: ProductDetailQuery,
): ActionOf<'productDetail/FETCHING'> => ({
  type: 'productDetail/FETCHING',
  productSKU: query.sku,
  fetch: {
    ...aboutProduct((sku) => `/v2/product/${sku}`, query),
    expects: shape.record({ data: (data) => isWholeProductHit(data, query.province) }),
    nextAction: setProductDetailV2,
    errorAction: setProductDetailError,
  },
});

export const setProductDetail = (
  product: { data: ProductDetailRecord },
  { sku }: ProductDetailQuery,
): ActionOf<'productDetail/SET_PRODUCT_DETAIL'> => ({
  type: 'productDetail/SET_PRODUCT_DETAIL',
  product,
  productSKU: sku,
});

export const setProductDetailV2 = (
  product: { data: ProductHit },
  { sku }: ProductDetailQuery,
): ActionOf<'productDetail/SET_PRODUCT_DETAIL_V2'> => ({
  type: 'productDetail/SET_PRODUCT_DETAIL_V2',
  product,
  productSKU: sku,
});

export const setProductDetailError = (
  error: Failure,
  { sku }: ProductDetailQuery,
): ActionOf<'productDetail/ERROR'> => ({ type: 'productDetail/ERROR', error, productSKU: sku });
