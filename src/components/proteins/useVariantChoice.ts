import { useState } from 'react';
import { useCartItem, useVariantInCart } from '@/hooks/cart';
import { useProductRequest } from '@/hooks/products/detail';
import { useAppSelector } from '@/hooks/store';
import { cartSkuOf } from '@/state/cart/productParams';
import { STATES } from '@/state/contract';
import type { ProductDetailQuery } from '@/state/productDetail/types';
import { fetchProductVariants } from '@/state/variants/actions';
import {
  selectProductProteins,
  selectProductVariantsBySKU,
  type VariantWithProtein,
} from '@/state/variants/selectors';

/**
 * Reads the variants of an older week's dish, and keeps which is looked at. Until the customer
 * chooses it is the one in the box, else the one that was opened.
 */
export function useVariantChoice(query: ProductDetailQuery, deliveryDate: string) {
  const { sku } = query;
  const retry = useProductRequest(fetchProductVariants, query);
  const requestState = useAppSelector((state) => state.variantsReducer[sku]?.state);
  const variants = useAppSelector(
    (state): readonly VariantWithProtein[] =>
      selectProductProteins(state, sku) ?? selectProductVariantsBySKU(state, sku),
  );
  const [chosenSku, choose] = useState<string>();

  const withSku = (wanted?: string) => variants.find((variant) => cartSkuOf(variant) === wanted);
  const firstInBox = useVariantInCart(variants, deliveryDate);
  const isOpenedInBox = !!useCartItem(sku, deliveryDate);
  const inBox = (isOpenedInBox && withSku(sku)) || firstInBox;
  const selected = withSku(chosenSku) ?? inBox ?? withSku(sku);
  const isSelectedInBox = !!useCartItem(selected && cartSkuOf(selected), deliveryDate);

  return {
    variants,
    selected,
    select: (variant: VariantWithProtein) => choose(cartSkuOf(variant)),
    /** What the add button needs to swap one variant for another. */
    swap: { isVariantInCart: !!inBox, itemToRemove: inBox, sameProduct: isSelectedInBox },
    isLoading: !requestState || requestState === STATES.FETCHING,
    hasFailed: requestState === STATES.ERROR,
    retry,
  };
}

export type VariantChoice = ReturnType<typeof useVariantChoice>;
