import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { useAppDispatch, useAppSelector } from '@/hooks/store';
import {
  clearUserError,
  fetchAvailableInitialCycles,
  fetchEarliestUserDeliveryDate,
} from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';
import { isValidPostalCode, plainPostalCode } from './validation';

/** Asks whether and when we deliver to the postal code of a form. Of a billing address it asks nothing. */
export function useDeliveryArea(isDeliveryAddress: boolean) {
  const dispatch = useAppDispatch();
  const isUnsupported = useAppSelector(
    ({ userReducer }) => isDeliveryAddress && isUnsupportedPostalCodeError(userReducer.error),
  );

  // The refusal is about this form: it must not mark the next one.
  useFocusEffect(
    useCallback(
      () => (isUnsupported ? () => dispatch(clearUserError()) : undefined),
      [dispatch, isUnsupported],
    ),
  );

  const canAsk = (postalCode: string) => isDeliveryAddress && isValidPostalCode(postalCode);

  const forgetRefusal = () => {
    if (isUnsupported) dispatch(clearUserError());
  };

  const checkPlace = (postalCode = '') => {
    forgetRefusal();
    if (!canAsk(postalCode)) return;
    dispatch(fetchEarliestUserDeliveryDate(postalCode));
    dispatch(fetchAvailableInitialCycles(postalCode));
  };

  const checkTyped = (typed: string) => {
    // Typing ends a refusal, so one that still stands is about this very code.
    if (isUnsupported || !canAsk(typed.trim())) return;
    dispatch(fetchAvailableInitialCycles(plainPostalCode(typed)));
  };

  return { isUnsupported, forgetRefusal, checkPlace, checkTyped };
}
