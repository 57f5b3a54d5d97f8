import { useEffect, useState } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import { STATES } from '@/state/contract';
import { selectAvailableDeliveryDates } from '@/state/user/cycles';
import { areaOf } from '@/state/user/deliveryArea';
import { isValidPostalCode, plainPostalCode } from '../validation';
import { askForDates } from './offeredDates';

/** The dates of a first delivery to a postal code, as they come. One that is half typed has none. */
export function useOfferedDates(postalCode = '') {
  const store = useAppStore();
  const place = isValidPostalCode(postalCode.trim()) ? plainPostalCode(postalCode) : undefined;
  const cycles = useAppSelector((state) => selectAvailableDeliveryDates(state, place));
  const { state, isServed } = useAppSelector(({ userReducer }) => areaOf(userReducer, place));
  const [round, setRound] = useState(0);
  const [answered, setAnswered] = useState<string>();
  const question = `${round} ${place}`;

  useEffect(() => {
    if (place) void askForDates(store, place).then(() => setAnswered(question));
  }, [store, place, question]);

  const isAwaited = !!place && answered !== question;
  return {
    cycles,
    /** What is known may be out of date until then. */
    isAwaited,
    isLoading: isAwaited || state === STATES.FETCHING,
    isNotServed: isServed === false,
    hasFailed: state === STATES.ERROR && isServed !== false,
    reload: () => setRound(round + 1),
  };
}
