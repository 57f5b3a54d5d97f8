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
const CLAMP_AFTER = 1_000;

type Timer = ReturnType<typeof setTimeout>;

const rangeMessage = (min: number, max: number): string =>
  Number.isFinite(max)
    ? translate('cartChange.outOfRange', { min, max })
    : translate('cartChange.tooFew', { min });

/** The text of a quantity field, held to its bounds. While nobody types it is the quantity. */
export function useTypedQuantity({ quantity, min, max, onQuantity, onMessage }: Options) {
  const [typed, setTyped] = useState<string>();
  const timers = useRef<{ check?: Timer; clamp?: Timer }>({});
  const text = typed ?? String(quantity);

  useEffect(() => {
    const pending = timers.current;
    return () => {
      clearTimeout(pending.check);
      clearTimeout(pending.clamp);
    };
  }, []);

  function check(number: number) {
    const allowed = Math.min(Math.max(number, min), max);
    if (allowed === number) return onQuantity?.(number);
    onMessage?.(rangeMessage(min, max));
    timers.current.clamp = setTimeout(() => {
      setTyped((current) => (current === undefined ? undefined : String(allowed)));
      onQuantity?.(allowed);
      onMessage?.(null);
    }, CLAMP_AFTER);
  }

  /** What is entered next replaces it, and with it whatever was to become of it. */
  function replaceBy(next?: string) {
    clearTimeout(timers.current.check);
    clearTimeout(timers.current.clamp);
    setTyped(next);
    onMessage?.(null);
  }

  function type(entered: string) {
    const digits = entered.replace(/\D/g, '');
    replaceBy(digits);
    if (digits) timers.current.check = setTimeout(() => check(Number(digits)), CHECK_AFTER);
  }

  function leave() {
    if (text === '' || Number(text) < min) onQuantity?.(min);
    // Left before its check, as by a press on Save.
    else if (Number(text) <= max && Number(text) !== quantity) onQuantity?.(Number(text));
    clearTimeout(timers.current.check);
    setTyped(undefined);
  }

  return { text, type, leave, discard: () => replaceBy() };
}
