import { getISOFormattedDate } from '@/formatting/dates';
import { STATES } from '../../contract';
import type { ApiUser } from '../../user/types';
import { CART_TYPES } from '../cartTypes';
import { DELIVERY_STATUS } from '../orderStatus';
import { MEMBERSHIP_CODE } from '../subscriber';
import { facilityOf } from './facility';
import { selectionOf } from './selection';
import type { DeliveryDateModel } from './types';

/** The weeks of a subscription; somebody without one has none. */
export const curatedWeeksOf = (user: ApiUser): DeliveryDateModel[] =>
  (user.carts ?? [])
    .filter(({ type }) => type === CART_TYPES.CURATED)
    .map(({ delivery_date, ...cart }) => ({
      ...cart,
      deliveryDate: getISOFormattedDate(delivery_date),
      facility: facilityOf(user.flex_delivery_promise ?? user),
      weekStatus: STATES.DEFAULT,
    }));

/** A customer without weekly carts still has a menu to look at: that of the first possible delivery. */
const defaultWeekOf = (user: ApiUser): DeliveryDateModel => ({
  id: user.carts?.[0]?.id,
  deliveryDate: user.earliest_delivery_date ?? '',
  type: CART_TYPES.CURATED,
  facility: facilityOf(user),
  weekStatus: STATES.DEFAULT,
  status: DELIVERY_STATUS.ACTIVE,
});

/** @public */
export const getEarliestDeliveryDateFromFlexUser = (user: ApiUser): DeliveryDateModel | undefined =>
  curatedWeeksOf(user)[0];

/** The weeks in the order of the record's carts. There is always at least one. */
export function getAllDeliveryDatesFromUser(user: ApiUser) {
  const [first = defaultWeekOf(user), ...later] = curatedWeeksOf(user);
  return { userDeliveryDates: [first, ...later], earliestDeliveryDate: first };
}

/** The weeks of a user who was just loaded, the first one selected. */
export function getDefaultDeliveryDetailsFromUser(user: ApiUser) {
  const { userDeliveryDates, earliestDeliveryDate } = getAllDeliveryDatesFromUser(user);
  return {
    ...selectionOf(earliestDeliveryDate),
    userDeliveryDates,
    membershipCode: MEMBERSHIP_CODE.FLEX,
  };
}
