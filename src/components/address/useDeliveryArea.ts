import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import { askTogether } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import {
  clearUserError,
  fetchAvailableInitialCycles,
  fetchEarliestUserDeliveryDate,
} from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';
import { isValidPostalCode, plainPostalCode } from './validation';

/** Asks about the code that a form holds, and once more when it has changed before the answer came. */
async function askForCycles(store: StoreAccess, held: { current: string }): Promise<void> {
  let asked = '';
  while (held.current && held.current !== asked) {
    asked = held.current;
    await askTogether(store, fetchAvailableInitialCycles(asked));
  }
  // Nobody holds the code that was refused any more.
  const { error } = store.getState().userReducer;
  if (!held.current && isUnsupportedPostalCodeError(error)) store.dispatch(clearUserError());
}

/** Asks whether and when we deliver to the postal code of a form. Of a billing address it asks nothing. */
export function useDeliveryArea(isDeliveryAddress: boolean) {
  const store = useAppStore();
  const { dispatch } = store;
  const isUnsupported = useAppSelector(
    ({ userReducer }) => isDeliveryAddress && isUnsupportedPostalCodeError(userReducer.error),
  );

  /** Empty while it is being typed. */
  const held = useRef('');
  useEffect(
    () => () => {
      held.current = '';
    },
    [],
  );
  const askAbout = (postalCode: string) => {
    held.current = postalCode;
    void askForCycles(store, held);
  };

  // The refusal is about this form: it must not mark the next one.
  useFocusEffect(
    useCallback(
      () => (isUnsupported ? () => dispatch(clearUserError()) : undefined),
      [dispatch, isUnsupported],
    ),
  );

  const canAsk = (postalCode: string) => isDeliveryAddress && isValidPostalCode(postalCode);

  const forgetRefusal = () => {
    held.current = '';
    if (isUnsupported) dispatch(clearUserError());
  };

  const checkPlace = (postalCode = '') => {
    forgetRefusal();
    if (!canAsk(postalCode)) return;
    dispatch(fetchEarliestUserDeliveryDate(postalCode));
    askAbout(postalCode);
  };

  const checkTyped = (typed: string) => {
    // Typing ends a refusal, so one that still stands is about this very code.
    if (isUnsupported || !canAsk(typed.trim())) return;
    askAbout(plainPostalCode(typed));
  };

  return { isUnsupported, forgetRefusal, checkPlace, checkTyped };
}
