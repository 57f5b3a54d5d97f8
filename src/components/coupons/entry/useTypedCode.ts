import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, type RefObject } from 'react';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';

/** Has the code checked that is typed in a form, and gives it. Nothing for none, or for the one in force. */
type CheckTyped = () => string | undefined;

/** The open forms, each with the page that it stands on. */
const forms = new Map<CheckTyped, string | undefined>();

/** By page, the last code that was checked because a button was pressed. */
const checkedFor = new Map<string | undefined, string>();

const usePageKey = () => useContext(NavigationRouteContext)?.key;

/** For the form: the buttons of its page find what is typed in it. */
export function useOpenForm(checkTyped: CheckTyped): void {
  const page = usePageKey();
  useEffect(() => {
    forms.set(checkTyped, page);
    return () => void forms.delete(checkTyped);
  });
}

/**
 * For a button that buys, or that leads on with the price beside it. It calls the function first, and does
 * nothing else if that is true: a typed code is being checked then, and the customer has to see the new price
 * or the refusal before the next press.
 */
export function useTypedCode(): () => boolean {
  const page = usePageKey();
  return () => {
    // Of two open forms, the one that was typed in last.
    for (const [checkTyped, its] of [...forms].reverse()) {
      const code = its === page && checkTyped();
      if (!code) continue;
      checkedFor.set(page, code);
      return true;
    }
    return false;
  };
}

/** For the price: it comes into sight when it has changed by such a press. `code` is the one it is for. */
export function useNewPrice(price: RefObject<PagePart | null>, code?: string): void {
  const page = usePageKey();
  const reveal = useContext(RevealContext);
  const show = useEffectEvent(() => price.current && reveal(price.current));
  // A code that was applied in an earlier step is not news here.
  useEffect(() => void checkedFor.delete(page), [page]);
  useEffect(() => {
    if (!code || checkedFor.get(page) !== code.toUpperCase()) return;
    checkedFor.delete(page);
    show();
  }, [page, code]);
}
