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

/** These toasts stand at the top, because at the bottom they would cover the form's button. */
export const showSavedToast = (text: string = translate('deliveryAddress.alert.title')): void =>
  toast.show({ type: 'success', position: 'top', text });
export const showNotSavedToast = (text: string = translate('failure.notSaved')): void =>
  toast.show({ type: 'error', position: 'top', text });

/** Names the value that was sent, for customers who have left the form. */
export const about = (subject: string, text: string): string =>
  translate('toast.about', { subject, text });

interface LatestSave<Sent, Outcome> {
  sent: Sent;
  /** Gives undefined when the task threw. The customer has been told by then. */
  end: Promise<{ outcome: Outcome } | undefined>;
  isRunning: boolean;
  /** Set once the save has ended. */
  outcome?: Outcome;
  hasSignedOut: () => boolean;
  /** For each form that waits for this save: whether the person still has it before them. */
  forms: (() => boolean)[];
}

/** Holds the latest save of each store. A form that is opened again finds the one that still runs. */
export type SavePlace<Sent, Outcome> = WeakMap<StoreAccess, LatestSave<Sent, Outcome>>;

/** The latest save, unless its customer has signed out since. */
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

/** Whether a save still runs. A page that uses the saved value can ask, even after the form was left. */
export function useIsSaving<Sent, Outcome>(place: SavePlace<Sent, Outcome>): boolean {
  const store = useAppStore();
  return useSyncExternalStore(listen, () => !!latestSave(place, store)?.isRunning);
}

export interface Ending<Sent> {
  sent: Sent;
  /** False when another page or tab lies over the form. The form must not navigate then. */
  isHere: boolean;
  /** False when the save was running already as this form was opened. */
  isOwn: boolean;
}

export interface SaveOptions<Sent, Outcome> {
  /**
   * Runs to its end, even if the person leaves the form. If it throws, they are told that nothing was saved,
   * and can try again.
   */
  task: (sent: Sent) => Promise<Outcome>;
  /** Called in a form that is still open when the save ends, whether it began the save or found it running. */
  onEnd?: (outcome: Outcome, ending: Ending<Sent>) => void;
  /** Tells a customer who has left the form how it ended. */
  tellWhoLeft: (outcome: Outcome, sent: Sent) => void;
  /** A constant beside the form. With it, a form that is opened again waits for the save that still runs. */
  place?: SavePlace<Sent, Outcome>;
}

interface Save<Sent, Outcome> {
  /** A second press does nothing. */
  save: (sent: Sent) => void;
  isSaving: boolean;
  /** How the latest finished save ended. It is there to be drawn: whatever should follow goes into `onEnd`. */
  outcome?: Outcome;
  /** The value that was being saved already as the form was opened. Its fields begin with it. */
  sentBefore?: Sent;
}

/** Runs the save of a form. A customer who signs out before it ends is told nothing. */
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
    // A second press can come before the button is drawn as busy.
    if (earlier && earlier === awaited.current) return;
    if (earlier) {
      // Another page has begun that save. The value from here is newer, so it is sent afterwards.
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
