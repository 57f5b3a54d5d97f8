import { writeDate } from '@/formatting/dates';
import type { RootState } from '@/state/contract';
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
  const weeks = held.filter(
    ({ deliveryDate, isUnlisted }) => !isUnlisted && isToCome(deliveryDate),
  );
  if (held.length > 0 && weeks.length === 0) {
    return {
      deliveryReducer: {},
      ...(userReducer && { userReducer: { ...userReducer, user: undefined } }),
    };
  }

  const orders = upcoming?.orders?.filter(({ delivery_date }) => isToCome(delivery_date));
  const hasLostAWeek = weeks.length < held.length;
  const [first] = weeks;
  // The record will select it anyway, and the next press would then be for another week than the one in sight.
  const isSelectedAnew = first && first.deliveryDate !== delivery.deliveryDate;
  return {
    deliveryReducer: {
      ...delivery,
      ...(hasLostAWeek && { userDeliveryDates: weeks, futureDeliveries: undefined }),
      ...(isSelectedAnew && selectionOf(first)),
      ...(upcoming && { upcomingDeliveries: { ...upcoming, orders } }),
    },
  };
}
