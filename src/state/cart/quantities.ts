import { kindOf } from '../products/kinds';
import type { CartActionParams, ChangedProduct } from './changeTypes';
import type {
  CartDateEntry,
  CartLineProduct,
  CartModel,
  CartProtein,
  CartQuantities,
  CartQuantityItem,
} from './types';

const WITHOUT_MEAT = ['vegetarian', 'vegan'];

/** The SKU under which a protein is ordered. The choices that mean "none" have none. */
export const proteinSkuOf = (protein?: CartProtein | null): string | undefined =>
  !protein?.sku || protein.sku === 'vegan' || WITHOUT_MEAT.includes(protein.type ?? '')
    ? undefined
    : protein.sku;

export const proteinOf = (item?: CartQuantityItem): CartProtein | null =>
  item?.product.protein?.[0] ?? null;

export const isSameProtein = (one?: CartProtein | null, other?: CartProtein | null): boolean =>
  proteinSkuOf(one) === proteinSkuOf(other);

/** The same amount of the same food. */
export const isSameItem = (one?: CartQuantityItem, other?: CartQuantityItem): boolean =>
  one?.quantity === other?.quantity &&
  one?.product.public_sku === other?.product.public_sku &&
  isSameProtein(proteinOf(one), proteinOf(other));

/** A meal for which no protein was named may be listed with the one it comes with, but not with one that has left. */
export function isAsChanged(
  held: CartQuantityItem | undefined,
  change: CartQuantityItem,
  formerProtein?: CartProtein | null,
): boolean {
  if ((held?.quantity ?? 0) !== change.quantity) return false;
  if (change.quantity === 0) return true;
  const protein = proteinOf(change);
  if (protein) return isSameProtein(proteinOf(held), protein);
  return !proteinSkuOf(formerProtein) || !isSameProtein(proteinOf(held), formerProtein);
}

export const lineSkuOf = (product: Pick<CartLineProduct, 'id' | 'sku' | 'public_sku'>): string =>
  product.public_sku || product.sku || String(product.id);

/** The line as it will be once the change is made. */
export const itemAfter = ({
  product_id: id,
  product_sku: sku,
  selectedProtein,
  product,
  quantity,
}: CartActionParams & { product?: ChangedProduct; quantity: number }): CartQuantityItem => ({
  product: {
    id,
    public_sku: sku,
    protein: selectedProtein && proteinSkuOf(selectedProtein) ? [selectedProtein] : null,
  },
  kind: product && kindOf(product),
  quantity,
});

export const quantitiesOfCart = (cart?: CartModel): CartQuantities =>
  Object.fromEntries(
    (cart?.items ?? []).map((line) => {
      const { product, quantity } = line;
      const sku = lineSkuOf(product);
      const { id, protein } = product;
      return [sku, { product: { id, public_sku: sku, protein }, kind: kindOf(line), quantity }];
    }),
  );

/** What the service holds, as far as we know: the last read and the changes it has made since. */
export const confirmedQuantities = (entry?: CartDateEntry): CartQuantities => ({
  ...quantitiesOfCart(entry?.cart),
  ...Object.fromEntries(
    Object.entries(entry?.accepted ?? {}).map(([sku, { item }]) => [sku, item]),
  ),
});

/** What the customer sees in the box: what the service holds, with the changes that are on their way. */
export const shownQuantities = (entry?: CartDateEntry): CartQuantities => ({
  ...confirmedQuantities(entry),
  ...entry?.pending?.wanted,
});

/** The line of a product that is in the box. */
export function findItemInCart(
  sku: string | undefined,
  getCartItem: (sku: string) => CartQuantityItem | undefined,
): CartQuantityItem | null {
  const item = sku ? getCartItem(sku) : undefined;
  return item && item.quantity > 0 ? item : null;
}

export const sumCartItemCount = (items: CartQuantities): number =>
  Object.values(items).reduce((sum, { quantity }) => sum + quantity, 0);

export const countLines = (items: CartQuantities): number =>
  Object.values(items).filter(({ quantity }) => quantity > 0).length;

export interface Variant {
  sku?: string | null;
  skus?: readonly { sku?: string | null }[];
}

/** The first of the variants that is in the box. */
export const findVariantIn = <Found extends Variant>(
  items: CartQuantities,
  variants: readonly Found[] = [],
): Found | undefined =>
  variants.find(({ sku, skus }) =>
    [sku, skus?.[1]?.sku].some((key) => key && (items[key]?.quantity ?? 0) > 0),
  );
