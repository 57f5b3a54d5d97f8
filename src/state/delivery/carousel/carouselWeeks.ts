import { createSelector } from 'reselect';
import type { DeliveryNotice } from '@/services/content';
import type { OrderModel } from '../orders';
import { selectEnRouteOrders, selectWeeksToCome } from '../selectors';
import type { DeliveryDateModel } from '../weeks/types';

/** The `type` of the two cards that stand for no date. */
export const WEEK_TYPES = { FUTURE_DELIVERY: 'futureDelivery', PAST_ORDERS: 'pastOrders' } as const;

/** A week, an order on its way or one of the two ends of the carousel, with its notice if any. */
export interface CarouselWeek extends DeliveryDateModel, Partial<OrderModel>, DeliveryNotice {
  /** Where the service has moved the delivery to. */
  newDate?: string;
}

const PAST_ORDERS: CarouselWeek = { deliveryDate: '', type: WEEK_TYPES.PAST_ORDERS };
const FUTURE_DELIVERY: CarouselWeek = { deliveryDate: '', type: WEEK_TYPES.FUTURE_DELIVERY };

export const selectDeliveryDatesWithPastOrders = createSelector(
  [selectEnRouteOrders, selectWeeksToCome],
  (orders, weeks): readonly CarouselWeek[] => [
    PAST_ORDERS,
    ...orders.map((order) => ({ ...order, deliveryDate: order.delivery_date })),
    ...weeks,
    FUTURE_DELIVERY,
  ],
);
