import { createContext, useContext } from 'react';

import { useAppSelector } from '@/hooks/store';
import type { Purchase } from '@/state/upsell/choices';
import { selectFirstDate, type FirstDate } from '@/state/upsell/firstDate';
import { selectSelectedPlan } from '@/state/upsell/selection';
import type { SelectedPlan } from '@/state/upsell/types';

/** Tells the parts that several purchases draw with whose page they stand on. */
export const PurchaseContext = createContext<Purchase>('reactivation');

export const usePurchase = (): Purchase => useContext(PurchaseContext);

/** The plan that stands on this page. */
export function useSelectedPlan(): SelectedPlan {
  const purchase = usePurchase();
  return useAppSelector((state) => selectSelectedPlan(state, purchase));
}

/** The first delivery that stands on this page: at the customer's address, unless a form holds another. */
export function useFirstDate(postalCode?: string, pressed?: string): FirstDate {
  const purchase = usePurchase();
  return useAppSelector((state) => selectFirstDate(state, purchase, postalCode, pressed));
}
