import { WEEK_TYPES, type CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { isEnRoute, isUpcoming } from '@/state/delivery/orderStatus';

export type CardFlags = ReturnType<typeof useDeliveryStatus>;

/** What kind of card an item of the carousel makes. */
export const useDeliveryStatus = (
  { status, type }: Partial<CarouselWeek> = {},
  dateTitle?: string | null,
  newDate?: string,
) => ({
  showCancelled: isWeekSkipped(status),
  showScheduled: isUpcoming(status) && !dateTitle && !newDate,
  showEnRoute: isEnRoute(status),
  showFutureDelivery: type === WEEK_TYPES.FUTURE_DELIVERY,
  showPastOrders: type === WEEK_TYPES.PAST_ORDERS,
});
