import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { useOnceDrawn } from '@/components/kit/useOnceDrawn';
import { withLatinDigits } from '@/formatting/digits';
import translate from '@/i18n';

interface Options {
  quantity: number;
  min: number;
  max: number;
  onQuantity?: (quantity: number) => void;
  onMessage?: (message: string | null) => void;
  /** The main button of the page was pressed with a number that won't do. */
  onRefused: () => void;
  entry?: Ref<TypedEntry>;
}

/** For the page around the field: a typed number that isn't allowed is known to the field alone. */
export interface TypedEntry {
  /** Whether the main button has to wait for another number. The page then says so, and shows the field. */
  isRefused: () => boolean;
  /** For a press that chooses a quantity, which may be the same one again. */
  discard: () => void;
}

/** Time to type the next digit, and to read why the number won't do. */
const CHECK_AFTER = 500;
const CORRECT_AFTER = 1_000;

/**
 * The text of a quantity field. An allowed number counts as soon as it is typed. Another one is corrected once the
 * field has been left, and not by the same press: nobody should save a number that they have not seen.
 */
export function useTypedQuantity(options: Options) {
  const { quantity, min, max, onQuantity, onMessage, onRefused, entry } = options;
  /** What was typed, while it is no allowed number. */
  const [refused, setRefused] = useState<string>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const nearest = (number: number) => Math.min(Math.max(number, min), max);
  const explain = () =>
    onMessage?.(
      Number.isFinite(max)
        ? translate('cartChange.outOfRange', { min, max })
        : translate('cartChange.tooFew', { min }),
    );

  function show(next?: string) {
    clearTimeout(timer.current);
    setRefused(next);
    onMessage?.(null);
  }

  const discard = () => show();
  const discardUnsettled = useEffectEvent(discard);
  // A quantity that was chosen elsewhere is the later choice, and a field that goes takes its message with it.
  useEffect(() => () => discardUnsettled(), [quantity]);

  function type(entered: string) {
    const digits = withLatinDigits(entered).replace(/\D/g, '');
    const number = Number(digits);
    if (digits && nearest(number) === number) {
      discard();
      onQuantity?.(number);
    } else {
      show(digits);
      if (digits) timer.current = setTimeout(explain, CHECK_AFTER);
    }
  }

  const leave = useOnceDrawn(() => {
    if (refused === undefined) return;
    clearTimeout(timer.current);
    explain();
    timer.current = setTimeout(() => {
      discard();
      onQuantity?.(nearest(Number(refused)));
    }, CORRECT_AFTER);
  });

  function isRefused() {
    if (refused === undefined) return false;
    // It is only corrected once the field has been left, which on a phone this press doesn't do.
    explain();
    onRefused();
    return true;
  }

  useImperativeHandle(entry, () => ({ isRefused, discard }));

  return { text: refused ?? String(quantity), type, leave, discard };
}
