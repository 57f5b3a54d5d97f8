import { useEffect, useState } from 'react';

import { useAppStore } from '@/hooks/store';
import { askForDates, type OfferedDates } from './offeredDates';

/** Loads the dates of a postal code that is known already. `dates` is absent until they have come. */
export function useOfferedDates(postalCode: string | undefined) {
  const store = useAppStore();
  const [round, setRound] = useState(0);
  const [answer, setAnswer] = useState<{ to: string; dates: OfferedDates }>();
  const question = `${round} ${postalCode}`;

  useEffect(() => {
    if (!postalCode) return;
    void askForDates(store, postalCode).then((dates) => setAnswer({ to: question, dates }));
  }, [store, postalCode, question]);

  return {
    dates: answer?.to === question ? answer.dates : undefined,
    reload: () => setRound(round + 1),
  };
}
