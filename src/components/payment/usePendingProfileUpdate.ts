import { useEffect, useState } from 'react';

import { useCurrentUserId } from '@/hooks/user';
import {
  getLocalStorageDataByUserId,
  type PendingProfileUpdate,
} from '@/state/payment/pendingProfileUpdate';

/** The change that waits for the customer's card, once it has been read. */
export function usePendingProfileUpdate(isWanted = true): PendingProfileUpdate | undefined {
  const userId = useCurrentUserId();
  const [update, setUpdate] = useState<PendingProfileUpdate>();
  useEffect(() => {
    if (!isWanted || !userId) return undefined;
    let isCurrent = true;
    void getLocalStorageDataByUserId(userId).then((stored) => isCurrent && setUpdate(stored));
    return () => {
      isCurrent = false;
    };
  }, [isWanted, userId]);
  return isWanted ? update : undefined;
}
