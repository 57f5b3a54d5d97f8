import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import translate from '@/i18n';

interface Options {
  quantity: number;
  min: number;
  max: number;
  onQuantity?: (quantity: number) => void;
  onMessage?: (message: string | null) => void;
  onTyping?: (typed?: number) => void;
  /** The main button of the page was pressed with a number that won't do. */
  onRefused: () => void;
  entry?: Ref<TypedEntry>;
}

/** What is typed in the field, for the page around it. */
export interface TypedEntry {
  /**
   * Takes an allowed number as if the field had been left: on a phone, a press on a button leaves the focus in it.
   * Gives the quantity that counts, or nothing for a number that is refused.
   */
  settle: () => number | undefined;
  /** For a press that chooses another quantity, or the same one again. */
  discard: () => void;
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
export function useTypedQuantity(options: Options) {
  const { quantity, min, max, onQuantity, onMessage, onTyping, onRefused, entry } = options;
  const [typed, setTyped] = useState<string>();
  const timers = useRef<{ check?: Timer; correct?: Timer }>({});
  const text = typed ?? String(quantity);

  const nearest = (number: number) => Math.min(Math.max(number, min), max);
  const isAllowed = text !== '' && nearest(Number(text)) === Number(text);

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
    onTyping?.(next === undefined ? undefined : Number(next));
  }

  const discard = () => replaceBy();
  const discardUnsettled = useEffectEvent(discard);
  // A field that goes takes its timers and its message with it.
  useEffect(() => () => discardUnsettled(), []);

  const giveWay = useEffectEvent(() => {
    if (typed !== undefined && Number(typed) !== quantity) discard();
  });
  // A quantity that was chosen elsewhere is the later choice.
  useEffect(() => giveWay(), [quantity]);

  function type(entered: string) {
    const digits = entered.replace(/\D/g, '');
    replaceBy(digits);
    if (digits) timers.current.check = setTimeout(() => check(Number(digits)), CHECK_AFTER);
  }

  function leave(): number | undefined {
    if (typed === undefined) return quantity;
    stopTimers();
    const allowed = nearest(Number(text));
    if (isAllowed) {
      // Left before its check, as by a press on Save.
      if (allowed !== quantity) onQuantity?.(allowed);
      discard();
      return allowed;
    }
    onMessage?.(rangeMessage(min, max));
    timers.current.correct = setTimeout(() => {
      onQuantity?.(allowed);
      discard();
    }, CORRECT_AFTER);
    return undefined;
  }

  function settle() {
    if (typed === undefined || isAllowed) return leave();
    // It is only corrected once the field has been left, which on a phone this press doesn't do.
    onMessage?.(rangeMessage(min, max));
    onRefused();
    return undefined;
  }

  useImperativeHandle(entry, () => ({ settle, discard }));

  return {
    text,
    type,
    leave,
    discard,
    nearest,
    /** An allowed number that nobody has been told of yet. */
    untaken: isAllowed && Number(text) !== quantity ? Number(text) : undefined,
  };
}
