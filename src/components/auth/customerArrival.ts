import { STATES, type RootState } from '@/state/contract';
import { alertForUser, GENERIC_ALERT, type SignInAlert } from './signInFailures';

export type Arrival = { status: 'SUCCESS' } | { status: 'ERROR'; alert: SignInAlert };

/**
 * What a change of the store says about the customer who has just signed in; undefined when it is
 * about something else. While the app still takes the person for a guest, the news are the guest's.
 */
export function arrivalIn(before: RootState, now: RootState): Arrival | undefined {
  const { userReducer, signupReducer } = now;
  if (userReducer.isAnonymous !== false) return undefined;

  const { createUser } = signupReducer;
  const isCreationNew = createUser !== before.signupReducer.createUser;
  if (isCreationNew && createUser?.state === STATES.ERROR) {
    return { status: STATES.ERROR, alert: GENERIC_ALERT };
  }
  const { state, error, user } = userReducer;
  if (userReducer === before.userReducer) return undefined;
  if (state === STATES.SUCCESS && user?.id) return { status: STATES.SUCCESS };
  // Other requests about the user keep their failure itself, not a text.
  const isLoadFailure = state === STATES.ERROR && typeof error === 'string';
  const wasKnown = before.userReducer.state === state && before.userReducer.error === error;
  return isLoadFailure && !wasKnown
    ? { status: STATES.ERROR, alert: alertForUser(error) }
    : undefined;
}
