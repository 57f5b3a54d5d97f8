import { setCart } from '@/state/cart/actions';
import { cartReducer, type CartsState } from '@/state/cart/reducer';
import type { ApiCart, CartItemModel, CartLineProduct } from '@/state/cart/types';

type LineFields = Partial<Omit<CartItemModel, 'product'>> & { product?: Partial<CartLineProduct> };

/** One box of tacos for four. The product's `sku` is its id and public SKU too, unless they are given. */
export function aCartLine({ product = {}, ...line }: LineFields = {}): CartItemModel {
  const { sku = 'TACOS' } = product;
  return {
    id: `line-${sku}`,
    quantity: 1,
    price: '47.96',
    discounted_price: '47.96',
    is_available: true,
    product_type: 'recipe',
    ...line,
    product: {
      id: sku,
      sku,
      public_sku: sku,
      name: 'Tacos',
      protein: null,
      package_quantity: {
        quantity: 4,
        display_quantity: 4,
        name_singular: 'Serving',
        name_plural: 'Servings',
      },
      product_detail_info: { type: 'RTC', images: [], attributes: [], portions: [{ size: 4 }] },
      ...product,
    },
  };
}

/** A cart as the service sends it. Without `items` it is empty. */
export function aCart({ items = [], ...cart }: ApiCart = {}): ApiCart {
  return {
    id: 501,
    type: 'CURATED',
    status: 'ACTIVE',
    item_count: items.reduce((count, { quantity }) => count + quantity, 0),
    items,
    ...cart,
  };
}

/** The cart slice once it has read these carts, by delivery date. */
export const cartsWith = (carts: Readonly<Record<string, ApiCart>>): CartsState =>
  Object.entries(carts).reduce<CartsState>(
    (state, [deliveryDate, cart]) => cartReducer(state, setCart(cart, { deliveryDate })),
    {},
  );
