import type { UserCart } from '../user/types';
import { DELIVERY_TYPES, type DeliveryType } from './deliveryTypes';

/** Same-day and next-day deliveries, which are ordered one by one. */
export const isSDND = (deliveryType: DeliveryType | '' = ''): boolean =>
  deliveryType === DELIVERY_TYPES.SAME_DAY || deliveryType === DELIVERY_TYPES.NEXT_DAY;

type Carts = readonly UserCart[] | null | undefined;

interface Dated {
  deliveryDate?: string;
  startDate?: string | null;
  newDate?: string;
}

interface DatedGroup {
  data: readonly Dated[];
}

type Moved<Item> = Item & { newDate?: string };

/**
 * Applies the new dates of deliveries that the service has moved. A date is replaced by the new one. A record
 * keeps its own date, which identifies it, and gets the new one as `newDate`.
 */
export function getUpdatedDeliveryDate(date: string, carts: Carts): string;
export function getUpdatedDeliveryDate<Group extends DatedGroup>(
  groups: readonly Group[],
  carts: Carts,
): readonly Group[];
export function getUpdatedDeliveryDate<Item extends Dated>(
  items: readonly Item[],
  carts: Carts,
): readonly Moved<Item>[];
export function getUpdatedDeliveryDate<Item extends Dated>(item: Item, carts: Carts): Moved<Item>;
export function getUpdatedDeliveryDate(
  items: string | Dated | readonly (Dated | DatedGroup)[],
  carts: Carts,
): unknown {
  if (!carts) return items;
  const movedTo = (date?: string | null) =>
    carts.findLast((cart) => cart.delivery_date === date && cart.changed_delivery_date !== date)
      ?.changed_delivery_date;
  const update = (item: Dated): Dated => {
    const newDate = movedTo(item.deliveryDate ?? item.startDate);
    return newDate ? { ...item, newDate } : item;
  };
  if (typeof items === 'string') return movedTo(items) || items;
  if (!('length' in items)) return update(items);
  return items.map((item) =>
    'data' in item ? { ...item, data: item.data.map(update) } : update(item),
  );
}
