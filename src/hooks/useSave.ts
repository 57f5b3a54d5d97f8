import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';

import translate from '@/i18n';
import { crashReporter } from '@/services/crashReporter';
import { toast } from '@/services/toast';
import type { StoreAccess } from '@/state/contract';
import { followSession } from '@/state/login/followSession';
import { toError } from '@/utilities/toError';
import { useAppStore } from './store';
import { useIsHere } from './useIsHere';
import { useIsMounted } from './useIsMounted';

/** At the bottom they would cover the button of a form that is still there. */
export const showSavedToast = (text: string = translate('deliveryAddress.alert.title')): void =>
  toast.show({ type: 'success', position: 'top', text });
export const showNotSavedToast = (text: string = translate('failure.notSaved')): void =>
  toast.show({ type: 'error', position: 'top', text });

/** For customers who have left the form. It may show another value by now, so this names the one sent. */
export const about = (subject: string, text: string): string =>
  translate('toast.about', { subject, text });

interface LatestSave<Sent, Outcome> {
  sent: Sent;
  /** Without an outcome when the task threw: the customer has been told then. */
  end: Promise<{ outcome: Outcome } | undefined>;
  isRunning: boolean;
  /** Once it has ended. */
  outcome?: Outcome;
  hasSignedOut: () => boolean;
  /** Of each form that waits for it, whether the person has it before them. */
  forms: (() => boolean)[];
}

/** Where a form that is opened again finds the save that still runs: one for each store. */
export type SavePlace<Sent, Outcome> = WeakMap<StoreAccess, LatestSave<Sent, Outcome>>;

/** The save that was begun last, until its customer signs out. */
export function latestSave<Sent, Outcome>(place: SavePlace<Sent, Outcome>, store: StoreAccess) {
  const latest = place.get(store);
  return latest?.hasSignedOut() ? undefined : latest;
}

const listeners = new Set<() => void>();
const tellOfChange = () => listeners.forEach((listener) => listener());

function listen(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** For a page that uses what is being saved: its form may have been left meanwhile. */
export function useIsSaving<Sent, Outcome>(place: SavePlace<Sent, Outcome>): boolean {
  const store = useAppStore();
  return useSyncExternalStore(listen, () => !!latestSave(place, store)?.isRunning);
}

export interface Ending<Sent> {
  sent: Sent;
  /** False when another page or tab has been opened over the form: nobody is fetched back. */
  isHere: boolean;
  /** False for a form that was opened again, and has found the save. */
  isOwn: boolean;
}

export interface SaveOptions<Sent, Outcome> {
  /**
   * Runs to its end, also when the person leaves meanwhile. One that throws counts as failed: they are told
   * that nothing was saved, and can try again.
   */
  task: (sent: Sent) => Promise<Outcome>;
  /** What a form that is still open does then, whether it has begun the save or found it. */
  onEnd?: (outcome: Outcome, ending: Ending<Sent>) => void;
  /** Tells a customer who has left the form how it ended. */
  tellWhoLeft: (outcome: Outcome, sent: Sent) => void;
  /** A constant beside the form: whoever comes back waits for the same save, and begins no second one. */
  place?: SavePlace<Sent, Outcome>;
}

interface Save<Sent, Outcome> {
  /** A second press does nothing. */
  save: (sent: Sent) => void;
  isSaving: boolean;
  /** How the last one ended, until the next has: to be drawn. What is done about it stands in `onEnd`. */
  outcome?: Outcome;
  /** What was on its way already when the form was opened again: its fields begin with it. */
  sentBefore?: Sent;
}

/** What a form does when it is submitted. A customer who has signed out by then is told nothing. */
export function useSave<Sent, Outcome>({
  task,
  onEnd,
  tellWhoLeft,
  place,
}: SaveOptions<Sent, Outcome>): Save<Sent, Outcome> {
  const store = useAppStore();
  const isMounted = useIsMounted();
  const [ownPlace] = useState<SavePlace<Sent, Outcome>>(() => new WeakMap());
  const saves = place ?? ownPlace;
  const findRunning = () => {
    const latest = latestSave(saves, store);
    return latest?.isRunning ? latest : undefined;
  };
  const [before] = useState(findRunning);
  const [running, setRunning] = useState(before);
  const [ended, setEnded] = useState<{ outcome: Outcome }>();
  const isHere = useIsHere();

  const awaited = useRef<LatestSave<Sent, Outcome>>(undefined);
  const waitFor = async (current: LatestSave<Sent, Outcome>) => {
    awaited.current = current;
    current.forms.push(isHere);
    setRunning(current);
    const ending = await current.end;
    setRunning((latest) => (latest === current ? undefined : latest));
    if (current.hasSignedOut()) return;
    setEnded(ending);
    if (!ending || !isMounted()) return;
    onEnd?.(ending.outcome, { sent: current.sent, isHere: isHere(), isOwn: current !== before });
  };
  const waitForEarlier = useEffectEvent(() => before && void waitFor(before));
  useEffect(() => waitForEarlier(), []);

  const begin = async (sent: Sent): Promise<void> => {
    const earlier = findRunning();
    // Two presses can come before the next drawing, so a busy button alone keeps no second one away.
    if (earlier && earlier === awaited.current) return;
    if (earlier) {
      // That of another page, which was opened beside this one: this value is the newer.
      setRunning(earlier);
      await earlier.end;
      setRunning(undefined);
      if (!earlier.hasSignedOut()) await begin(sent);
      return;
    }
    const forms: (() => boolean)[] = [];
    const hasSignedOut = followSession(store);
    const attempt = async () => ({ outcome: await task(sent) });
    const breakOff = (error: unknown) => {
      crashReporter.recordError(toError(error), 'Saving a form');
      if (!hasSignedOut()) showNotSavedToast();
      return undefined;
    };
    const end = attempt()
      .catch(breakOff)
      .then((ending) => {
        begun.isRunning = false;
        begun.outcome = ending?.outcome;
        tellOfChange();
        if (ending && !hasSignedOut() && !forms.some((isThere) => isThere())) {
          tellWhoLeft(ending.outcome, sent);
        }
        return ending;
      });
    const begun: LatestSave<Sent, Outcome> = { sent, forms, hasSignedOut, end, isRunning: true };
    saves.set(store, begun);
    tellOfChange();
    await waitFor(begun);
  };

  return {
    save: (sent) => void begin(sent),
    isSaving: !!running,
    outcome: ended?.outcome,
    sentBefore: before?.sent,
  };
}
