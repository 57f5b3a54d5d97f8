import type { ActionOf } from '../contract';
import { DEFAULT_LOCATION } from './defaults';
import type { LocationModel } from './types';

declare module '../contract' {
  interface Actions {
    'location/FETCHING': {};
    'location/SET': { location?: LocationModel; reFetchUser: boolean };
    'location/ERROR': {};
    'location/CLEAR': {};
  }
}

/** By default the user is read again: delivery days, facility and menu depend on the place. */
export const setLocation = (
  location?: LocationModel,
  reFetchUser = true,
): ActionOf<'location/SET'> => ({ type: 'location/SET', location, reFetchUser });

export const setDefaultLocation = (): ActionOf<'location/SET'> =>
  setLocation(DEFAULT_LOCATION, false);

/** @public */
export const clearLocation = (): ActionOf<'location/CLEAR'> => ({ type: 'location/CLEAR' });
