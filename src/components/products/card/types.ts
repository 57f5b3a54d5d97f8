import type { ProductModel } from '@/state/products/model';

/** What a card shows: a product of the catalogue, or as much as an order or a cart knows of one. */
export interface CardProduct extends Partial<Omit<ProductModel, 'portions'>> {
  /** A cart's lines give the sizes on offer as records. */
  portions?: readonly (number | { size?: number | string })[] | number;
  /** Only where the product is a line of an order or a delivery. */
  deliveryDate?: string;
  /** Only of a line of the cart: dollars that a serving costs on top of the plan. */
  incremental_price_per_serving?: number | string | null;
}

/** The protein with which a meal is in the box. */
export interface ChosenProtein {
  /** In an older week that of the variant. */
  sku?: string | null;
  title?: string | null;
  name?: string;
}
