import { useEffect, useEffectEvent } from 'react';

import { useAppSelector } from '@/hooks/store';
import { useRequest } from '@/hooks/useRequest';
import { useCurrentUserId } from '@/hooks/user';
import { fetchUserCard } from '@/state/payment/actions';

/** Reads the card on file for a page that shows it. At a start only a subscriber's is read. */
export function useCardReading() {
  const userId = useCurrentUserId();
  const hasCard = useAppSelector((state) => !!state.paymentReducer.paymentInfo?.last4digits);
  const isKnown = useAppSelector((state) => state.paymentReducer.knownAt !== undefined);
  const { send, isPending, error, clearError } = useRequest();
  // A repeat, or another page, has found out meanwhile: also that there is none.
  if (error && isKnown) clearError();

  const read = () => {
    if (userId) void send(fetchUserCard(userId));
  };
  const readIfUnknown = useEffectEvent(() => {
    if (!hasCard) read();
  });
  useEffect(() => readIfUnknown(), [userId]);

  return { isReading: !hasCard && isPending, hasFailed: !hasCard && !!error, read };
}
