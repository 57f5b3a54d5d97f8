import { useLineInBox } from '@/hooks/box';
import { useCartByDate, useIsCartSkippable } from '@/hooks/cart';
import { useCartQuantities } from '@/hooks/cart/quantities';
import { useFacility, useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector } from '@/hooks/store';
import { goToProductDetailScreen } from '@/navigation/navigationRef';
import { cartEventTypes, eventOrigins } from '@/services/analytics/vocabulary';
import { selectProteinNameInBox } from '@/state/box/proteins';
import type { CartEventType } from '@/state/cart/changeTypes';
import { lineSkuOf } from '@/state/cart/quantities';
import type { CartItemModel } from '@/state/cart/types';
import { STATES } from '@/state/contract';
import { getProductTypeForCart, getProductTypeForProductDetail } from '@/state/products/model';

/** The cart of the date is known, and is not being read or out of date. */
export const useIsFlexCartReady = (date: string): boolean =>
  useAppSelector(({ cartReducer }) => {
    const { state = STATES.FETCHING } = cartReducer[date] ?? {};
    return state !== STATES.FETCHING && state !== STATES.ERROR;
  });

/** How a line of the selected week's cart stands, and what can be done with it. */
export function useLineControls(item: CartItemModel) {
  const { product, product_type: type = '' } = item;
  const sku = lineSkuOf(product);
  const deliveryDate = useSelectedDeliveryDate();
  const cartId = useCartByDate(deliveryDate).id;
  const facility = useFacility();
  const { cartAction } = useCartQuantities();
  const { decrementQuantityDisabled, removeFromCartDisabled } = useIsCartSkippable(
    deliveryDate,
    sku,
  );
  const isBusy = useAppSelector(
    ({ cartReducer }) => cartReducer[deliveryDate]?.items?.[product.id]?.state === STATES.FETCHING,
  );
  const quantity = useLineInBox(sku, deliveryDate)?.quantity ?? 0;
  const proteinName = useAppSelector((state) => selectProteinNameInBox(state, deliveryDate, sku));

  // A change that would empty a box which has to stay is refused by `cartAction`, in words.
  const change = (eventType: CartEventType) => {
    void cartAction(
      {
        deliveryDate,
        cartId,
        facility,
        product_id: product.id,
        product_sku: sku,
        product_type: getProductTypeForCart(type),
        selectedProtein: product.protein?.[0] ?? {},
      },
      { eventOrigin: eventOrigins.Cart, eventType, product: item },
    );
  };

  return {
    /** As it stands after the last press. */
    quantity,
    proteinName,
    /** What it costs is being worked out anew. */
    isBusy,
    isCartReady: useIsFlexCartReady(deliveryDate),
    isLastUnit: decrementQuantityDisabled,
    isLastLine: removeFromCartDisabled,
    increment: () => change(cartEventTypes.increment),
    decrement: () => change(cartEventTypes.decrement),
    remove: () => quantity > 0 && change(cartEventTypes.remove),
    openProduct: () =>
      goToProductDetailScreen({
        productSKU: sku,
        productType: getProductTypeForProductDetail(type),
        productName: product.name ?? '',
        deliveryDate,
        productDeliveryDate: deliveryDate,
      }),
  };
}
