import type { OrderModel } from '@/state/delivery/orders';
import type { DeliveryDateModel } from '@/state/delivery/weeks/types';
import type { UserCart } from '@/state/user/types';

/** A week as the delivery slice holds it. */
export const aWeek = (fields: Partial<DeliveryDateModel> = {}): DeliveryDateModel => ({
  id: 501,
  deliveryDate: '2024-05-06',
  type: 'CURATED',
  status: 'ACTIVE',
  weekStatus: 'DEFAULT',
  facility: { facility_id: 1, facility_label: 'MTL', facility_type: 'DC' },
  ...fields,
});

/** The cart of a week as the user record carries it. Its id is made of month and day: 506. */
export const aUserCart = (date: string, fields: Partial<UserCart> = {}): UserCart => ({
  id: Number(date.slice(5).replace('-', '')),
  type: 'CURATED',
  status: 'ACTIVE',
  item_count: 3,
  delivery_date: `${date} 00:00:00`,
  changed_delivery_date: `${date} 00:00:00`,
  ...fields,
});

export const anOrder = (fields: Partial<OrderModel> = {}): OrderModel => ({
  order_id: 9001,
  delivery_date: '2024-05-06',
  status: 'ACTIVE',
  line_item_count: 0,
  line_items: [],
  ...fields,
});
