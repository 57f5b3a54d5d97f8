import type { UserCart } from '../user/types';
import { DELIVERY_TYPES, type DeliveryType } from './deliveryTypes';

/** Same-day and next-day deliveries, which are ordered one by one. */
export const isSDND = (deliveryType: DeliveryType | '' = ''): boolean =>
  deliveryType === DELIVERY_TYPES.SAME_DAY || deliveryType === DELIVERY_TYPES.NEXT_DAY;

/** The date that the service has moved a delivery to, or the date itself. */
export const movedDate = (date: string, carts: readonly UserCart[] = []): string =>
  carts.findLast((cart) => cart.delivery_date === date)?.changed_delivery_date || date;
