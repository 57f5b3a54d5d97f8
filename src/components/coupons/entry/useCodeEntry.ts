import { useContext, useRef, useState } from 'react';

import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { setTypedCode } from '@/state/upsell/actions';

export interface CodeEntry {
  /** Nothing for an empty field. */
  typed?: string;
  type: (text?: string) => void;
  /** What is typed by now, for a handler that has waited. */
  read: () => string | undefined;
}

/** What is typed for a promo code. A purchase keeps it for all its pages; the checkout of a single order is none. */
export function useCodeEntry(): CodeEntry {
  const { dispatch, getState } = useAppStore();
  const purchase = useContext(PurchaseContext);
  const kept = useAppSelector(
    ({ upsellReducer }) => purchase && upsellReducer.choices[purchase].typedCode,
  );
  const [own, setOwn] = useState<string>();
  const latestOwn = useRef(own);
  if (purchase) {
    return {
      typed: kept,
      type: (text) => dispatch(setTypedCode(purchase, text)),
      read: () => getState().upsellReducer.choices[purchase].typedCode,
    };
  }
  return {
    typed: own,
    type(text) {
      latestOwn.current = text;
      setOwn(text);
    },
    read: () => latestOwn.current,
  };
}
