import { nameOfRead } from '@/state/ask';
import type { FetchAction, FetchRequest, LookUp, StoreAccess } from '@/state/contract';
import { LONGEST_LAG } from '@/state/lags';
import { isRecord } from '@/utilities/records';

/** In milliseconds. */
const PAUSE = 1_000;

/** A change that the service has answered. For some seconds, its answers to reads may lack it. */
export interface Made {
  lookUp: LookUp;
  /** What the look-up would have read before the change. */
  before: unknown;
  answer: unknown;
}

/** One address tells of several weeks, and its answer leads to the box of the week that it was asked for. */
function nameOf(read: FetchAction): string {
  const { nextActionParams } = read.fetch;
  const week = isRecord(nextActionParams) ? nextActionParams.deliveryDate : '';
  return `${read.type} ${nameOfRead(read)} ${week}`;
}

/**
 * For answers that lack a change which the service has made. Such a read is sent again after a second, once for all
 * that want the same. Other answers may have lacked the change too, so `readTheRest` is called when none does any more.
 */
export function createLateReads({ dispatch }: StoreAccess, readTheRest: () => void) {
  /** A later change of the same dish or week takes the place of an earlier one. */
  const made = new Map<string, Made & { madeAt: number }>();
  const waiting = new Map<string, { read: FetchAction; ends: FetchRequest['onEnd'][] }>();
  let rest: ReturnType<typeof setTimeout> | undefined;
  let restIsDue = 0;

  /** If it is due later already, it stays so. */
  function readRestIn(pause: number) {
    const due = Date.now() + pause;
    if (due < restIsDue) return;
    restIsDue = due;
    clearTimeout(rest);
    rest = setTimeout(() => {
      // The phone's clock may be put back.
      restIsDue = 0;
      readTheRest();
    }, pause);
  }

  function sendAgain(name: string) {
    const late = waiting.get(name);
    if (!late) return;
    waiting.delete(name);
    const { read, ends } = late;
    const onEnd: FetchRequest['onEnd'] = (action) => ends.forEach((end) => end?.(action));
    dispatch({ ...read, fetch: { ...read.fetch, onEnd } });
  }

  return {
    note(change: Made): void {
      const { url, about = '' } = change.lookUp;
      made.set(`${url} ${about}`, { ...change, madeAt: Date.now() });
    },

    /** Whether this answer lacks a change that the service had made when it was asked. */
    isBehind: ({ url }: FetchRequest, reply: unknown, askedAt: number): boolean =>
      [...made.values()].some(
        ({ lookUp, before, answer, madeAt }) =>
          madeAt <= askedAt &&
          askedAt - madeAt <= LONGEST_LAG &&
          (lookUp.url === url
            ? !lookUp.replyFrom(reply, before, answer)
            : !!lookUp.isLackedBy?.(reply)),
      ),

    repeat(read: FetchAction): void {
      const name = nameOf(read);
      const { ends = [] } = waiting.get(name) ?? {};
      if (!waiting.has(name)) setTimeout(() => sendAgain(name), PAUSE);
      waiting.set(name, { read, ends: [...ends, read.fetch.onEnd] });
      readRestIn(2 * PAUSE);
    },

    /** After a change that may alter anything: by then, every answer has it. */
    followUp: (): void => readRestIn(LONGEST_LAG),

    forget(): void {
      clearTimeout(rest);
      const left = [...waiting.values()];
      waiting.clear();
      for (const { ends } of left) ends.forEach((end) => end?.());
    },
  };
}

export type LateReads = ReturnType<typeof createLateReads>;
