import { createSelector } from 'reselect';
import type { RootState } from '../contract';
import type { OrderModel } from './orders';
import { isEnRoute } from './orderStatus';
import { findWeek } from './weeks/findWeek';
import type { DeliveryDateModel } from './weeks/types';

const NONE: readonly never[] = [];

/** The selected date; absent until there is one. */
export const selectDeliveryDate = (state: RootState) => state.deliveryReducer.deliveryDate;

export const selectUserDeliveryDates = (state: RootState): readonly DeliveryDateModel[] =>
  state.deliveryReducer.userDeliveryDates ?? NONE;

export const selectWeek = (
  state: RootState,
  date: string | undefined,
): DeliveryDateModel | undefined => findWeek(state.deliveryReducer.userDeliveryDates, date);

export const selectUpcomingOrders = (state: RootState): readonly OrderModel[] =>
  state.deliveryReducer.upcomingDeliveries?.orders ?? NONE;

export const selectEnRouteOrders = createSelector([selectUpcomingOrders], (orders) =>
  orders.filter(({ status }) => isEnRoute(status)),
);

/** An order has the day on which it arrives, and the service may have moved that. */
const arrivesOn = (
  { deliveryDate, isPastCutoff, changed_delivery_date: arrival }: DeliveryDateModel,
  day: string,
): boolean => day === deliveryDate || (!!isPastCutoff && !!arrival?.startsWith(day));

const isOrderOf = (week: DeliveryDateModel, order: OrderModel): boolean =>
  arrivesOn(week, order.delivery_date);

/** The date under which the week of an order is known: the order may arrive on another day. */
export function selectWeekDateOf(state: RootState, day: string): string {
  const weeks = selectUserDeliveryDates(state);
  if (!day || findWeek(weeks, day)) return day;
  return weeks.find((week) => arrivesOn(week, day))?.deliveryDate ?? day;
}

export const selectHasLeft = (state: RootState, week: DeliveryDateModel): boolean =>
  selectEnRouteOrders(state).some((order) => isOrderOf(week, order));

/** Without those whose box is on its way: that order stands in the place of its week. */
export const selectWeeksToCome = createSelector(
  [selectUserDeliveryDates, selectEnRouteOrders],
  (weeks, orders) => weeks.filter((week) => !orders.some((order) => isOrderOf(week, order))),
);

/** The last day on which the cart of a date, or of the selected one, can be changed. */
export function selectCutoffDate(state: RootState, date?: string): string | undefined {
  const wanted = date || selectDeliveryDate(state);
  return state.userReducer.user?.carts?.find(
    (cart) => cart.delivery_date.replace(' 00:00:00', '') === wanted,
  )?.last_call_date;
}
