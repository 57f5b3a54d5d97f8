/*
 * Keeps the product lists by category and delivery date, together with the categories visited. A
 * request moves its entry from fetching to either a result or an error, and each step goes through
 * one helper that copies the changed path and leaves other entries untouched. Outdated prices, a
 * clear or a logout empty the whole slice.
 */
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { forgetPast } from '../forgetPast';
import type { ListPlace } from './actions';
import type { CategoryProducts } from './grouping';

declare module '../contract' {
  interface RootState {
    productsReducer: ProductsState;
  }
}

export interface CategoryProductsEntry {
  state: RequestState;
  /** Those of the last success: they stay while they are read again, and when that fails. */
  categoryProducts?: CategoryProducts;
  error?: Failure;
}

type ByDate = Readonly<Record<string, CategoryProductsEntry | undefined>>;

export interface ProductsState {
  /** By top-level category, then by delivery date. */
  lists?: Readonly<Record<string, ByDate | undefined>>;
  /** The top-level categories whose page was opened, in that order. */
  categoriesVisited?: readonly string[];
}

function withEntry(
  state: ProductsState,
  { L1CatCode, deliveryDate }: ListPlace,
  entry: CategoryProductsEntry,
): ProductsState {
  const byDate = state.lists?.[L1CatCode];
  // Only the products are carried over, so an earlier error vanishes with the next request. The
  // new entry is spread last, which lets a fresh result replace the old products.
  const { categoryProducts } = byDate?.[deliveryDate] ?? {};
  return {
    ...state,
    lists: {
      ...state.lists,
      [L1CatCode]: { ...byDate, [deliveryDate]: { categoryProducts, ...entry } },
    },
  };
}

export const productsReducer = createReducer<ProductsState>(
  {},
  {
    'products/FETCHING': (state, action) => withEntry(state, action, { state: STATES.FETCHING }),
    'products/SET': (state, { categoryDetails, categoryProducts }) =>
      withEntry(state, categoryDetails, { state: STATES.DEFAULT, categoryProducts }),
    'products/ERROR': (state, action) =>
      withEntry(state, action, { state: STATES.ERROR, error: action.error }),
    'products/CATEGORIES_FETCHED': (state, { catCode }) => ({
      ...state,
      categoriesVisited: [...(state.categoriesVisited ?? []), catCode],
    }),
    'products/OUTDATED': () => ({}),
    'products/CLEAR': () => ({}),
    'delivery/WEEKS_OVER': forgetPast,
    'login/CLEAR': () => ({}),
  },
);
