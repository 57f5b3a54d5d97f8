/*
 * Takes the orders that are en route from the store and lists them inside the scroll view shared
 * by the week pages, handing its own view props on unchanged.
 */
import { ArrivingDeliveriesView } from '@/components/weeks/orders/ArrivingDeliveriesView';
import { useAppSelector } from '@/hooks/store';
import { selectEnRouteOrders } from '@/state/delivery/selectors';
import { WeekScroll } from './WeekScroll';
import type { ViewProps } from './WeekTop';

/** The boxes that are on their way. */
export function ArrivingOrders(view: ViewProps) {
  const orders = useAppSelector(selectEnRouteOrders);
  return (
    <WeekScroll {...view}>
      <ArrivingDeliveriesView arrivingDeliveries={orders} />
    </WeekScroll>
  );
}
