import { crashReporter } from '@/services/crashReporter';
import type { Identity } from '@/services/identity';
import { toError } from '@/utilities/toError';
import { STATES, type StoreAccess } from '../contract';
import { DEFAULT_POSTAL_CODE } from '../location/defaults';
import { fetchUser, setUserError } from '../user/actions';
import { createUser } from './actions';
import { hasUserRecord } from './hasUserRecord';

/**
 * Asks for the record of the customer who has signed in, or creates it. False when we could not find out
 * whether the service knows them.
 */
export async function loadCustomer(
  { dispatch, getState }: StoreAccess,
  { uid, email, providerData }: Identity,
  hasFailedBefore = false,
): Promise<boolean> {
  try {
    const isKnown = await hasUserRecord();
    const { locationReducer, signupReducer } = getState();
    const postalCode = locationReducer.location?.postal;
    if (isKnown) {
      dispatch(fetchUser({ params: { postal_code: postalCode ?? DEFAULT_POSTAL_CODE } }));
      // Two presses on "Try again" ask twice, and must not create two records.
    } else if (signupReducer.createUser?.state !== STATES.FETCHING) {
      const details = { firebase_id: uid, email, fsa: postalCode?.slice(0, 3) };
      dispatch(createUser(details, providerData[0]?.providerId));
    }
    return true;
  } catch (error) {
    crashReporter.recordError(toError(error), 'identity-claims');
    // For the customer this is a record that could not be loaded.
    dispatch({ ...setUserError(error), hasFailedBefore });
    return false;
  }
}
