import { goToMain, navigationRef } from '@/navigation/navigationRef';
import { crashReporter } from '@/services/crashReporter';
import { mayHaveArrived } from '../apiErrors';
import type { AppMiddleware, StoreAccess } from '../contract';
import { toError } from '@/utilities/toError';
import { fetchUser } from '../user/actions';
import { createUser, createUserReset, fetchFinalizeSignup, type Creation } from './actions';
import { hasUserRecord } from './hasUserRecord';

const MAX_ATTEMPTS = 5;

/** Creates the record again only when there is none. */
async function finishCreation(
  { userDetails, provider, attempts }: Creation,
  { dispatch, getState }: StoreAccess,
): Promise<void> {
  if (!(await hasUserRecord())) {
    dispatch(createUser(userDetails, provider, attempts + 1));
    return;
  }
  dispatch(createUserReset());
  dispatch(fetchUser({ params: { postal_code: getState().locationReducer.location?.postal } }));
}

export const signupMiddleware: AppMiddleware = (store) => (next) => (action) => {
  if (action.type === 'signup/SET_USER_CREATED_ERROR') {
    const { creation, error } = action;
    if (creation && creation.attempts + 1 < MAX_ATTEMPTS && mayHaveArrived(error)) {
      // The slice goes on waiting; it hears of the failure when there is nothing left to try.
      finishCreation(creation, store).catch((reason: unknown) => {
        crashReporter.recordError(toError(reason), 'signup-retry');
        next(action);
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
