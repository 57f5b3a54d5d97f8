import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { getDisplayProductType } from '../products/mappers';
import type { ProductHit } from '../products/model';
import type { ProductDetailRecord } from './types';

declare module '../contract' {
  interface RootState {
    productDetailReducer: ProductDetailState;
  }
}

/** A request empties the entry: what it held may be of another week, at another price. */
export interface ProductDetailEntry {
  state: RequestState;
  /** Of an older week. */
  product?: ProductDetailRecord;
  /** Of a current week. */
  hit?: ProductHit;
  error?: Failure;
}

/** By SKU. */
export type ProductDetailState = Readonly<Record<string, ProductDetailEntry | undefined>>;

export const productDetailReducer = createReducer<ProductDetailState>(
  {},
  {
    'productDetail/FETCHING': (state, { productSKU }) => ({
      ...state,
      [productSKU]: { state: STATES.FETCHING },
    }),
    'productDetail/SET_PRODUCT_DETAIL': (state, { productSKU, product: { data } }) => ({
      ...state,
      [productSKU]: {
        state: STATES.DEFAULT,
        product: {
          ...data,
          displayProductType: getDisplayProductType(
            data.quantity?.namePlural,
            data.legacyType ?? '',
          ),
        },
      },
    }),
    'productDetail/SET_PRODUCT_DETAIL_V2': (state, { productSKU, product }) => ({
      ...state,
      [productSKU]: { state: STATES.DEFAULT, hit: product.data },
    }),
    'productDetail/ERROR': (state, { productSKU, error }) => ({
      ...state,
      [productSKU]: { state: STATES.ERROR, error },
    }),
    'login/CLEAR': () => ({}),
  },
);
