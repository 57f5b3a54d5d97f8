/*
 * Wraps useSave for the subscription forms. It adds the toasts for a customer who has left, and
 * clears the error and the update state that a change leaves in the store, both when the form
 * unmounts and before such a toast.
 */
import { useCallback, useEffect } from 'react';

import { getTranslatedDayOfWeek } from '@/formatting/weekdays';
import { useAppStore } from '@/hooks/store';
import { showNotSavedToast, showSavedToast, useSave, type SaveOptions } from '@/hooks/useSave';
import translate from '@/i18n';
import { getLanguageCode, LANGUAGES } from '@/i18n/language';
import { clearSubscriptionError, clearSubscriptionUpdateState } from '@/state/upsell/actions';
import type { ChangeOutcome } from '@/state/upsell/changeSubscription';

function tellOfChange({ isSaved, newDay }: ChangeOutcome): void {
  // A new day in a failed outcome means that the day was saved but the plan was not.
  if (!isSaved) return showNotSavedToast(newDay && translate('subscriptions.onlyDayChanged'));
  if (!newDay) return showSavedToast();
  const day = getTranslatedDayOfWeek(newDay, LANGUAGES.EN, getLanguageCode());
  return showSavedToast(translate('rollingRock.deliveryDayChangedOne') + day);
}

/** For a form that changes the day or the plan of a subscription. */
export function useSubscriptionChange<Wanted, Outcome extends ChangeOutcome>(
  options: Omit<SaveOptions<Wanted, Outcome>, 'tellWhoLeft'>,
) {
  const store = useAppStore();
  // Otherwise other screens would show this error as a failed payment.
  const forget = useCallback(() => {
    store.dispatch(clearSubscriptionError());
    store.dispatch(clearSubscriptionUpdateState());
  }, [store]);
  // The effect does nothing on mount; forget is its cleanup.
  useEffect(() => forget, [forget]);
  return useSave({
    ...options,
    tellWhoLeft: (outcome) => {
      // The answer can write to the store after the cleanup has run, so the state is cleared
      // again.
      forget();
      tellOfChange(outcome);
    },
  });
}
