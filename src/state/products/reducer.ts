import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    productsReducer: ProductsState;
  }
}

/** Nothing writes this slice yet. */
export type ProductsState = Readonly<Record<string, never>>;

export const productsReducer = createReducer<ProductsState>({}, { 'products/CLEAR': () => ({}) });
