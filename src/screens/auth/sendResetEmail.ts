import { codeOf } from '@/components/auth/signInFailures';
import { identity } from '@/services/identity';
import type { Dispatch } from '@/state/contract';
import { setError, setSuccess } from '@/state/forgotPassword/actions';

/** A failure is the beginning of the keys of its texts. */
export type ResetOutcome = 'sent' | 'forgotPassword.errors.emailNotFound' | 'errors.generic-error';

/** The slice hears of it for the statistics. */
export async function sendResetEmail(dispatch: Dispatch, email: string): Promise<ResetOutcome> {
  try {
    await identity.sendResetPasswordEmail(email);
    dispatch(setSuccess());
    return 'sent';
  } catch (failure) {
    const isUnknown = codeOf(failure) === 'auth/user-not-found';
    const error = isUnknown ? 'forgotPassword.errors.emailNotFound' : 'errors.generic-error';
    dispatch(setError(error));
    return error;
  }
}
