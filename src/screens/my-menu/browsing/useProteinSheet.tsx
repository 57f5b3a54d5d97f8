import { useState } from 'react';

import { ProteinCustomizationBottomSheet } from '@/components/proteins/ProteinCustomizationBottomSheet';
import type { ProductModel } from '@/state/products/model';

/** The sheet in which a meal's protein is chosen, and the way in which a card asks for it. */
export function useProteinSheet() {
  const [{ product }, setProductInfo] = useState<{ product?: ProductModel | null }>({});
  return {
    setProductInfo,
    proteinSheet: product ? (
      <ProteinCustomizationBottomSheet product={product} setProductInfo={setProductInfo} />
    ) : null,
  };
}
