/*
 * Holds the place to deliver to. Setting a place ends in success whatever arrives: one outside
 * Canada, or none, becomes the default location. There is no case for "login/CLEAR", so the place
 * survives a sign-out; "location/CLEAR" is what drops it.
 */
import { createReducer, STATES, type RequestState } from '../contract';
import { DEFAULT_LOCATION } from './defaults';
import type { LocationModel } from './types';

export type { LocationModel } from './types';

declare module '../contract' {
  interface RootState {
    locationReducer: LocationState;
  }
}

interface LocationState {
  state: RequestState;
  /** Absent until the first one is known. */
  location?: LocationModel;
}

const initialState: LocationState = { state: STATES.DEFAULT };

export const locationReducer = createReducer<LocationState>(initialState, {
  'location/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
  'location/SET': (_, { location }) => ({
    state: STATES.SUCCESS,
    // We deliver in Canada only.
    location: location?.country_code === 'CA' ? location : DEFAULT_LOCATION,
  }),
  'location/CLEAR': () => initialState,
});
