import { isToday } from 'date-fns/isToday';
import { isTomorrow } from 'date-fns/isTomorrow';
import { readISODate } from '@/formatting/readDates';
import type { RequestState } from '../contract';
import { isEnRoute } from './orderStatus';

export const PAST_ORDERS_PAGE_SIZE = 10;

/** An order as the service sends it. */
export interface OrderModel {
  order_id: number | string;
  /** "yyyy-MM-dd" */
  delivery_date: string;
  status: string;
  invoice_uri?: string;
  line_item_count?: number;
  line_items?: readonly OrderLine[];
  /** "FETCHING" for the order of the selected date while the orders are read again. */
  state?: RequestState;
}

export interface OrderLine {
  product_id: number | string;
  sku: string;
  name: string;
  image_uri?: string;
  /** Some lines have their picture here instead of in `image_uri`. */
  image?: string;
  type: string;
  quantity: number;
}

/** A past delivery that used the customer's coupon. */
export interface DiscountEntry {
  /** The service sends a date with time. The slice stores "yyyy-MM-dd". */
  delivery_date: string;
  coupon_id?: number | string;
  week_number?: number;
  after_coupon_price?: number | string;
  /** The app noted it at the cut-off, and the service has not listed it yet. */
  isNoted?: boolean;
}

/** The order on its way that arrives today, else the one that arrives tomorrow. */
export function getNextValidOrder(orders: readonly OrderModel[] = []): OrderModel | undefined {
  const due = (isDay: (date: Date) => boolean) =>
    orders.find((order) => isEnRoute(order.status) && isDay(readISODate(order.delivery_date)));
  return due(isToday) ?? due(isTomorrow);
}
