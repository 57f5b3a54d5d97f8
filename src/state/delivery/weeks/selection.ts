/*
 * Looks up the week of a delivery date and flattens it into the record of the selected week. The
 * delivery type comes first, as the plan for the catalogue follows from it.
 */
import { CART_TYPES } from '../cartTypes';
import { DELIVERY_TYPES, type DeliveryType } from '../deliveryTypes';
import { DEFAULT_PLAN, MEMBERSHIP_CODE } from '../subscriber';
import { toFacilityModel } from './facility';
import { findWeek } from './findWeek';
import type { DeliveryDateModel, SelectedWeek } from './types';

/**
 * Without a week the default `{}` applies, so the type is undefined and the result NO_CAPACITY.
 */
export const getDeliveryType = ({ type }: { type?: string } = {}): DeliveryType =>
  type === CART_TYPES.CURATED ? DELIVERY_TYPES.WEEKLY : DELIVERY_TYPES.NO_CAPACITY;

/** Every kind of delivery is served from the subscribers' catalogue. */
export const getMembershipCodeForCatalog = (_deliveryType?: DeliveryType | '') =>
  MEMBERSHIP_CODE.FLEX;

/**
 * Without a week, the date, cart and cut-off are undefined, but the type is still NO_CAPACITY,
 * with the FLEX code and the default plan's id.
 */
export function selectionOf(week: DeliveryDateModel | undefined): SelectedWeek {
  const deliveryType = getDeliveryType(week);
  return {
    deliveryDate: week?.deliveryDate || undefined,
    deliveryType,
    cartId: week?.id,
    facility: toFacilityModel(week?.facility),
    cutoffDate: week?.cutoffDate,
    weekNumber: week?.weekNumber,
    membershipCodeForCatalog: getMembershipCodeForCatalog(deliveryType),
    planIdForCatalog: deliveryType === DELIVERY_TYPES.WEEKLY ? null : DEFAULT_PLAN.DEFAULT_PLAN_ID,
  };
}

/** For a date that is in no week, an empty selection. */
export const getDeliveryInfoFromDeliveryDates = (
  weeks: readonly DeliveryDateModel[] | undefined,
  date: string | undefined,
): SelectedWeek => selectionOf(findWeek(weeks, date));
