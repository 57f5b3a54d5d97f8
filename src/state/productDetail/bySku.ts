/** What the slices of products and of their variants have in common: an entry for each SKU. */
import type { RequestState } from '../contract';
import type { ProductDetailQuery } from './types';

/** Every action says which request it belongs to. */
export interface AboutProduct {
  productSKU: string;
  query: ProductDetailQuery;
}

export const subjectOf = (query: ProductDetailQuery): AboutProduct => ({
  productSKU: query.sku,
  query,
});

export interface ProductEntry {
  state: RequestState;
  /** Of the latest request. */
  query?: ProductDetailQuery;
}

export type BySku<Entry extends ProductEntry> = Readonly<Record<string, Entry | undefined>>;

/** A request empties the entry: what it held may be of another week, at another price. */
export const asked = <Entry extends ProductEntry>(
  state: BySku<Entry>,
  { productSKU, query }: AboutProduct,
  entry: NoInfer<Entry>,
): BySku<Entry> => ({ ...state, [productSKU]: { ...entry, query } });

/** Only the latest request is answered: a slow one may be about another week. */
export function answered<Entry extends ProductEntry>(
  state: BySku<Entry>,
  action: AboutProduct,
  entry: NoInfer<Entry>,
): BySku<Entry> {
  const latest = state[action.productSKU];
  return latest && latest.query !== action.query ? state : asked(state, action, entry);
}
