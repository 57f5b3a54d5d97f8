import { useEffect, useState } from 'react';

import { showErrorToast } from '@/components/kit/toasts';
import { useAppStore } from '@/hooks/store';
import { useOneAtATime } from '@/hooks/timing/useOneAtATime';
import { useIsShown } from '@/hooks/useIsShown';
import translate from '@/i18n';
import { clearSubscriptionError, clearSubscriptionUpdateState } from '@/state/upsell/actions';
import { changeSubscription, type SubscriptionChange } from '@/state/upsell/changeSubscription';

/** Saves a new day or plan. Gives nothing for a second press, or when the screen has gone. */
export function useSubscriptionChange() {
  const store = useAppStore();
  const isShown = useIsShown();
  const [status, setStatus] = useState<'saving' | 'failed'>();

  // Other screens would take what failed here for a payment that failed.
  useEffect(
    () => () => {
      store.dispatch(clearSubscriptionError());
      store.dispatch(clearSubscriptionUpdateState());
    },
    [store],
  );

  const save = useOneAtATime(async (change: SubscriptionChange) => {
    setStatus('saving');
    const outcome = await changeSubscription(store, change);
    if (isShown()) {
      setStatus(outcome.isSaved ? undefined : 'failed');
      return outcome;
    }
    if (!outcome.isSaved) showErrorToast({ text: translate('failure.notSaved') });
    store.dispatch(clearSubscriptionError());
    return undefined;
  });

  return {
    save,
    isSaving: status === 'saving',
    hasFailed: status === 'failed',
    clearFailure: () => setStatus((now) => (now === 'failed' ? undefined : now)),
  };
}
