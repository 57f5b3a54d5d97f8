import { useWeekState } from '@/hooks/delivery';
import { WEEK_TYPES, type CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { isWithoutBox } from '@/state/delivery/weekState';

export type CardFlags = ReturnType<typeof useDeliveryStatus>;

/** What kind of card an item of the carousel makes. The dates that a visitor sees have no state. */
export function useDeliveryStatus({ status, type, deliveryDate }: Partial<CarouselWeek> = {}) {
  const state = useWeekState(status && deliveryDate);
  return {
    state,
    isSkipped: isWithoutBox(state),
    showFutureDelivery: type === WEEK_TYPES.FUTURE_DELIVERY,
    showPastOrders: type === WEEK_TYPES.PAST_ORDERS,
  };
}
