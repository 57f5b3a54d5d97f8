import { useEffect, useState } from 'react';

import { useAppStore } from '@/hooks/store';
import { ask } from '@/state/ask';
import type { RootState } from '@/state/contract';
import { fetchUserCard } from '@/state/payment/actions';
import { selectKnownCards } from '@/state/payment/selectors';

export type CardEntry = 'lookingUp' | 'open' | 'closed';

const hasCard = (state: RootState): boolean => !!state.paymentReducer.paymentInfo?.last4digits;

function firstEntry(state: RootState): CardEntry {
  if (hasCard(state)) return 'closed';
  return selectKnownCards(state) ? 'open' : 'lookingUp';
}

/**
 * Whether a card is asked for: where there is none, and for a correction. Only a subscriber's is loaded
 * with their record, so one that was saved on an earlier visit is looked up here. When that fails, a new
 * card takes its place.
 */
export function useCardEntry(isEditing: boolean): [CardEntry, endEntry: () => void] {
  const store = useAppStore();
  const [entry, setEntry] = useState(() => firstEntry(store.getState()));

  useEffect(() => {
    if (entry !== 'lookingUp') return;
    const userId = store.getState().userReducer.user?.id;
    const lookUp = userId ? ask(store, fetchUserCard(userId)) : Promise.resolve();
    void lookUp.then(() => setEntry(hasCard(store.getState()) ? 'closed' : 'open'));
  }, [store, entry]);

  return [isEditing ? 'open' : entry, () => setEntry('closed')];
}
