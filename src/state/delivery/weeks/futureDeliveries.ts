import { getISOFormattedDate, writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { getDateWeeksLater, getWeekNumberFromDate } from '@/formatting/weeks';
import translate from '@/i18n';
import { STATES, type RequestState } from '../../contract';
import { isWeekSkipped } from '../isWeekSkipped';
import { DELIVERY_STATUS, ORDERSTATUS } from '../orderStatus';
import type { DeliveryDateModel } from './types';

interface FutureWeek {
  /** "yyyy-MM-dd" */
  deliveryDate: string;
  status?: string;
}

/** One row of the list of coming deliveries. */
export interface FutureDeliveryModel extends FutureWeek {
  /** "May 2024" */
  title: string;
  /** 1 to 12 */
  month: number;
  /** "05-2024" */
  monthYear: string;
  /** "FETCHING" while the week is being skipped or taken back. */
  state: RequestState;
  /** Where the delivery was moved to; added for showing, never stored. */
  newDate?: string;
}

export interface FutureMonth {
  title: string;
  month: number;
  data: readonly FutureDeliveryModel[];
}

/** Weeks that can be skipped before they have a cart. */
const WEEKS_WITHOUT_CART = [1, 2, 3, 4];

/** The weeks that have a cart, followed by four that have none yet. */
export function listFutureWeeks(
  weeks: readonly DeliveryDateModel[] = [],
  skippedCarts: readonly { delivery_date: string }[],
): FutureWeek[] {
  const known = weeks
    .map(({ deliveryDate, status }) => ({
      deliveryDate: getISOFormattedDate(deliveryDate),
      status: status === ORDERSTATUS.SCHEDULED ? DELIVERY_STATUS.ACTIVE : status,
    }))
    .filter(({ deliveryDate }) => deliveryDate);
  const last = known.at(-1);
  if (!last) return [];
  // Compared by week number: a week stays skipped when the customer changes the delivery day.
  const skipped = new Set(skippedCarts.map((cart) => getWeekNumberFromDate(cart.delivery_date)));
  const later = WEEKS_WITHOUT_CART.map((count) => {
    const deliveryDate = getDateWeeksLater(last.deliveryDate, count);
    const isSkipped = skipped.has(getWeekNumberFromDate(deliveryDate));
    return { deliveryDate, status: isSkipped ? DELIVERY_STATUS.CANCELLED : DELIVERY_STATUS.ACTIVE };
  });
  return [...known, ...later];
}

/** Whether the list still begins with these weeks, on the same dates and skipped alike. */
export function agreesWithWeeks(
  months: readonly FutureMonth[],
  weeks: readonly DeliveryDateModel[] = [],
): boolean {
  const rows = months.flatMap((month) => month.data);
  return weeks.every(
    ({ deliveryDate, status }, index) =>
      rows[index]?.deliveryDate === deliveryDate &&
      isWeekSkipped(rows[index]?.status) === isWeekSkipped(status),
  );
}

export function groupAndFormatFutureDeliveriesByMonth(
  weeks: readonly FutureWeek[] = [],
): readonly FutureMonth[] {
  const months = new Map<string, FutureMonth>();
  for (const week of weeks) {
    const date = readISODate(week.deliveryDate);
    const title = writeDate(date, translate('manageFutureDeliveriesScreen.dateFormat.header'));
    const month = date.getMonth() + 1;
    const monthYear = writeDate(date, 'MM-yyyy');
    const row = { ...week, title, month, monthYear, state: STATES.DEFAULT };
    months.set(monthYear, { title, month, data: [...(months.get(monthYear)?.data ?? []), row] });
  }
  return [...months.values()];
}

export const updateFutureDelivery = (
  months: readonly FutureMonth[],
  date: string,
  fields: Partial<FutureDeliveryModel>,
): readonly FutureMonth[] =>
  months.map((month) =>
    month.data.some((row) => row.deliveryDate === date)
      ? {
          ...month,
          data: month.data.map((row) => (row.deliveryDate === date ? { ...row, ...fields } : row)),
        }
      : month,
  );

export const setFutureDeliveryFetchingStatus = (months: readonly FutureMonth[], date: string) =>
  updateFutureDelivery(months, date, { state: STATES.FETCHING });
