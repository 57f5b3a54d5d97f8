import { crashReporter } from '@/services/crashReporter';
import { FETCH_SUFFIXES, type AppMiddleware } from '@/state/contract';
import { clearToken, firebaseSignout } from '@/state/login/actions';
import { toError } from '@/utilities/toError';
import { isIdentityRefused } from './failures';

/**
 * Failures of the sign-up end it, except for the user record: the identity stays, and the record is tried
 * again.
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
      // A guest has nothing to be signed out of, and the next guest would be refused as well.
      const isGuest = getState().userReducer.isAnonymous;
      if (isIdentityRefused(action.error) && !isGuest) dispatch(clearToken());
      if (endsSignup(type)) void firebaseSignout(dispatch);
      if (!action.hasFailedBefore) crashReporter.recordError(toError(action.error), type);
    }
    // The run then begins as the first one did.
    if (action.type === 'persist/REHYDRATE' && action.err) {
      crashReporter.recordError(toError(action.err), 'REDUX_STORE');
    }
    next(action);
  };
