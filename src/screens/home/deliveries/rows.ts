import type { CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import type { OrderModel } from '@/state/delivery/orders';
import { DELIVERY_STATUS, isEnRoute } from '@/state/delivery/orderStatus';

export interface DeliveryRow {
  order: OrderModel;
  /** Its card in the carousel of My Menu, with the notice and the moved date. */
  entry: CarouselWeek;
  /** The place of that card. */
  boxIndex: number;
  /** In capitals. */
  status: string;
}

/** The orders on their way, then those of the weeks, in the order of the carousel of My Menu. */
export function rowsOf(
  entries: readonly CarouselWeek[],
  orders: readonly OrderModel[],
): DeliveryRow[] {
  return entries.flatMap((entry, boxIndex) => {
    const ofThatDay = orders.filter((order) => order.delivery_date === entry.deliveryDate);
    const order = orderOf(entry, ofThatDay);
    return order ? [{ order, entry, boxIndex, status: statusOf(order, entry) }] : [];
  });
}

function orderOf(entry: CarouselWeek, ofThatDay: readonly OrderModel[]): OrderModel | undefined {
  const onTheirWay = ofThatDay.filter(({ status }) => isEnRoute(status));
  if (isEnRoute(entry.status))
    return onTheirWay.find(({ order_id }) => order_id === entry.order_id);
  // A week whose box has left has its row already.
  return onTheirWay.length === 0 ? ofThatDay[0] : undefined;
}

/** The week knows of a skip or an unskip first: its order has to be read again. */
function statusOf({ status }: OrderModel, week: CarouselWeek): string {
  if (isWeekSkipped(week.status)) return DELIVERY_STATUS.CANCELLED;
  const own = status.toUpperCase();
  return isWeekSkipped(own) ? DELIVERY_STATUS.ACTIVE : own;
}
