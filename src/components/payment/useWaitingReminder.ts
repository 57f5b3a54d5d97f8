import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useAppStore } from '@/hooks/store';
import translate from '@/i18n';
import { toast } from '@/services/toast';
import { getLocalStorageDataByUserId } from '@/state/payment/pendingProfileUpdate';

/**
 * While it `isWanted`, reminds a customer who leaves the card form that a change still waits for the card.
 */
export function useWaitingReminder(isWanted: boolean): void {
  const store = useAppStore();
  const isFocused = useIsFocused();

  const remind = useEffectEvent(async () => {
    const userId = store.getState().userReducer.user?.id;
    if (!isWanted || !userId) return;
    if (!(await getLocalStorageDataByUserId(userId))) return;
    toast.show({ type: 'info', text: translate('paymentForm.changeNeedsCard') });
  });
  useEffect(() => (isFocused ? () => void remind() : undefined), [isFocused]);
}
