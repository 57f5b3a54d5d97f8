/*
 * Holds one entry for each SKU that was asked for, until sign-out empties the slice. A request
 * starts the entry afresh through `asked`; replies and failures go through `answered`, which
 * ignores those of an earlier query.
 */
import { createReducer, STATES, type Failure } from '../contract';
import { addDisplayProductType } from '../products/mappers';
import type { ProductHit } from '../products/model';
import { answered, asked, type BySku, type ProductEntry } from './bySku';
import type { ProductDetailRecord } from './types';

declare module '../contract' {
  interface RootState {
    productDetailReducer: ProductDetailState;
  }
}

/**
 * A success returns `state` to DEFAULT, so a loaded entry is known by its `product` or `hit`. Each
 * change builds a whole new entry, so the two are never held together.
 */
export interface ProductDetailEntry extends ProductEntry {
  /** Of an older week. */
  product?: ProductDetailRecord;
  /** Of a current week. */
  hit?: ProductHit;
  error?: Failure;
}

export type ProductDetailState = BySku<ProductDetailEntry>;

export const productDetailReducer = createReducer<ProductDetailState>(
  {},
  {
    'productDetail/FETCHING': (state, action) => asked(state, action, { state: STATES.FETCHING }),
    'productDetail/SET_PRODUCT_DETAIL': (state, action) =>
      answered(state, action, {
        state: STATES.DEFAULT,
        product: addDisplayProductType(action.product.data),
      }),
    'productDetail/SET_PRODUCT_DETAIL_V2': (state, action) =>
      answered(state, action, { state: STATES.DEFAULT, hit: action.product.data }),
    'productDetail/ERROR': (state, action) =>
      answered(state, action, { state: STATES.ERROR, error: action.error }),
    'login/CLEAR': () => ({}),
  },
);
