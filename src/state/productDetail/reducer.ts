import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    productDetailReducer: ProductDetailState;
  }
}

/** Nothing writes this slice yet. */
export type ProductDetailState = Readonly<Record<string, never>>;

export const productDetailReducer = createReducer<ProductDetailState>({}, {});
