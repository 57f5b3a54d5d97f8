import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useCurrentUserId } from '@/hooks/user';
import {
  getLocalStorageDataByUserId,
  type PendingProfileUpdate,
} from '@/state/payment/pendingProfileUpdate';

/**
 * The change that waits for the customer's card, as it was read when the page last came in front. `null` if
 * there is none, undefined until it has been read.
 */
export function usePendingProfileUpdate(isWanted = true): PendingProfileUpdate | null | undefined {
  const userId = useCurrentUserId();
  const isFocused = useIsFocused();
  const [update, setUpdate] = useState<PendingProfileUpdate | null>();
  useEffect(() => {
    if (!isWanted || !userId || !isFocused) return undefined;
    let isCurrent = true;
    void getLocalStorageDataByUserId(userId).then(
      (stored) => isCurrent && setUpdate(stored ?? null),
    );
    return () => {
      isCurrent = false;
    };
  }, [isWanted, userId, isFocused]);
  return isWanted ? update : undefined;
}
