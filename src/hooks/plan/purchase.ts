import { createContext, useContext } from 'react';

import { useAppSelector } from '@/hooks/store';
import type { Purchase } from '@/state/upsell/choices';
import { selectFirstDate, type FirstDate } from '@/state/upsell/firstDate';
import { selectSelectedPlan } from '@/state/upsell/selectedPlan';
import type { SelectedPlan } from '@/state/upsell/types';

/** Tells the components that the sign-up and the reactivation share on which of the two they are. */
export const PurchaseContext = createContext<Purchase | undefined>(undefined);

export function usePurchase(): Purchase {
  const purchase = useContext(PurchaseContext);
  if (!purchase) throw new Error('No PurchaseContext around a part of a purchase');
  return purchase;
}

/** The plan on this page. */
export function useSelectedPlan(): SelectedPlan {
  const purchase = usePurchase();
  return useAppSelector((state) => selectSelectedPlan(state, purchase));
}

/** The first delivery on this page: to the customer's address, unless a form holds another. */
export function useFirstDate(postalCode?: string, pressed?: string): FirstDate {
  const purchase = usePurchase();
  return useAppSelector((state) => selectFirstDate(state, purchase, postalCode, pressed));
}
