import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    productReducer: ProductState;
  }
}

/** Nothing writes this slice yet. */
export type ProductState = Readonly<Record<string, never>>;

export const productReducer = createReducer<ProductState>({}, {});
