import { useContext, useRef, useState } from 'react';

import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppSelector, useAppStore } from '@/hooks/store';
import type { RootState } from '@/state/contract';
import { setTypedCode } from '@/state/upsell/actions';

export interface CodeEntry {
  typed?: string;
  type: (text?: string) => void;
  /** What is typed by now, for a handler that has waited. */
  read: () => string | undefined;
}

/** What is typed for a promo code. A purchase keeps it for all its pages; the checkout of an order is none. */
export function useCodeEntry(): CodeEntry {
  const { dispatch, getState } = useAppStore();
  const purchase = useContext(PurchaseContext);
  const [own, setOwn] = useState<string>();
  const latestOwn = useRef(own);
  const select = ({ upsellReducer }: RootState) =>
    purchase && upsellReducer.choices[purchase].typedCode;
  const kept = useAppSelector(select);
  return {
    typed: purchase ? kept : own,
    type(text) {
      if (purchase) dispatch(setTypedCode(purchase, text));
      latestOwn.current = text;
      setOwn(text);
    },
    read: () => (purchase ? select(getState()) : latestOwn.current),
  };
}
