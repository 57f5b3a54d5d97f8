import { useAppSelector, useAppStore } from '@/hooks/store';
import { ERROR_CODES } from '@/state/errorCodes';
import { fetchEarliestUserDeliveryDate } from '@/state/user/actions';
import { areaOf } from '@/state/user/deliveryArea';
import type { UserState } from '@/state/user/reducer';
import { askForDates } from './date/offeredDates';
import { isValidPostalCode, plainPostalCode } from './validation';

/**
 * The refusal of a postal code where nothing is delivered, for `validate`. It is about that code alone:
 * whatever else is refused, and however late, it does not mark the one that a form holds.
 */
export const refusalOf = (
  postalCode: string | undefined,
  known: Pick<UserState, 'deliveryAreas'>,
): string | undefined =>
  areaOf(known, postalCode).isServed === false ? ERROR_CODES.DELIVERY_PROMISE_ERROR : undefined;

/** The same for a component, which is drawn again when the service has answered. */
export function useRefusals(isDeliveryAddress = true) {
  const deliveryAreas = useAppSelector(({ userReducer }) => userReducer.deliveryAreas);
  return (postalCode?: string) =>
    isDeliveryAddress ? refusalOf(postalCode, { deliveryAreas }) : undefined;
}

/** Asks whether and when we deliver to the postal code of a form. Of a billing address it asks nothing. */
export function useDeliveryArea(isDeliveryAddress: boolean) {
  const store = useAppStore();
  const canAsk = (postalCode: string) => isDeliveryAddress && isValidPostalCode(postalCode);

  const checkPlace = (postalCode = '') => {
    if (!canAsk(postalCode)) return;
    store.dispatch(fetchEarliestUserDeliveryDate(postalCode));
    void askForDates(store, postalCode);
  };

  const checkTyped = (typed: string) => {
    if (canAsk(typed.trim())) void askForDates(store, plainPostalCode(typed));
  };

  return { checkPlace, checkTyped };
}
