import { useState } from 'react';

import { ProteinCustomizationBottomSheet } from '../proteins/ProteinCustomizationBottomSheet';
import { useSelectedDeliveryDate, useWeekState } from '@/hooks/delivery';
import { isOver } from '@/state/delivery/weekState';
import type { ProductModel } from '@/state/products/model';

/** The sheet in which a meal's protein is chosen, and the way in which a card asks for it. */
export function useProteinSheet() {
  const [{ product }, setProductInfo] = useState<{ product?: ProductModel | null }>({});
  // When its week is over, or another one is selected, the meal can't be had any more or was not chosen for it.
  const date = useSelectedDeliveryDate();
  const week = isOver(useWeekState(date)) ? '' : date;
  const [openedFor, setOpenedFor] = useState(week);
  if (openedFor !== week) {
    setOpenedFor(week);
    setProductInfo({});
  }
  return {
    setProductInfo,
    proteinSheet: product ? (
      <ProteinCustomizationBottomSheet product={product} setProductInfo={setProductInfo} />
    ) : null,
  };
}
