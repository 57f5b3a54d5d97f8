import type { ComponentType } from 'react';
import { PurchaseContext } from '@/hooks/plan/purchase';

/** The part as it stands on the pages of the reactivation. */
export const inReactivation = (Part: ComponentType) => () => (
  <PurchaseContext value="reactivation">
    <Part />
  </PurchaseContext>
);
