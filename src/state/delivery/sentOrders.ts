import { getClosingTime } from '@/formatting/cutoffs';
import type { UserCart } from '../user/types';
import type { OrderModel } from './orders';
import { DELIVERY_STATUS, isEnRoute } from './orderStatus';
import type { DeliveryDateModel } from './weeks/types';

interface Known {
  userDeliveryDates?: readonly DeliveryDateModel[];
  closedWeeks?: readonly UserCart[];
  upcomingDeliveries?: { orders?: readonly OrderModel[] };
}

const { ACTIVE, ENROUTE, SCHEDULED } = DELIVERY_STATUS;

/**
 * The service may call an order "SCHEDULED" or "ACTIVE" until the van leaves. For the customer it is on its way
 * from its cut-off on. Where a delivery was moved, an order on its way gets the day on which it arrives, and one
 * to come the day of its week: the service may date both by either day.
 */
export function withSentOrders(
  { userDeliveryDates, closedWeeks, upcomingDeliveries: held }: Known,
  orders: readonly OrderModel[],
  readAt: number,
): readonly OrderModel[] {
  // The cut-off of a box that was moved may have been another one than its new day has by the calendar.
  const wasSent = ({ order_id }: OrderModel) =>
    held?.orders?.some((order) => order.order_id === order_id && isEnRoute(order.status));
  return orders.map((order) => {
    const { delivery_date: day, status } = order;
    const closedWeek = closedWeeks?.find(
      (week) => week.delivery_date === day || week.changed_delivery_date === day,
    );
    const sent = {
      ...order,
      status: ENROUTE,
      delivery_date: closedWeek?.changed_delivery_date || day,
    };
    if (isEnRoute(status)) return sent;
    if (status !== SCHEDULED && status !== ACTIVE) return order;
    const openWeek = userDeliveryDates?.find(
      (week) =>
        !week.isPastCutoff &&
        (week.deliveryDate === day || week.changed_delivery_date?.slice(0, 10) === day),
    );
    if (openWeek) return { ...order, delivery_date: openWeek.deliveryDate };
    return closedWeek || wasSent(order) || getClosingTime(day) <= readAt ? sent : order;
  });
}
