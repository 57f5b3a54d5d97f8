import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { ProductDetailRecord } from '../productDetail/types';

declare module '../contract' {
  interface RootState {
    variantsReducer: VariantsState;
  }
}

export interface VariantsEntry {
  state: RequestState;
  variants?: readonly ProductDetailRecord[];
  error?: Failure;
}

/** By the SKU that was asked for. */
export type VariantsState = Readonly<Record<string, VariantsEntry | undefined>>;

export const variantsReducer = createReducer<VariantsState>(
  {},
  {
    'variants/FETCHING': (state, { productSKU }) => ({
      ...state,
      [productSKU]: { state: STATES.FETCHING },
    }),
    'variants/SET': (state, { productSKU, variants }) => ({
      ...state,
      [productSKU]: { state: STATES.DEFAULT, variants },
    }),
    'variants/ERROR': (state, { productSKU, error }) => ({
      ...state,
      [productSKU]: { state: STATES.ERROR, error },
    }),
    'login/CLEAR': () => ({}),
  },
);
