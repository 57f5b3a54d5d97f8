import type { CarouselWeek } from '@/state/delivery/carousel/carouselWeeks';
import { isEnRoute } from '@/state/delivery/orderStatus';
import { hasLeft, isWithoutBox, type WeekState } from '@/state/delivery/weekState';

/** The carousel's first card. */
export const PAST_ORDERS_INDEX = 0;

/** With one week between its two ends the carousel has nothing to choose from. */
export const isCarouselWorthShowing = (entries: readonly CarouselWeek[]): boolean =>
  entries.length >= 4;

/** How many weeks stand before a card. Orders on their way and the two ends don't count. */
export const weeksBefore = (entries: readonly CarouselWeek[], index: number): number =>
  entries.slice(0, index).filter((entry) => entry.deliveryDate && !isEnRoute(entry.status)).length;

/** The card of a date. Two orders can arrive on one day: then the one that was pressed. */
export const cardOf = (entries: readonly CarouselWeek[], date: string, pressed = -1): number =>
  date && entries[pressed]?.deliveryDate === date
    ? pressed
    : entries.findIndex((entry) => date && entry.deliveryDate === date);

export type SubscriberView = 'pastOrders' | 'arriving' | 'skipped' | 'active';

export function viewOf(state: WeekState | undefined, showsPastOrders: boolean): SubscriberView {
  if (showsPastOrders) return 'pastOrders';
  if (hasLeft(state)) return 'arriving';
  return isWithoutBox(state) ? 'skipped' : 'active';
}
