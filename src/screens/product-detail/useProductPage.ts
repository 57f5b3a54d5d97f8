import { useSelectedDeliveryDate, useWeekState } from '@/hooks/delivery';
import {
  useProductDetailQuery,
  useProductDetails,
  useProductRequest,
} from '@/hooks/products/detail';
import { useAppSelector } from '@/hooks/store';
import { useHasActiveSubscription, useUserAnonymous } from '@/hooks/user';
import type { ProductDetailParams } from '@/navigation/routes';
import type { AppAction } from '@/state/contract';
import { selectWeek } from '@/state/delivery/selectors';
import { isOpen, isWithoutBox } from '@/state/delivery/weekState';
import type { ProductDetailQuery } from '@/state/productDetail/types';

/** What both generations of the page begin with: the product's record, and the week that it is for. */
export function useProductPage(
  params: ProductDetailParams,
  request: (query: ProductDetailQuery) => AppAction,
) {
  const { productSKU = '', showAddToCartButton = true, showCartButton = true } = params;
  const selectedDate = useSelectedDeliveryDate();
  const deliveryDate = params.productDeliveryDate || selectedDate;
  const query = useProductDetailQuery(productSKU, params.productType, deliveryDate);
  const retry = useProductRequest(request, query);
  const details = useProductDetails(productSKU);

  const isAnonymous = !!useUserAnonymous();
  const weekState = useWeekState(deliveryDate);
  const hasSubscription = useHasActiveSubscription();
  const hasWeek = useAppSelector((state) => !!selectWeek(state, deliveryDate));
  // What can be chosen for a box can be put into it, from wherever the page was opened. A customer without a
  // plan can also look at weeks that aren't theirs, and the button leads them to the plans.
  const isOnOffer = hasSubscription
    ? hasWeek || (showAddToCartButton && deliveryDate === selectedDate)
    : showAddToCartButton;
  // The button leads to the selected week's cart, and "+" fills the box of this page's week.
  const isOtherWeek = hasSubscription && deliveryDate !== selectedDate;
  return {
    ...details,
    query,
    retry,
    deliveryDate,
    showCartButton: showCartButton && !isOtherWeek,
    isAnonymous,
    isSkipped: isWithoutBox(weekState),
    /** It was opened to be added, which the week may not allow. */
    isForSale: showAddToCartButton,
    canAdd: isOnOffer && !isAnonymous && isOpen(weekState),
  };
}

export type ProductPageState = ReturnType<typeof useProductPage>;
