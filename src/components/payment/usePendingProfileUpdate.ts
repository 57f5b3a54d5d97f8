import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useCurrentUserId } from '@/hooks/user';
import {
  getLocalStorageDataByUserId,
  type PendingProfileUpdate,
} from '@/state/payment/pendingProfileUpdate';

/** The change that waits for the customer's card, as it was read when the page last came in front. */
export function usePendingProfileUpdate(isWanted = true): PendingProfileUpdate | undefined {
  const userId = useCurrentUserId();
  const isFocused = useIsFocused();
  const [update, setUpdate] = useState<PendingProfileUpdate>();
  useEffect(() => {
    if (!isWanted || !userId || !isFocused) return undefined;
    let isCurrent = true;
    void getLocalStorageDataByUserId(userId).then((stored) => isCurrent && setUpdate(stored));
    return () => {
      isCurrent = false;
    };
  }, [isWanted, userId, isFocused]);
  return isWanted ? update : undefined;
}
