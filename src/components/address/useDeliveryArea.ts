import { useRef } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import { askDeduped } from '@/state/ask';
import { ERROR_CODES } from '@/state/errorCodes';
import { fetchAvailableInitialCycles, fetchEarliestUserDeliveryDate } from '@/state/user/actions';
import { bare } from '@/state/user/address';
import type { UserState } from '@/state/user/reducer';
import { isValidPostalCode, plainPostalCode } from './validation';

/**
 * The refusal of a postal code where nothing is delivered, for `validate`. It is about that code alone:
 * whatever else is refused, and however late, it does not mark the one that a form holds.
 */
export const refusalOf = (
  postalCode: string | undefined,
  { isServed }: Pick<UserState, 'isServed'>,
): string | undefined =>
  isServed?.[bare(postalCode)] === false ? ERROR_CODES.DELIVERY_PROMISE_ERROR : undefined;

/** The same for a component, which is drawn again when the service has answered. */
export function useRefusals(isDeliveryAddress = true) {
  const isServed = useAppSelector(({ userReducer }) => userReducer.isServed);
  return (postalCode?: string) =>
    isDeliveryAddress ? refusalOf(postalCode, { isServed }) : undefined;
}

/** Asks whether and when we deliver to the postal code of a form. Of a billing address it asks nothing. */
export function useDeliveryArea(isDeliveryAddress: boolean) {
  const store = useAppStore();
  const held = useRef('');
  const canAsk = (postalCode: string) => isDeliveryAddress && isValidPostalCode(postalCode);

  const askForCycles = async (postalCode: string) => {
    held.current = postalCode;
    let asked = '';
    // The store holds the dates of the last answer, and that may be the one to an earlier question.
    while (held.current !== asked) {
      asked = held.current;
      await askDeduped(store, fetchAvailableInitialCycles(asked));
    }
  };

  const checkPlace = (postalCode = '') => {
    if (!canAsk(postalCode)) return;
    store.dispatch(fetchEarliestUserDeliveryDate(postalCode));
    void askForCycles(postalCode);
  };

  const checkTyped = (typed: string) => {
    if (canAsk(typed.trim())) void askForCycles(plainPostalCode(typed));
  };

  return { checkPlace, checkTyped };
}
