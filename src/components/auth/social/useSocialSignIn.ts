import { useState } from 'react';

import { useAppDispatch } from '@/hooks/store';
import { SCREENS } from '@/navigation/screens';
import type { Identity } from '@/services/identity';
import type { SocialProvider } from '@/services/identity/social';
import { STATES } from '@/state/contract';
import { setUserCreatedError } from '@/state/signup/actions';
import { setUserError } from '@/state/user/actions';
import { socialSignIn } from './socialSignIn';

export interface SocialSignInOptions {
  /** Gets whoever signed in. */
  onSignIn?: (user: Identity) => void;
  /** The log-in form hears of a failure as one of the user, every other screen as one of the sign-up. */
  sourceScreen?: string;
  /** Sets the status of the form that the button stands in. */
  setLoginState?: (status: 'FETCHING' | 'ERROR') => void;
}

/** What a social button does. A press while its sign-in is under way is dropped. */
export function useSocialSignIn(
  provider: SocialProvider,
  { onSignIn, sourceScreen, setLoginState }: SocialSignInOptions,
) {
  const dispatch = useAppDispatch();
  const [isBusy, setIsBusy] = useState(false);

  const succeed = (result: Awaited<ReturnType<typeof socialSignIn>>) => {
    if (!result) return;
    setLoginState?.(STATES.FETCHING);
    onSignIn?.(result.user);
  };

  const fail = (failure: unknown) => {
    const message = failure instanceof Error ? failure.message : undefined;
    setLoginState?.(STATES.ERROR);
    dispatch(sourceScreen === SCREENS.login ? setUserError(message) : setUserCreatedError(message));
  };

  const signIn = async () => {
    if (isBusy) return;
    setIsBusy(true);
    await socialSignIn(provider).then(succeed).catch(fail);
    setIsBusy(false);
  };

  return { isBusy, signIn };
}
