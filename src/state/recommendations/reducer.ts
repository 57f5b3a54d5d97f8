/*
 * Keeps the recommended add-ons by kind and, within a kind, by delivery date, so that lists for
 * several dates can be held side by side. One helper, `mark`, makes the handlers for both kinds of
 * request; the remaining ones empty the state or leave it to `forgetPast`. The selector reads an
 * entry back by the same two keys.
 */
import { createReducer, STATES, type RootState } from '../contract';
import { forgetPast } from '../forgetPast';
import type { ProductListEntry } from '../products/listRequest';

declare module '../contract' {
  interface RootState {
    recommendationsReducer: RecommendationsState;
  }
}

/**
 * The values are the keys of the state, and `RecommendationKind` is drawn from them, so a kind
 * added here becomes a key there too.
 */
export const RECOMMENDED_PRODUCT_TYPES = {
  CART_RECOMMENDATIONS: 'cartRecommendations',
  WEEKLY_SUMMARY_RECOMMENDATIONS: 'weeklySummaryRecommendations',
} as const;
export type RecommendationKind =
  (typeof RECOMMENDED_PRODUCT_TYPES)[keyof typeof RECOMMENDED_PRODUCT_TYPES];

/** By kind, then by delivery date. */
export type RecommendationsState = {
  readonly [Kind in RecommendationKind]?: Readonly<Record<string, ProductListEntry | undefined>>;
};

const { CART_RECOMMENDATIONS: CART, WEEKLY_SUMMARY_RECOMMENDATIONS: SUMMARY } =
  RECOMMENDED_PRODUCT_TYPES;

/**
 * The first call fixes the kind and the request state; the second is the reducer itself. Fetching
 * and failing bring no products, so `??` keeps those held for that date: a list of 3 survives a
 * failed refresh, while an empty reply replaces it. The error is overwritten each time, so a new
 * request clears the old one.
 */
const mark =
  (kind: RecommendationKind, requestState: ProductListEntry['state']) =>
  (
    state: RecommendationsState,
    { deliveryDate, products, error }: { deliveryDate: string } & Omit<ProductListEntry, 'state'>,
  ): RecommendationsState => ({
    ...state,
    [kind]: {
      ...state[kind],
      [deliveryDate]: {
        state: requestState,
        products: products ?? state[kind]?.[deliveryDate]?.products,
        error,
      },
    },
  });

export const recommendationsReducer = createReducer<RecommendationsState>(
  {},
  {
    'recommendations/CART_RECOMMENDATIONS_FETCHING': mark(CART, STATES.FETCHING),
    'recommendations/CART_RECOMMENDATIONS_SET': mark(CART, STATES.DEFAULT),
    'recommendations/CART_RECOMMENDATIONS_ERROR': mark(CART, STATES.ERROR),
    'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_FETCHING': mark(SUMMARY, STATES.FETCHING),
    'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_SET': mark(SUMMARY, STATES.DEFAULT),
    'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_ERROR': mark(SUMMARY, STATES.ERROR),
    'recommendations/CART_RECOMMENDATIONS_CLEAR': () => ({}),
    'recommendations/CLEAR': () => ({}),
    'products/OUTDATED': () => ({}),
    'delivery/WEEKS_OVER': forgetPast,
    'login/CLEAR': () => ({}),
  },
);

/** Absent until the list is asked for. */
export const selectRecommendations = (
  state: RootState,
  kind: RecommendationKind,
  deliveryDate: string,
): ProductListEntry | undefined => state.recommendationsReducer[kind]?.[deliveryDate];
