import { goToMain } from '@/navigation/goToMain';
import { navigationRef } from '@/navigation/navigationRef';
import { crashReporter } from '@/services/crashReporter';
import { mayHaveArrived } from '../apiErrors';
import type { AppMiddleware, StoreAccess } from '../contract';
import { followSession } from '../login/followSession';
import { toError } from '@/utilities/toError';
import { withTimeout } from '@/utilities/withTimeout';
import { fetchUser } from '../user/actions';
import { createUser, createUserReset, fetchFinalizeSignup, type Creation } from './actions';
import { hasUserRecord } from './hasUserRecord';

const MAX_ATTEMPTS = 5;
/** In milliseconds. Only what fails sooner is tried again: nobody waits twice for the same thing. */
const LONGEST_TRYING = 8_000;

/** Creates the record again only when there is none. False when that has been tried for long enough. */
function finishCreation(
  { userDetails, provider, attempts, since }: Creation,
  hasRecord: boolean,
  { dispatch, getState }: StoreAccess,
): boolean {
  if (hasRecord) {
    dispatch(createUserReset());
    dispatch(fetchUser({ params: { postal_code: getState().locationReducer.location?.postal } }));
    return true;
  }
  if (attempts + 1 >= MAX_ATTEMPTS || Date.now() - since > LONGEST_TRYING) return false;
  dispatch(createUser(userDetails, provider, { attempts: attempts + 1, since }));
  return true;
}

export const signupMiddleware: AppMiddleware = (store) => (next) => (action) => {
  if (action.type === 'signup/SET_USER_CREATED_ERROR') {
    const { creation, error } = action;
    if (creation && mayHaveArrived(error)) {
      // The slice goes on waiting; it hears of the failure when there is nothing left to try.
      const hasSignedOut = followSession(store);
      withTimeout(hasUserRecord(), undefined, LONGEST_TRYING)
        .then((hasRecord) => hasSignedOut() || finishCreation(creation, hasRecord, store))
        .catch((reason: unknown) => {
          crashReporter.recordError(toError(reason), 'signup-retry');
          return hasSignedOut();
        })
        .then((isSettled) => {
          if (!isSettled) next(action);
        });
      return;
    }
  }
  next(action);
  if (action.type === 'signup/DUAL_ACCOUNT_VALIDATION_SET') {
    if (!action.dualAccount) store.dispatch(fetchFinalizeSignup(action.coupon));
    else if (navigationRef.isReady()) navigationRef.navigate('DualAccountModal');
  } else if (action.type === 'signup/FINALIZE_SIGNUP_SET') {
    goToMain();
  }
};
