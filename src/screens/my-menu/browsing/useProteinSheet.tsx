import { useState } from 'react';

import { ProteinCustomizationBottomSheet } from '../proteins/ProteinCustomizationBottomSheet';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import type { ProductModel } from '@/state/products/model';

/** The sheet in which a meal's protein is chosen, and the way in which a card asks for it. */
export function useProteinSheet() {
  const [{ product }, setProductInfo] = useState<{ product?: ProductModel | null }>({});
  // When its week is over, the menu beneath goes on to the next one: the meal was not chosen for that.
  const date = useSelectedDeliveryDate();
  const [openedFor, setOpenedFor] = useState(date);
  if (openedFor !== date) {
    setOpenedFor(date);
    setProductInfo({});
  }
  return {
    setProductInfo,
    proteinSheet: product ? (
      <ProteinCustomizationBottomSheet product={product} setProductInfo={setProductInfo} />
    ) : null,
  };
}
