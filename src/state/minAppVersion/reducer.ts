/*
 * Keeps how far the version check has come and what it found. Each step spreads the old state
 * first, so the last reply and its verdict outlast a new request and a failed one.
 */
import { createReducer, STATES, type RequestState } from '../contract';
import type { MinAppVersionReply } from './actions';

declare module '../contract' {
  interface RootState {
    minAppVersionReducer: MinAppVersionState;
  }
}

export interface MinAppVersionState {
  /**
   * Absent until the first check starts.
   */
  state?: RequestState;
  minAppVersion?: MinAppVersionReply;
  /** The installed version is lower than the service supports. */
  updateRequired?: boolean;
  error?: unknown;
}

export const minAppVersionReducer = createReducer<MinAppVersionState>(
  {},
  {
    'min_app_version/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
    'min_app_version/SET': (state, { minAppVersion, updateRequired }) => ({
      ...state,
      state: STATES.SUCCESS,
      minAppVersion,
      updateRequired,
    }),
    'min_app_version/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),
  },
);
