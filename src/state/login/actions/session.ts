import { reportAs } from '@/services/crashReporter/reportAs';
import { identity } from '@/services/identity';
import { facebook } from '@/services/identity/social';
import { toast } from '@/services/toast';
import type { Dispatch } from '../../contract';
import { setLoggingOut, setUserAnonymous } from '../../user/actions';
import { clearToken } from './authorization';

/** Rejects when the service cannot be reached: the caller decides what follows. */
export async function loginAsGuest(dispatch: Dispatch): Promise<void> {
  const { user } = await identity.signInAnonymously();
  dispatch(setUserAnonymous(user.isAnonymous));
}

const report = reportAs('LOGOUT ERROR');

async function logOutOfFacebook(): Promise<void> {
  try {
    // Also without an access token: a limited log-in has none.
    await facebook.logOut();
  } catch (error) {
    report(error);
  }
}

/**
 * Signs out and clears what belongs to the customer. Clearing leads to a second sign-out, which finds
 * nobody and ends there. Never rejects.
 *
 * Off line with an expired token the customer stays signed in, data and all, and is told so, unless
 * the data is gone already (`isCleared`).
 */
export async function firebaseSignout(
  dispatch: Dispatch,
  { isCleared = false }: { isCleared?: boolean } = {},
): Promise<void> {
  dispatch(setLoggingOut(true));
  let hadIdentity = !!identity.currentUser();
  try {
    // While the app starts, this also waits until the last identity is restored.
    if (!isCleared) hadIdentity = !!(await identity.getIdToken());
    if (hadIdentity) await identity.signOut();
  } catch (error) {
    report(error);
  }
  if (identity.currentUser()) {
    toast.show({ type: 'error' });
  } else if (hadIdentity) {
    // Also after a failure: the identity service ends a session whose token it may not renew.
    dispatch(clearToken());
    await logOutOfFacebook();
  }
  dispatch(setLoggingOut(false));
}
