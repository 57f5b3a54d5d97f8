/*
 * Gives the app a default place when the restored state has no postal code. A change of place that
 * asks for it dispatches expiryClearAll first, then fetches the user for the new postal code.
 */
import { reactAfter } from '../contract';
import { expiryClearAll } from '../expiry/actions';
import { fetchUser } from '../user/actions';
import { setDefaultLocation } from './actions';
import { FSA } from './defaults';

export const locationMiddleware = reactAfter({
  'persist/REHYDRATE': (_, { dispatch, getState }) => {
    if (!getState().locationReducer.location?.postal) dispatch(setDefaultLocation());
  },
  'location/SET': ({ location, reFetchUser }, { dispatch }) => {
    if (!reFetchUser) return;
    dispatch(expiryClearAll());
    dispatch(fetchUser({ params: { postal_code: location?.postal || FSA } }));
  },
});
