import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';

import { identity, type Identity } from '@/services/identity';
import { STATES, type AppAction, type RootState } from '@/state/contract';
import { resetState, setLogin, setTokenError } from '@/state/login/actions';
import { resetErrorState } from '@/state/user/actions';
import { arrivalIn, type Arrival } from './customerArrival';
import { alertForSignIn, GENERIC_ALERT } from './signInFailures';

/** The sign-in that the form started last. Once `isSignedIn`, it waits for the user record. */
type Attempt = { status: 'DEFAULT' } | { status: 'FETCHING'; isSignedIn: boolean } | Arrival;

/**
 * The road from the log-in form into the app. It ends with the user record, or with an alert. What
 * opens the next screen is the sign-in itself, not the form.
 */
export function useSignIn() {
  const store = useStore<RootState, AppAction>();
  const { dispatch } = store;
  const [attempt, setAttempt] = useState<Attempt>({ status: STATES.DEFAULT });
  const isBusy = attempt.status === STATES.FETCHING;
  const isWaitingForUser = attempt.status === STATES.FETCHING && attempt.isSignedIn;

  useEffect(() => {
    dispatch(resetState());
    dispatch(resetErrorState());
  }, [dispatch]);

  useEffect(() => {
    if (!isWaitingForUser) return undefined;
    let before = store.getState();
    return store.subscribe(() => {
      const now = store.getState();
      const arrival = arrivalIn(before, now);
      before = now;
      if (arrival) setAttempt(arrival);
    });
  }, [store, isWaitingForUser]);

  const follow = ({ providerData }: Identity) => {
    dispatch(setLogin(providerData[0]?.providerId));
    setAttempt({ status: STATES.FETCHING, isSignedIn: true });
  };

  const signIn = async (email: string, password: string) => {
    if (isBusy) return;
    setAttempt({ status: STATES.FETCHING, isSignedIn: false });
    try {
      const { user } = await identity.login(email, password);
      follow(user);
    } catch (failure) {
      const alert = alertForSignIn(failure);
      setAttempt({ status: STATES.ERROR, alert });
      dispatch(setTokenError(alert));
    }
  };

  /** For sign-ins that run elsewhere: the social buttons'. */
  const setStatus = (status: 'FETCHING' | 'ERROR') =>
    setAttempt(
      status === STATES.ERROR ? { status, alert: GENERIC_ALERT } : { status, isSignedIn: false },
    );

  return {
    isBusy,
    alert: attempt.status === STATES.ERROR ? attempt.alert : undefined,
    signIn,
    follow,
    setStatus,
  };
}
