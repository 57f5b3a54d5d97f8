import { getISOFormattedDate } from '@/formatting/dates';
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { byDeliveryDate } from '../delivery/byDeliveryDate';
import { isFlexSubscriber } from '../delivery/subscriber';
import { getFormattedDeliveryDays } from './deliveryDays';
import type { ApiUser, UserCart, UserModel } from './types';

/** The service may list the weeks in any order. Everybody counts on the earliest being the first. */
export const withWeeksInOrder = <Weeks extends Pick<ApiUser, 'carts'>>(reply: Weeks): Weeks =>
  reply.carts ? { ...reply, carts: [...reply.carts].sort(byDeliveryDate) } : reply;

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
