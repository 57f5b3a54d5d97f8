import { useBoxKnowledge, useLineInBox } from '@/hooks/box';
import { useAppSelector } from '@/hooks/store';
import { selectIsBoxClosed } from '@/state/box/knowledge';
import { findProteinIndex, selectProteinInBox } from '@/state/box/proteins';
import { isSameProtein, proteinOf } from '@/state/cart/quantities';
import { dietOf } from '@/state/products/diet';
import type { ProductModel, ProteinOption } from '@/state/products/model';
import { proteinPriceDifference, surchargeOf } from '@/state/products/proteinPrices';
import { selectProteinOptions } from '@/state/variants/selectors';
import { useIsAvoided } from './useIsAvoided';
import { useLastInBox } from './useLastInBox';
import { useForgetSavedProtein, type PressedProtein } from './usePressedProtein';

/**
 * Which protein a meal kit is looked at with: the one that was pressed, which stays until it has been saved,
 * whatever the box is read as meanwhile, else the one in the box, else the one that was there while the page has
 * been open, unless it holds something avoided and the usual one doesn't. None is selected while nobody knows what
 * is in the box.
 */
export function useProteinChoice(
  dish: Partial<Pick<ProductModel, 'sku' | 'proteins' | 'allergens'>> | undefined,
  deliveryDate: string,
  pressed: PressedProtein,
) {
  const { pressedSku, press } = pressed;
  const { sku = '', proteins } = dish ?? {};
  const options = useAppSelector((state) => selectProteinOptions(state, proteins));
  const { knowledge, readAgain } = useBoxKnowledge(deliveryDate);
  const isClosed = useAppSelector((state) => selectIsBoxClosed(state, deliveryDate));
  const inBox = useAppSelector((state) => selectProteinInBox(state, deliveryDate, sku, options));
  const line = useLineInBox(sku, deliveryDate);
  const lastSku = useLastInBox(line && inBox?.sku, deliveryDate);

  const isInBox = !!line && !!pressedSku && inBox?.sku === pressedSku;
  useForgetSavedProtein(pressed, { isInBox, sku, deliveryDate });

  const isAvoided = useIsAvoided();
  const holdsAvoided = (protein: ProteinOption) =>
    isAvoided(dietOf(dish ?? {}, protein).allergens ?? []);
  const last = !line && inBox && options[findProteinIndex(options, lastSku)];
  const isLastLeftOut = last && holdsAvoided(last) && !holdsAvoided(inBox);

  const selected =
    (!isClosed && options[findProteinIndex(options, pressedSku)]) ||
    (!isLastLeftOut && last) ||
    inBox;
  const isChoice = options.length > 1;
  const sameProtein = !!line && (!selected || isSameProtein(selected, proteinOf(line)));
  return {
    options,
    selected,
    selectedIndex: selected ? options.indexOf(selected) : -1,
    select: (index: number) => press(options[index]?.sku ?? undefined),
    isClosed,
    isLoading: isChoice && knowledge === 'unread',
    hasFailed: isChoice && knowledge === 'failed' && !isClosed,
    retry: readAgain,
    /** Dollars a serving, on top of the meal's price. */
    surcharge: surchargeOf(selected, options),
    /** Dollars a serving that a swap costs, where another protein is in the box. */
    swapCost: line && !sameProtein && inBox ? proteinPriceDifference(selected, inBox) : undefined,
    line,
    sameProtein,
  };
}

export type ProteinChoice = ReturnType<typeof useProteinChoice>;
