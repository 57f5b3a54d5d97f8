/*
 * Maps products and cart lines to the items that analytics events carry. A single cart line is
 * first merged with its product and then goes through `mapProductToItem`, while checkout lines are
 * mapped directly to a smaller shape.
 */
import { getLanguageCode } from '@/i18n/language';

/** A product as the shop events of the analytics service describe it. */
export interface AnalyticsItem {
  item_id: string;
  item_name?: string;
  /** The language of the app. */
  item_category: string;
  item_category2?: string;
  item_category3: string;
  quantity: number;
  /** Dollars. */
  price?: number;
}

export interface CheckoutAnalyticsItem {
  item_id: string;
  item_name?: string;
  quantity?: number;
  price: number;
}

/** What is known of a product or of its line in the cart. */
interface Described {
  name?: string;
  quantity?: number | string;
  price?: number | string;
  product?: { name?: string };
}

/**
 * Reads the number at the start of a text, so '12.50 USD' gives 12.5. Null, undefined and text
 * that doesn't start with a number give NaN, not 0.
 */
export const parseDecimal = (value: unknown): number => Number.parseFloat(String(value ?? ''));

export const mapProductToItem = ({
  id = '',
  name,
  type,
  price,
  categoryCode = '',
  quantity = 1,
}: {
  id?: string;
  name?: string;
  type?: string;
  price?: number;
  categoryCode?: string;
  /**
   * Cut to a whole number, with 1 in place of zero or unreadable input: '2.7' gives 2 and '0'
   * gives 1.
   */
  quantity?: number | string;
}): AnalyticsItem => ({
  item_id: id,
  item_name: name,
  item_category: getLanguageCode(),
  item_category2: type,
  item_category3: categoryCode,
  quantity: Number.parseInt(String(quantity), 10) || 1,
  price,
});

/**
 * Values in `params` win over those of `product`. Only null and undefined fall back, so a price of
 * 0 is kept.
 */
export const mapSingleCartItemToAnalyticsFormat = (
  params: {
    product_id?: number | string;
    product_type?: string;
    quantity?: number | string;
    price?: number | string;
  } = {},
  product: Described = {},
  categoryCode?: string,
): AnalyticsItem[] => [
  mapProductToItem({
    id: String(params.product_id ?? ''),
    name: product.name ?? product.product?.name,
    type: params.product_type,
    categoryCode,
    quantity: params.quantity ?? product.quantity,
    price: parseDecimal(params.price ?? product.price),
  }),
];

export const mapCartItemsToCheckoutAnalyticsFormat = (
  lines: readonly {
    id?: number | string;
    /**
     * Passed on unchanged: a missing quantity stays undefined here instead of becoming 1.
     */
    quantity?: number;
    price?: number | string;
    product?: { name?: string };
  }[] = [],
): CheckoutAnalyticsItem[] =>
  lines.map(({ id = '', quantity, price, product }) => ({
    item_id: String(id),
    item_name: product?.name,
    quantity,
    price: parseDecimal(price),
  }));
