/*
 * Holds the state of each variants request by product: `asked` takes in the start of a request,
 * `answered` its reply or failure, and both get the action because it names the product.
 */
import { createReducer, STATES, type Failure } from '../contract';
import { answered, asked, type BySku, type ProductEntry } from '../productDetail/bySku';
import type { ProductDetailRecord } from '../productDetail/types';

declare module '../contract' {
  interface RootState {
    variantsReducer: VariantsState;
  }
}

export interface VariantsEntry extends ProductEntry {
  variants?: readonly ProductDetailRecord[];
  error?: Failure;
}

/** Under the SKU that was asked for. */
export type VariantsState = BySku<VariantsEntry>;

/**
 * A reply sets DEFAULT, not SUCCESS, so look at `variants` to see that one came; it may be an
 * empty list.
 */
export const variantsReducer = createReducer<VariantsState>(
  {},
  {
    'variants/FETCHING': (state, action) => asked(state, action, { state: STATES.FETCHING }),
    'variants/SET': (state, action) =>
      answered(state, action, { state: STATES.DEFAULT, variants: action.variants }),
    'variants/ERROR': (state, action) =>
      answered(state, action, { state: STATES.ERROR, error: action.error }),
    'variants/CLEAR': () => ({}),
    'login/CLEAR': () => ({}),
  },
);
