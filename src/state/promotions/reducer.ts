/*
 * Records how far the three promotion requests have come and what they brought. Loading the
 * promotions uses the top level of the state, while sending a box and inviting a friend each have
 * a part of their own, so that one can fail or be cleared without touching the others. Logging out
 * restores the initial state.
 */
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import type { UserPromotionsModel } from './types';

declare module '../contract' {
  interface RootState {
    promotionsReducer: PromotionsState;
  }
}

export interface PromotionsState {
  /**
   * Undefined until the promotions are first requested.
   */
  state?: RequestState;
  /**
   * Not removed by a later request or success, so it describes the present only while state is
   * ERROR.
   */
  error?: Failure;
  promotions?: UserPromotionsModel;
  /** How the last free box was sent, and the reply, which no page reads. */
  freeBox: { fetchState?: RequestState; error?: Failure; freeBox?: unknown };
  /** How the last invitation was sent. */
  lead?: { state?: RequestState; error?: Failure };
}

/**
 * freeBox is there from the start, so readers can reach into it without a check; lead may be
 * missing.
 */
const initialState: PromotionsState = { freeBox: {} };

/**
 * The steps of a sending replace its part instead of spreading the old one, so a new attempt
 * starts without the previous error.
 */
export const promotionsReducer = createReducer<PromotionsState>(initialState, {
  'promotions/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
  'promotions/SET': (state, { promotions }) => ({ ...state, state: STATES.SUCCESS, promotions }),
  'promotions/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),

  'promotions/FREE_BOX_FETCHING': (state) => ({
    ...state,
    freeBox: { fetchState: STATES.FETCHING },
  }),
  'promotions/SET_FREE_BOX': (state, { freeBox }) => ({
    ...state,
    freeBox: { fetchState: STATES.SUCCESS, freeBox },
  }),
  'promotions/FREE_BOX_ERROR': (state, { error }) => ({
    ...state,
    freeBox: { fetchState: STATES.ERROR, error },
  }),
  'promotions/FREE_BOX_CLEAR_STATE': (state) => ({
    ...state,
    freeBox: { ...state.freeBox, fetchState: STATES.DEFAULT },
  }),
  'promotions/FREE_BOX_CLEAR_ERROR': (state) => ({
    ...state,
    freeBox: { fetchState: STATES.DEFAULT },
  }),

  'promotions/FREE_BOX_LEAD_FETCHING': (state) => ({ ...state, lead: { state: STATES.FETCHING } }),
  'promotions/FREE_BOX_LEAD_SET': (state) => ({ ...state, lead: { state: STATES.SUCCESS } }),
  'promotions/FREE_BOX_LEAD_ERROR': (state, { error }) => ({
    ...state,
    lead: { state: STATES.ERROR, error },
  }),
  'promotions/FREE_BOX_LEAD_CLEAR': (state) => ({ ...state, lead: {} }),

  'login/CLEAR': () => initialState,
});
