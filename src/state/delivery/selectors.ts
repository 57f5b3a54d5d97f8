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

/** The date of an order is its day of arrival, which differs from the week's date if the service has moved it. */
const arrivesOn = (
  { deliveryDate, isPastCutoff, changed_delivery_date: arrival }: DeliveryDateModel,
  day: string,
): boolean => day === deliveryDate || (!!isPastCutoff && !!arrival?.startsWith(day));

const isOrderOf = (week: DeliveryDateModel, order: OrderModel): boolean =>
  arrivesOn(week, order.delivery_date);

/** The date of the week to which an order that arrives on `day` belongs. */
export function selectWeekDateOf(state: RootState, day: string): string {
  const weeks = selectUserDeliveryDates(state);
  if (!day || findWeek(weeks, day)) return day;
  return weeks.find((week) => arrivesOn(week, day))?.deliveryDate ?? day;
}

export const selectHasLeft = (state: RootState, week: DeliveryDateModel): boolean =>
  selectEnRouteOrders(state).some((order) => isOrderOf(week, order));

/** The weeks whose box has not left yet. The others are shown as orders. */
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
