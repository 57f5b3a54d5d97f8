import { useAppSelector, useAppStore } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import { tellNotSaved, tellSaved, useSave } from '@/hooks/useSave';
import translate from '@/i18n';
import { ask } from '@/state/ask';
import { STATES, type RootState } from '@/state/contract';
import { cancelUserSubscription } from '@/state/user/actions';

const selectIsCancelling = (state: RootState): boolean =>
  state.userReducer.cancellation?.state === STATES.FETCHING;

/** One request at a time, whose outcome reaches the customer wherever they are by then. */
export function useCancellation() {
  const store = useAppStore();
  const userId = useCurrentUserId();
  const isBusy = useAppSelector(selectIsCancelling);
  const { save, outcome } = useSave(
    async (reason: string) =>
      !!userId && (await ask(store, cancelUserSubscription({ userId, reason }))).ok,
    (isCancelled) =>
      isCancelled
        ? tellSaved(translate('cancelSubscriptionReasonsScreen.done.title'))
        : tellNotSaved(translate('cancelSubscriptionReasonsScreen.failure')),
  );

  const cancel = (reason: string) => {
    // The page may have been closed and opened again meanwhile.
    if (!selectIsCancelling(store.getState())) void save(reason);
  };
  return { cancel, isBusy, isCancelled: outcome };
}
