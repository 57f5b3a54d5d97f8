import { useBoxKnowledge, useLineInBox } from '@/hooks/box';
import { useProductRequest } from '@/hooks/products/detail';
import { useAppSelector } from '@/hooks/store';
import { selectIsBoxClosed } from '@/state/box/knowledge';
import { selectVariantInBox } from '@/state/box/proteins';
import { cartSkuOf } from '@/state/cart/productParams';
import { STATES } from '@/state/contract';
import { mapDetailRecordToProduct } from '@/state/productDetail/toProduct';
import type { ProductDetailQuery } from '@/state/productDetail/types';
import { fetchProductVariants } from '@/state/variants/actions';
import {
  selectProductProteins,
  selectProductVariantsBySKU,
  type VariantWithProtein,
} from '@/state/variants/selectors';
import { useIsAvoided } from './useIsAvoided';
import { useLastInBox } from './useLastInBox';
import { useForgetSavedProtein, type PressedProtein } from './usePressedProtein';

/**
 * Reads the variants of an older week's dish, and tells which is looked at: the one that was pressed, else
 * the one in the box, else the one that was there while the page has been open, unless it holds something avoided
 * and the usual one doesn't. None is selected while nobody knows what is in the box.
 */
export function useVariantChoice(
  query: ProductDetailQuery,
  deliveryDate: string,
  pressedProtein: PressedProtein,
) {
  const { pressedSku, press } = pressedProtein;
  const { sku } = query;
  const readVariants = useProductRequest(fetchProductVariants, query);
  const requestState = useAppSelector((state) => state.variantsReducer[sku]?.state);
  const variants = useAppSelector(
    (state): readonly VariantWithProtein[] =>
      selectProductProteins(state, sku) ?? selectProductVariantsBySKU(state, sku),
  );
  const { knowledge, readAgain } = useBoxKnowledge(deliveryDate);
  const isClosed = useAppSelector((state) => selectIsBoxClosed(state, deliveryDate));
  const known = useAppSelector((state) => selectVariantInBox(state, deliveryDate, sku, variants));
  const inBox = useLineInBox(known ? cartSkuOf(known) : '', deliveryDate) && known;
  const lastSku = useLastInBox(inBox && cartSkuOf(inBox), deliveryDate);

  const isInBox = !!inBox && !!pressedSku && cartSkuOf(inBox) === pressedSku;
  useForgetSavedProtein(pressedProtein, { isInBox, sku: pressedSku ?? '', deliveryDate });

  const withSku = (wanted?: string | null) =>
    variants.find((variant) => cartSkuOf(variant) === wanted);

  const isAvoided = useIsAvoided();
  const holdsAvoided = (variant: VariantWithProtein) =>
    isAvoided(mapDetailRecordToProduct(variant).allergens ?? []);
  const last = known && withSku(lastSku);
  // From the cart, the page is opened as the very one that is then taken out, and nothing tells the usual one.
  const usual = last === known ? variants.find((variant) => !holdsAvoided(variant)) : known;
  const isLastLeftOut = !inBox && last && usual && holdsAvoided(last) && !holdsAvoided(usual);

  const selected = (!isClosed && withSku(pressedSku)) || (isLastLeftOut ? usual : last || known);
  const isSelectedInBox = !!useLineInBox(selected ? cartSkuOf(selected) : '', deliveryDate);
  const isChoice = variants.length > 1;

  return {
    variants,
    selected,
    select: (variant: VariantWithProtein) => press(cartSkuOf(variant)),
    isClosed,
    /** What the add button needs to swap one variant for another. */
    swap: { isVariantInCart: !!inBox, itemToRemove: inBox, sameProduct: isSelectedInBox },
    /** Dollars a serving that a swap costs, where one of the variants is in the box. */
    swapCost: inBox ? priceDifference(selected, inBox) : undefined,
    isLoading:
      !requestState || requestState === STATES.FETCHING || (isChoice && knowledge === 'unread'),
    hasFailed: requestState === STATES.ERROR || (isChoice && knowledge === 'failed' && !isClosed),
    retry: () => {
      readVariants();
      if (knowledge === 'failed') readAgain();
    },
  };
}

/** Some variants have no price for the customer's plan. */
function priceDifference(one: VariantWithProtein | undefined, other: VariantWithProtein) {
  const [price, otherPrice] = [one?.price?.displayPrice, other.price?.displayPrice];
  return price === undefined || otherPrice === undefined ? undefined : price - otherPrice;
}

export type VariantChoice = ReturnType<typeof useVariantChoice>;
