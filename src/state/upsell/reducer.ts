import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { SubscriptionModel } from '../user/types';
import type { UpsellStep } from './steps';

declare module '../contract' {
  interface RootState {
    upsellReducer: UpsellState;
  }
}

export interface UpsellState {
  /** The step that the sign-up funnel shows. */
  currentStep?: UpsellStep;
  /** The plans on offer; empty until their prices are known. */
  plans: readonly unknown[];
  /** The plan that the customer looks at. Its `state` is that of the prices. */
  selectedPlan?: { state?: RequestState };
  /** The weekly subscription that the customer cancelled last. */
  pastSubscriptionInfo: SubscriptionModel | null;
  availableFrequencies?: unknown;
  state?: RequestState;
  error?: Failure;
}

const initialState: UpsellState = { plans: [], pastSubscriptionInfo: null };

export const upsellReducer = createReducer<UpsellState>(initialState, {
  'upsell/PLANS_FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': (state, { pastSubscriptionInfo }) => ({
    ...state,
    state: STATES.SUCCESS,
    pastSubscriptionInfo,
  }),
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR': (state, { error }) => ({
    ...state,
    state: STATES.ERROR,
    error,
  }),
  'upsell/SET_UPSELL_FREQUENCY': (state, { availableFrequencies }) => ({
    ...state,
    availableFrequencies,
  }),
  // The prices of the plans too: the customer's coupon is taken off.
  'login/CLEAR': () => initialState,
});
