import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { OrderToRate } from './types';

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

const isSaving = ({ postState }: RatingState) => postState === STATES.FETCHING;

export const ratingReducer = createReducer<RatingState>(initialState, {
  'rating/FETCHING': (state) => ({
    ...state,
    state: STATES.FETCHING,
    postState: isSaving(state) ? STATES.FETCHING : STATES.DEFAULT,
  }),
  'rating/SET_ORDER_TO_RATE': (state, { orderToRate }) => {
    // An answer that crosses a save must neither take the stars away nor ask for them again.
    const crossesSave = isSaving(state) || state.postState === STATES.SUCCESS;
    return { ...state, ...(!crossesSave && { orderToRate }), state: STATES.DEFAULT };
  },
  'rating/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),

  'rating/POST_RATINGS_FETCHING': (state) => ({ ...state, postState: STATES.FETCHING }),
  'rating/POST_RATINGS_SUCCESS': ({ orderToRate: _rated, ...state }) => ({
    ...state,
    postState: STATES.SUCCESS,
  }),
  'rating/POST_RATINGS_ERROR': (state, { error }) => ({ ...state, postState: STATES.ERROR, error }),

  'rating/reset': () => ({ state: STATES.DEFAULT, postState: STATES.DEFAULT }),
  'login/CLEAR': () => initialState,
});
