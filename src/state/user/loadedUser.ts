import { getClosingTime } from '@/formatting/cutoffs';
import { getISOFormattedDate } from '@/formatting/dates';
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { byDeliveryDate } from '../delivery/byDeliveryDate';
import { isFlexSubscriber } from '../delivery/subscriber';
import { getFormattedDeliveryDays } from './deliveryDays';
import type { ApiUser, UserCart, UserModel } from './types';

const HOUR = 3_600_000;

const hasClosed = ({ delivery_date, last_call_date }: UserCart): boolean =>
  getClosingTime(delivery_date, last_call_date) < Date.now() - HOUR;

/**
 * The weeks that are open, the earliest first: the service may list them in any order, and go on listing one after
 * its cut-off. The phone's clock may be an hour fast, or so wrong that no week would be left.
 */
export function withWeeksInOrder<Weeks extends Pick<ApiUser, 'carts' | 'closedCarts'>>(
  reply: Weeks,
): Weeks {
  if (!reply.carts) return reply;
  const carts = [...reply.carts].sort(byDeliveryDate);
  const open = carts.filter((cart) => !hasClosed(cart));
  if (open.length === 0 || open.length === carts.length) return { ...reply, carts };
  return { ...reply, carts: open, closedCarts: carts.filter(hasClosed) };
}

/** Carts with their dates as "yyyy-MM-dd", the form by which all weeks are compared. */
export const withPlainDates = (carts?: readonly UserCart[] | null): readonly UserCart[] =>
  (carts ?? []).map((cart) => ({
    ...cart,
    delivery_date: getISOFormattedDate(cart.delivery_date),
    changed_delivery_date: getISOFormattedDate(cart.changed_delivery_date),
  }));

export const deliveryDaysOf = (user: ApiUser) =>
  getFormattedDeliveryDays(
    user.available_delivery_days ?? [],
    isFlexSubscriber(user),
    user.earliest_delivery_date,
  );

/** A record as the service sends it, with what the app derives from it. */
export const toUserModel = (user: ApiUser): UserModel => ({
  ...user,
  carts: withPlainDates(user.carts),
  delivery_days: deliveryDaysOf(user),
  delivery_date_week_number: getWeekNumberFromDate(
    user.carts?.[0]?.delivery_date || user.earliest_delivery_date,
  ),
});

/**
 * The held record with what time changes in it: the carts tell cut-offs, moved dates and discounts.
 * Its first date stays until its week is over: that is the week whose menu a guest is looking at.
 */
export function withRenewedDates(held: UserModel, reply: ApiUser): UserModel {
  const {
    carts,
    delivery_days,
    earliest_delivery_date,
    delivery_date_week_number = 0,
  } = toUserModel(reply);
  const isWeekOver = delivery_date_week_number > (held.delivery_date_week_number ?? 0);
  return {
    ...held,
    carts,
    delivery_days,
    ...(isWeekOver && { earliest_delivery_date, delivery_date_week_number }),
  };
}
