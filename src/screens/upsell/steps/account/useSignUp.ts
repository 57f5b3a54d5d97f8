import { useEffect, useRef, useState } from 'react';

import { codeOf } from '@/components/auth/signInFailures';
import { useAppStore } from '@/hooks/store';
import { identity } from '@/services/identity';
import { STATES, type RequestState } from '@/state/contract';
import { createUserReset, setUserCreatedError } from '@/state/signup/actions';
import { convertErrorToType, ERRORS, type SignupErrorType } from '@/state/signup/errors';
import { resetErrorState } from '@/state/user/actions';
import { toError } from '@/utilities/toError';

interface Attempt {
  status: RequestState;
  errorType?: SignupErrorType;
}

/** Creates the identity. The user record is created after that, and the delivery step waits for it. */
export function useSignUp(onSignedUp: () => void) {
  const store = useAppStore();
  const [attempt, setAttempt] = useState<Attempt>({ status: STATES.DEFAULT });
  // A ref, because a second press can come before the next render.
  const isUnderWay = useRef(false);
  /** E-mail addresses whose account may exist although the request failed. */
  const inDoubt = useRef(new Set<string>());

  // Otherwise an old error would look like a failure of the user record.
  useEffect(() => {
    store.dispatch(createUserReset());
    store.dispatch(resetErrorState());
    return () => {
      const hasFailed = store.getState().signupReducer.createUser?.state === STATES.ERROR;
      if (hasFailed) store.dispatch(createUserReset());
    };
  }, [store]);

  const succeed = () => {
    setAttempt({ status: STATES.SUCCESS });
    onSignedUp();
  };

  const fail = (failure: unknown) => {
    isUnderWay.current = false;
    setAttempt({ status: STATES.ERROR, errorType: convertErrorToType(failure) });
    // The provider's error can contain the password.
    const plain = Object.assign(new Error(toError(failure).message), { code: codeOf(failure) });
    store.dispatch(setUserCreatedError(plain));
  };

  const createAccount = (email: string, password: string) =>
    identity.signup(email, password).catch((failure: unknown) => {
      const isTaken = convertErrorToType(failure) === ERRORS.EMAIL_EXISTS;
      if (!isTaken) inDoubt.current.add(email);
      if (!isTaken || !inDoubt.current.has(email)) return Promise.reject(failure);
      // It may have been created by our own lost request. Logging in with the password shows that.
      return identity.login(email, password).catch(() => Promise.reject(failure));
    });

  const signUp = (email: string, password: string) => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setAttempt({ status: STATES.FETCHING });
    createAccount(email, password).then(succeed, fail);
  };

  return {
    isBusy: attempt.status === STATES.FETCHING || attempt.status === STATES.SUCCESS,
    errorType: attempt.errorType,
    signUp,
    /** For the social buttons, which sign in by themselves. */
    onSignIn: succeed,
    setLoginState: (status: 'FETCHING' | 'ERROR') =>
      setAttempt(
        status === STATES.ERROR ? { status, errorType: ERRORS.GENERIC_SERVER_ERROR } : { status },
      ),
  };
}
