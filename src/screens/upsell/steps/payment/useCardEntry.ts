import { useEffect, useState } from 'react';

import { useAppStore } from '@/hooks/store';
import { ask } from '@/state/ask';
import { STATES, type RootState } from '@/state/contract';
import { fetchUserCard } from '@/state/payment/actions';

export type CardEntry = 'lookingUp' | 'open' | 'closed';

const hasCard = (state: RootState): boolean => !!state.paymentReducer.paymentInfo?.last4digits;

/** Their account was made in this very sign-up, and no card has been sent since. */
const isNewcomer = ({ signupReducer, paymentReducer }: RootState): boolean =>
  signupReducer.createUser?.state === STATES.SUCCESS && paymentReducer.state === STATES.DEFAULT;

function firstEntry(state: RootState): CardEntry {
  if (hasCard(state)) return 'closed';
  return isNewcomer(state) ? 'open' : 'lookingUp';
}

/**
 * Whether a card is asked for. Only a subscriber's is loaded with their record, so one that was
 * saved on an earlier visit is looked up here. When that fails, a new card takes its place.
 */
export function useCardEntry() {
  const store = useAppStore();
  const [entry, setEntry] = useState(() => firstEntry(store.getState()));

  useEffect(() => {
    if (entry !== 'lookingUp') return;
    const userId = store.getState().userReducer.user?.id;
    const lookUp = userId ? ask(store, fetchUserCard(userId)) : Promise.resolve();
    void lookUp.then(() => setEntry(hasCard(store.getState()) ? 'closed' : 'open'));
  }, [store, entry]);

  return [entry, setEntry] as const;
}
