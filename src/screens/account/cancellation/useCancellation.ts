import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showErrorToast, showSuccessToast } from '@/components/kit/toasts';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import translate from '@/i18n';
import { ask } from '@/state/ask';
import { STATES, type RootState } from '@/state/contract';
import { cancelUserSubscription } from '@/state/user/actions';

const selectIsCancelling = (state: RootState): boolean =>
  state.userReducer.cancellation?.state === STATES.FETCHING;

/** One request at a time, whose outcome reaches the customer wherever they are by then. */
export function useCancellation() {
  const store = useAppStore();
  const navigation = useNavigation();
  const userId = useCurrentUserId();
  const isBusy = useAppSelector(selectIsCancelling);
  const [outcome, setOutcome] = useState<'done' | 'failed'>();

  const cancel = async (reason: string) => {
    if (selectIsCancelling(store.getState())) return;
    setOutcome(undefined);
    const answer = userId
      ? await ask(store, cancelUserSubscription({ userId, reason }))
      : undefined;
    setOutcome(answer?.ok ? 'done' : 'failed');
    if (navigation.isFocused()) return;
    if (answer?.ok) showSuccessToast(translate('cancelSubscriptionReasonsScreen.done.title'));
    else showErrorToast({ text: translate('cancelSubscriptionReasonsScreen.failure') });
  };

  return { cancel, isBusy, outcome };
}
