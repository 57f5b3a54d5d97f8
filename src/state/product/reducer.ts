/*
 * Keeps the category pages' product lists, each with the state of its latest request. Requests,
 * replies and failures go through `withEntry`, which replaces one entry and leaves other dates and
 * categories as they are. Signing out, a clear or outdated prices empty the whole slice.
 */
import { createReducer, STATES, type RootState } from '../contract';
import { forgetPast } from '../forgetPast';
import type { ProductListEntry } from '../products/listRequest';
import type { CategoryPage } from './actions';

declare module '../contract' {
  interface RootState {
    productReducer: ProductState;
  }
}

type ByCategory = Readonly<Record<string, ProductListEntry | undefined>>;

export interface ProductState {
  /** By delivery date, then by category. */
  currentProducts?: Readonly<Record<string, ByCategory | undefined>>;
}

/**
 * Products already held stay while a list is asked for again or when that fails, because `entry`
 * is spread over them and names `products` only on success. An older `error` is not carried along:
 * ERROR followed by FETCHING leaves just the state and the products.
 */
function withEntry(
  { currentProducts }: ProductState,
  { deliveryDate, categoryCode }: CategoryPage,
  entry: ProductListEntry,
): ProductState {
  const ofDate = currentProducts?.[deliveryDate];
  const { products } = ofDate?.[categoryCode] ?? {};
  return {
    currentProducts: {
      ...currentProducts,
      [deliveryDate]: { ...ofDate, [categoryCode]: { products, ...entry } },
    },
  };
}

export const productReducer = createReducer<ProductState>(
  {},
  {
    'product/currentProducts/FETCHING': (state, action) =>
      withEntry(state, action, { state: STATES.FETCHING }),
    'product/currentProducts/SET_PRODUCT': (state, action) =>
      withEntry(state, action, { state: STATES.SUCCESS, products: action.products }),
    'product/ERROR': (state, action) =>
      withEntry(state, action, { state: STATES.ERROR, error: action.error }),
    'product/CLEAR': () => ({}),
    'products/OUTDATED': () => ({}),
    'delivery/WEEKS_OVER': forgetPast,
    'login/CLEAR': () => ({}),
  },
);

/** Absent until the list is asked for. */
export const selectCurrentProducts = (
  state: RootState,
  deliveryDate: string,
  categoryCode: string,
): ProductListEntry | undefined =>
  state.productReducer.currentProducts?.[deliveryDate]?.[categoryCode];
