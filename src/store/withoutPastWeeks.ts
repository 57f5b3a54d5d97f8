import { writeDate } from '@/formatting/dates';
import type { RootState } from '@/state/contract';
import { findWeek } from '@/state/delivery/weeks/findWeek';
import { selectionOf } from '@/state/delivery/weeks/selection';

type Dated = Partial<Pick<RootState, 'deliveryReducer' | 'userReducer'>>;

/**
 * What the phone has kept is shown until the service answers, and off line for as long. A box that has
 * arrived since is neither on its way nor to be changed. Where no week is left, the customer's record
 * is too old as well: they are loaded as if they had just signed in.
 */
export function withoutPastWeeks({ deliveryReducer: delivery = {}, userReducer }: Dated): Dated {
  const today = writeDate(new Date(), 'yyyy-MM-dd');
  const isToCome = (date: string) => !date || date >= today;

  const { userDeliveryDates: held = [], upcomingDeliveries: upcoming } = delivery;
  const weeks = held.filter(({ deliveryDate }) => isToCome(deliveryDate));
  if (held.length > 0 && weeks.length === 0) {
    return {
      deliveryReducer: {},
      ...(userReducer && { userReducer: { ...userReducer, user: undefined } }),
    };
  }

  const orders = upcoming?.orders?.filter(({ delivery_date }) => isToCome(delivery_date));
  const hasLostAWeek = weeks.length < held.length;
  const isSelectedOver = hasLostAWeek && !findWeek(weeks, delivery.deliveryDate);
  return {
    deliveryReducer: {
      ...delivery,
      ...(hasLostAWeek && { userDeliveryDates: weeks, futureDeliveries: undefined }),
      ...(isSelectedOver && selectionOf(weeks[0])),
      ...(upcoming && { upcomingDeliveries: { ...upcoming, orders } }),
    },
  };
}
