/*
 * Keeps the requested meals in a tree of three levels and changes one leaf for each request
 * action. The path to the leaf comes from the details that the action carries, so lists for other
 * categories or dates stay as they are. Logging out empties the tree.
 */
import { createReducer, STATES, type RequestState } from '../contract';
import { forgetPast } from '../forgetPast';
import type { ProductModel } from '../products/model';
import type { SampleMealsParams } from './actions';

declare module '../contract' {
  interface RootState {
    productsV2Reducer: ProductsV2State;
  }
}

export interface SampleMealsEntry {
  state: RequestState;
  /** Those of the last success. */
  products?: readonly ProductModel[];
  categoryDetails?: SampleMealsParams;
}

/**
 * The undefined in the value type makes readers check for a key that is not there yet.
 */
type By<Value> = Readonly<Record<string, Value | undefined>>;

/** By top-level category, then by delivery date, then by sub-category. */
export type ProductsV2State = By<By<By<SampleMealsEntry>>>;

const UNNAMED = 'default';

/**
 * Copies only the levels on the path; other branches keep their identity. The new entry is laid
 * over the old one, so products of the last success survive a reload or an error, which set
 * nothing but the state.
 */
function withEntry(
  state: ProductsV2State,
  { L1CatCode, deliveryDate, L2CategoryCode }: SampleMealsParams,
  entry: SampleMealsEntry,
): ProductsV2State {
  // With || an empty code lands under 'default' too, not just a missing one.
  const [category, subcategory] = [L1CatCode || UNNAMED, L2CategoryCode || UNNAMED];
  // May be undefined on the first request; spreading undefined adds nothing, so no level has to be
  // prepared.
  const ofDate = state[category]?.[deliveryDate];
  return {
    ...state,
    [category]: {
      ...state[category],
      [deliveryDate]: { ...ofDate, [subcategory]: { ...ofDate?.[subcategory], ...entry } },
    },
  };
}

export const productsV2Reducer = createReducer<ProductsV2State>(
  {},
  {
    'productsV2/FETCHING': (state, { categoryDetails }) =>
      withEntry(state, categoryDetails, { state: STATES.FETCHING }),
    'productsV2/SET_BY_CATEGORY_CODE_V2_PRODUCTS': (state, { categoryDetails, products }) =>
      withEntry(state, categoryDetails, { state: STATES.DEFAULT, products, categoryDetails }),
    'productsV2/ERROR': (state, { categoryDetails }) =>
      withEntry(state, categoryDetails, { state: STATES.ERROR }),
    'delivery/WEEKS_OVER': forgetPast,
    'login/CLEAR': () => ({}),
  },
);
