import { useEffect, useEffectEvent, useState } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import { useRequest } from '@/hooks/useRequest';
import { useIsSaving } from '@/hooks/useSave';
import { useCurrentUserId } from '@/hooks/user';
import { fetchUserCard } from '@/state/payment/actions';
import { selectKnownCards } from '@/state/payment/selectors';
import { CARD_SAVES } from './entry/useCardSave';

export type CardReading = ReturnType<typeof useCardReading>;

/** Reads the card on file for a page that shows it. At a start only a subscriber's is read. */
export function useCardReading() {
  const store = useAppStore();
  const userId = useCurrentUserId();
  const hasCard = useAppSelector((state) => !!state.paymentReducer.paymentInfo?.last4digits);
  const isKnown = useAppSelector((state) => state.paymentReducer.knownAt !== undefined);
  const isSaving = useIsSaving(CARD_SAVES);
  const { send, isPending, error, clearError } = useRequest();
  // Another request has been answered meanwhile, even if only to say that there is no card.
  if (error && isKnown) clearError();

  // Without this, the first drawing would say that there is none.
  const [isDue, setDue] = useState(() => !selectKnownCards(store.getState()));
  const read = () => {
    if (userId) void send(fetchUserCard(userId));
  };
  const readIfUnknown = useEffectEvent(() => {
    if (!hasCard && !selectKnownCards(store.getState())) read();
    setDue(!userId);
  });
  useEffect(() => readIfUnknown(), [userId]);

  const isAwaited = isSaving || (!hasCard && (isDue || isPending));
  return {
    /** It is being read, or another is about to take its place. */
    isPending: isAwaited,
    hasFailed: !hasCard && !!error,
    /** The service has said so. */
    hasNoCard: !hasCard && !isAwaited && !error,
    read,
  };
}
