/*
 * Fills the delivery step until the user has an id. It reads two requests, the one for the user
 * and the one that creates the record, as a single progress value, and shows a spinner until that
 * value is a failure or has been silent for too long. A retry clears both errors in the store
 * before it loads the customer again. Where no signed-in customer is left, it hands control back
 * through onSignedOut.
 */
import { useState } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Busy } from '@/components/kit/placeholders/Busy';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { useAppSelector, useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { identity } from '@/services/identity';
import { STATES, type RootState } from '@/state/contract';
import { createUserReset } from '@/state/signup/actions';
import { loadCustomer } from '@/state/signup/loadCustomer';
import { resetErrorState } from '@/state/user/actions';
import { useHasLasted } from '../useHasLasted';

/** Other requests about the user can hide a failure. If no request runs for this long, it has failed. */
const LONGEST_SILENCE = 8_000;

function selectProgress({ userReducer, signupReducer }: RootState) {
  const states = [userReducer.state, signupReducer.createUser?.state];
  // A running request outweighs an error of the other one, so an old failure does not end the wait
  // early.
  if (states.includes(STATES.FETCHING)) return 'asking';
  // While isAnonymous is true or undefined, an error counts as silence, and the time limit decides
  // instead.
  return userReducer.isAnonymous === false && states.includes(STATES.ERROR) ? 'failed' : 'silent';
}

/** Shown until the service has created the customer's record. Nothing can be saved before that. */
export function AwaitedCustomer({ onSignedOut }: { onSignedOut: () => void }) {
  const store = useAppStore();
  const progress = useAppSelector(selectProgress);
  const [isRetrying, setRetrying] = useState(false);
  // A retry does not count as silence, so the spinner stays for as long as loadCustomer takes.
  const isOverdue = useHasLasted(progress === 'silent' && !isRetrying, LONGEST_SILENCE);

  const tryAgain = async () => {
    const customer = identity.currentUser();
    // A guest identity has no record to wait for, so it is treated like no identity at all.
    if (!customer || customer.isAnonymous) return onSignedOut();
    setRetrying(true);
    store.dispatch(createUserReset());
    store.dispatch(resetErrorState());
    await loadCustomer(store, customer);
    setRetrying(false);
  };

  if (!isRetrying && (progress === 'failed' || isOverdue)) {
    const title = translate('signUpSteps.accountFailed');
    return <LoadFailure title={title} onRetry={() => void tryAgain()} />;
  }
  return <PreparingAccount />;
}

export const PreparingAccount = () => (
  <View style={tailwind('items-center gap-4 px-6 py-16')}>
    <Busy>
      <ActivityIndicator aria-hidden size="large" color={getColor('teal')} />
    </Busy>
    <BaseText text={translate('signUpSteps.preparingAccount')} classes="text-base text-center" />
  </View>
);
