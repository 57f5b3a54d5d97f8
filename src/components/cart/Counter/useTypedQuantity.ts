import { useEffect, useRef, useState } from 'react';

import translate from '@/i18n';

interface Options {
  quantity: number;
  min: number;
  max: number;
  onQuantity?: (quantity: number) => void;
  onMessage?: (message: string | null) => void;
}

/** Time to type the next digit, and to read why the number won't do. */
const CHECK_AFTER = 500;
const CORRECT_AFTER = 1_000;

type Timer = ReturnType<typeof setTimeout>;

const rangeMessage = (min: number, max: number): string =>
  Number.isFinite(max)
    ? translate('cartChange.outOfRange', { min, max })
    : translate('cartChange.tooFew', { min });

/**
 * The text of a quantity field. While nobody types it is the quantity. One outside the bounds is corrected once
 * the field has been left, and not by the same press: nobody should save a number that they have not seen.
 */
export function useTypedQuantity({ quantity, min, max, onQuantity, onMessage }: Options) {
  const [typed, setTyped] = useState<string>();
  const timers = useRef<{ check?: Timer; correct?: Timer }>({});
  const text = typed ?? String(quantity);

  useEffect(() => {
    const pending = timers.current;
    return () => {
      clearTimeout(pending.check);
      clearTimeout(pending.correct);
    };
  }, []);

  const nearest = (number: number) => Math.min(Math.max(number, min), max);

  function check(number: number) {
    if (nearest(number) === number) onQuantity?.(number);
    else onMessage?.(rangeMessage(min, max));
  }

  function stopTimers() {
    clearTimeout(timers.current.check);
    clearTimeout(timers.current.correct);
  }

  /** Replaces the text, and cancels the check or correction that was to come of it. */
  function replaceBy(next?: string) {
    stopTimers();
    setTyped(next);
    onMessage?.(null);
  }

  function type(entered: string) {
    const digits = entered.replace(/\D/g, '');
    replaceBy(digits);
    if (digits) timers.current.check = setTimeout(() => check(Number(digits)), CHECK_AFTER);
  }

  function leave() {
    if (typed === undefined) return;
    stopTimers();
    const allowed = nearest(Number(text));
    if (text !== '' && allowed === Number(text)) {
      // Left before its check, as by a press on Save.
      if (allowed !== quantity) onQuantity?.(allowed);
      return setTyped(undefined);
    }
    onMessage?.(rangeMessage(min, max));
    timers.current.correct = setTimeout(() => {
      onQuantity?.(allowed);
      replaceBy();
    }, CORRECT_AFTER);
  }

  return { text, type, leave, discard: () => replaceBy() };
}
