import { useState } from 'react';
import { useCartItem } from '@/hooks/cart';
import { useAppSelector } from '@/hooks/store';
import { isSameProtein, proteinOf } from '@/state/cart/quantities';
import type { CartQuantityItem } from '@/state/cart/types';
import type { ProteinOption } from '@/state/products/model';
import { surchargeOf } from '@/state/products/proteinPrices';
import { selectProteinOptions } from '@/state/variants/selectors';

/**
 * Which protein a meal kit is looked at with. Until the customer chooses it is the one in the box,
 * else the usual one. Their choice then stays, whatever the cart is read as meanwhile.
 */
export function useProteinChoice(
  sku: string,
  proteins: readonly ProteinOption[] | undefined,
  deliveryDate: string,
) {
  const options = useAppSelector((state) => selectProteinOptions(state, proteins));
  const line = useCartItem(sku, deliveryDate);
  const [chosenSku, setChosenSku] = useState<string | null>();

  const chosenIndex = chosenSku ? findProteinIndex(options, chosenSku) : undefined;
  const selectedIndex = chosenIndex ?? initialIndex(options, line);
  const selected = options[selectedIndex];
  return {
    options,
    selected,
    selectedIndex,
    select: (index: number) => setChosenSku(options[index]?.sku),
    /** Dollars a serving, on top of the meal's price. */
    surcharge: surchargeOf(selected, options),
    line,
    sameProtein: !!line && !!selected && isSameProtein(selected, proteinOf(line)),
  };
}

export type ProteinChoice = ReturnType<typeof useProteinChoice>;

function initialIndex(options: readonly ProteinOption[], line: CartQuantityItem | undefined) {
  const inBox = proteinOf(line)?.sku;
  if (inBox) return findProteinIndex(options, inBox);
  const withoutProtein = line ? options.findLastIndex((option) => isSameProtein(option, null)) : -1;
  const usual = options.findLastIndex(({ isPrimary }) => isPrimary);
  return withoutProtein >= 0 ? withoutProtein : Math.max(usual, 0);
}

const findProteinIndex = (options: readonly ProteinOption[], sku: string): number =>
  Math.max(
    options.findLastIndex((option) => option.sku === sku),
    0,
  );
