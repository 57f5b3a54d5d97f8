import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    productsV2Reducer: ProductsV2State;
  }
}

/** Nothing writes this slice yet. */
export type ProductsV2State = Readonly<Record<string, never>>;

export const productsV2Reducer = createReducer<ProductsV2State>({}, {});
