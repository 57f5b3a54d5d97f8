/*
 * Binds the cart operations to one product, cart and delivery date, so that a control needs to
 * pass little more than where the press came from. Adding, incrementing and decrementing share one
 * path through `cartAction` and differ only in the event type; removing and replacing build their
 * own parameters, since they may concern another line. Each operation returns the promise of the
 * underlying cart operation.
 */
import { cartEventTypes } from '@/services/analytics/vocabulary';
import type { CartActionParams, CartEventType, CartProduct } from '@/state/cart/changeTypes';
import { productParamsOf } from '@/state/cart/productParams';
import type { CartProtein } from '@/state/cart/types';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { useCartQuantities } from './quantities';
import { useRemoteConfigValue } from '../remoteConfig';
import { useAppDispatch } from '../store';
import { useDebouncedDispatch } from '../timing/useDebouncedDispatch';

export const Timeouts = { CART_ACTION_MS: 700 } as const;

/** What a control can do with one product. Each operation gives whether the service has done it. */
export function useCartActions(
  product: CartProduct,
  cartId: CartActionParams['cartId'],
  deliveryDate: string,
  facility: string | undefined,
  subCategoryId = '',
  selectedProtein: CartProtein | null = null,
) {
  const { cartAction, swapInCart } = useCartQuantities();
  const dispatch = useAppDispatch();
  const debouncedDispatch = useDebouncedDispatch({ timeout: Timeouts.CART_ACTION_MS });
  // A missing or false value becomes 0, and `getDispatch` then gives the plain dispatch.
  const atcSpeedEnabled = useRemoteConfigValue(remoteConfigKeys.ENABLE_FAST_ATC) || 0;

  // The product's own fields are spread last, so they win over any field of the same name set
  // above them.
  const paramsOf = (item: CartProduct): CartActionParams => ({
    deliveryDate,
    cartId,
    facility,
    selectedProtein,
    ...productParamsOf(item),
  });
  const cartParams = paramsOf(product);
  // Within this hook only `removeFromCart` sends through it; the other quantity changes leave
  // `cartAction` to its default. The new quantity shows at once either way, as only the sending
  // goes through this dispatch.
  const getDispatch = () => (atcSpeedEnabled ? debouncedDispatch : dispatch);

  const change = (eventType: CartEventType, eventOrigin: string) =>
    cartAction(cartParams, { eventOrigin, eventType, product, subCategoryId });

  return {
    cartParams,
    atcSpeedEnabled,
    getDispatch,
    addToCart: (eventOrigin: string) => change(cartEventTypes.add, eventOrigin),
    incrementCart: (eventOrigin: string) => change(cartEventTypes.increment, eventOrigin),
    decrementCart: (eventOrigin: string) => change(cartEventTypes.decrement, eventOrigin),
    // Parameters come from `item`, not from the hook's product, so a different line of the same
    // cart can be removed.
    removeFromCart: (eventOrigin: string, item: CartProduct) =>
      cartAction(
        paramsOf(item),
        { eventOrigin, eventType: cartEventTypes.remove, product: item, subCategoryId },
        getDispatch(),
      ),
    /** Puts the product, with the chosen protein, in the place of `item`: by default its own line. */
    replaceInCart: (eventOrigin: string, item?: CartProduct) =>
      swapInCart({
        removeParams: { ...paramsOf(item ?? product), product: item ?? product },
        addParams: { ...cartParams, product },
        details: { eventOrigin, eventType: cartEventTypes.add, product, subCategoryId },
      }),
  };
}
