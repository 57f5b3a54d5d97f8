/*
 * Sends the chosen reason with the customer's id as a cancellation and hands the page its
 * progress, its outcome and the reason that was sent. The toasts go to useSave as tellWhoLeft, for
 * a customer who is no longer on the page.
 */
import { useAppStore } from '@/hooks/store';
import { useCurrentUserId } from '@/hooks/user';
import { showNotSavedToast, showSavedToast, useSave, type SavePlace } from '@/hooks/useSave';
import translate from '@/i18n';
import { ask } from '@/state/ask';
import { cancelUserSubscription } from '@/state/user/actions';

const CANCELLATIONS: SavePlace<string, boolean> = new WeakMap();

const tellWhoLeft = (isCancelled: boolean): void =>
  isCancelled
    ? showSavedToast(translate('cancelSubscriptionReasonsScreen.done.title'))
    : showNotSavedToast(translate('cancelSubscriptionReasonsScreen.failure'));

/** Only one request at a time. The customer sees the outcome even on another page. */
export function useCancellation() {
  const store = useAppStore();
  const userId = useCurrentUserId();
  const { save, isSaving, outcome, sentBefore } = useSave({
    // Without a user id nothing is sent and the outcome is false, the same as for a request that
    // fails.
    task: async (reason: string) =>
      !!userId && (await ask(store, cancelUserSubscription({ userId, reason }))).ok,
    tellWhoLeft,
    place: CANCELLATIONS,
  });
  return { cancel: save, isBusy: isSaving, isCancelled: outcome, reasonSent: sentBefore };
}
