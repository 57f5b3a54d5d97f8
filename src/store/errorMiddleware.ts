import { crashReporter } from '@/services/crashReporter';
import { FETCH_SUFFIXES, type AppMiddleware } from '@/state/contract';
import { clearToken, firebaseSignout } from '@/state/login/actions';
import { toError } from '@/utilities/toError';
import { isIdentityRefused } from './failures';

/**
 * A failed sign-up signs the new identity out again. If only the user record could not be created, the identity
 * stays, and the app tries again to create the record.
 */
const endsSignup = (type: string): boolean =>
  type.startsWith('signup/') && type !== 'signup/SET_USER_CREATED_ERROR';

/** Reacts to every failure before the reducers see it. */
export const errorMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    const type = String(action.type);
    if (type.includes(FETCH_SUFFIXES.ERROR) && 'error' in action && action.error) {
      // Signing a guest out would only bring another guest, whom the service refuses as well.
      const isGuest = getState().userReducer.isAnonymous;
      if (isIdentityRefused(action.error) && !isGuest) dispatch(clearToken());
      if (endsSignup(type)) void firebaseSignout(dispatch);
      if (!action.hasFailedBefore) crashReporter.recordError(toError(action.error), type);
    }
    // Without its saved state, the app starts as if it had just been installed.
    if (action.type === 'persist/REHYDRATE' && action.err) {
      crashReporter.recordError(toError(action.err), 'REDUX_STORE');
    }
    next(action);
  };
