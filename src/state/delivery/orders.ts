import type { RequestState } from '../contract';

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
  type: string;
  quantity: number;
}
