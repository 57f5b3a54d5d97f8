import type { CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import type { OrderModel } from '@/state/delivery/orders';
import { isEnRoute } from '@/state/delivery/orderStatus';

export interface DeliveryRow {
  order: OrderModel;
  /** Its card in the carousel of My Menu, with the notice and the moved date. */
  entry: CarouselWeek;
  /** The place of that card. */
  boxIndex: number;
}

/** The orders on their way, then those of the weeks, in the order of the carousel of My Menu. */
export function rowsOf(
  entries: readonly CarouselWeek[],
  orders: readonly OrderModel[],
): DeliveryRow[] {
  return entries.flatMap((entry, boxIndex) => {
    const ofThatDay = orders.filter((order) => order.delivery_date === entry.deliveryDate);
    const order = orderOf(entry, ofThatDay);
    return order ? [{ order, entry, boxIndex }] : [];
  });
}

const orderOf = (entry: CarouselWeek, ofThatDay: readonly OrderModel[]): OrderModel | undefined =>
  isEnRoute(entry.status)
    ? ofThatDay.find(({ order_id }) => order_id === entry.order_id)
    : ofThatDay[0];
