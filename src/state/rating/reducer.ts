import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { OrderToRate } from './actions';

declare module '../contract' {
  interface RootState {
    ratingReducer: RatingState;
  }
}

export interface RatingState {
  /** Of the request for the order to rate. */
  state?: RequestState;
  /** Of the saving of the stars. */
  postState?: RequestState;
  orderToRate?: OrderToRate;
  error?: Failure;
}

const initialState: RatingState = {};

export const ratingReducer = createReducer<RatingState>(initialState, {
  'rating/FETCHING': (state) => ({
    ...state,
    state: STATES.FETCHING,
    postState: STATES.DEFAULT,
  }),
  'rating/SET_ORDER_TO_RATE': (state, { orderToRate }) => ({
    ...state,
    orderToRate,
    state: STATES.DEFAULT,
  }),
  'rating/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),
  'login/CLEAR': () => initialState,
});
