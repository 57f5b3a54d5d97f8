import { getFlexSubscription } from '../delivery/subscriber';
import type { ApiUser } from './types';

/** After a move, the day of the subscription may not be offered any more, while others are. */
export function mustChangeDeliveryDay(user?: ApiUser): boolean {
  const subscription = getFlexSubscription(user);
  const offered = user?.available_delivery_days ?? [];
  return (
    !!subscription?.id && offered.length > 0 && !offered.includes(subscription.delivery_day ?? '')
  );
}
