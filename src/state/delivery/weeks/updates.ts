import type { RequestState } from '../../contract';
import { CART_TYPES } from '../cartTypes';
import { DELIVERY_STATUS, ORDERSTATUS } from '../orderStatus';
import { isWeekOf } from './findWeek';
import type { DeliveryDateModel } from './types';

type Weeks = readonly DeliveryDateModel[];

/** What a cart tells about its week. */
export interface CartOfWeek {
  id?: number | string | null;
  type?: string;
  status?: string;
  item_count?: number;
  subtotal?: number | string | null;
  requirements?: {
    progression?: { percent?: number };
    /** Spelt as the service sends it. */
    cart_minumum?: number | string | null;
  } | null;
}

const change = (weeks: Weeks = [], date: string, fields: Partial<DeliveryDateModel>): Weeks => {
  const says = (week: DeliveryDateModel) =>
    Object.entries(fields).every(
      ([name, value]) => week[name as keyof DeliveryDateModel] === value,
    );
  const isNew = (week: DeliveryDateModel) => isWeekOf(week, date) && !says(week);
  // If nothing changes, the same list is returned, so that no component is drawn again.
  return weeks.some(isNew)
    ? weeks.map((week) => (isNew(week) ? { ...week, ...fields } : week))
    : weeks;
};

export const updateDateStatus = (
  weeks: Weeks | undefined,
  date: string,
  weekStatus: RequestState,
  status: string,
): Weeks => change(weeks, date, { status, weekAction: status, weekStatus });

export const updateCartInfo = ({
  deliveryDates,
  dateToUpdate,
  cartId,
  item_count,
}: {
  deliveryDates?: Weeks;
  dateToUpdate: string;
  cartId?: number | string | null;
  item_count?: number;
}): Weeks => change(deliveryDates, dateToUpdate, { id: cartId || null, item_count });

const dollars = (amount: unknown): number => Number.parseFloat(String(amount)) || 0;

/** The box holds too little to be sent. */
export function isBelowMinimum({ item_count, subtotal, requirements }: CartOfWeek): boolean {
  // The percentage counts dollars or recipes, as the plan does. 0 means an empty box, or no answer at all.
  const percent = requirements?.progression?.percent;
  if (percent) return percent < 100;
  return item_count === 0 || dollars(subtotal) < dollars(requirements?.cart_minumum);
}

export function getDeliveryStatusFromCart(cart: CartOfWeek = {}) {
  const isCancelled = cart.status === DELIVERY_STATUS.CANCELLED && cart.type === CART_TYPES.CURATED;
  if (isCancelled || Object.keys(cart).length === 0) return ORDERSTATUS.SKIPPED;
  return isBelowMinimum(cart) ? ORDERSTATUS.INCOMPLETE : ORDERSTATUS.SCHEDULED;
}
