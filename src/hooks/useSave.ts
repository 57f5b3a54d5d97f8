import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef, useState } from 'react';

import translate from '@/i18n';
import { toast } from '@/services/toast';
import type { StoreAccess } from '@/state/contract';
import { followSession } from '@/state/login/followSession';
import { useAppStore } from './store';
import { useIsMounted } from './useIsMounted';

/** At the bottom they would cover the button of a form that is still there. */
export const showSavedToast = (text: string = translate('deliveryAddress.alert.title')): void =>
  toast.show({ type: 'success', position: 'top', text });
export const showNotSavedToast = (text: string = translate('failure.notSaved')): void =>
  toast.show({ type: 'error', position: 'top', text });

/** For who has left a form: another value may stand there by now, so the one that was sent is named. */
export const about = (subject: string, text: string): string =>
  translate('toast.about', { subject, text });

interface LatestSave<Args, Outcome> {
  sent: Args;
  end: Promise<Outcome>;
  isRunning: boolean;
  /** Once it has ended. */
  outcome?: Outcome;
  hasSignedOut: () => boolean;
  /** Of each form that waits for it, whether the person has it before them. */
  forms: (() => boolean)[];
}

/** Where a form that is opened again finds the save that still runs: one for each store. */
export type SavePlace<Args, Outcome> = WeakMap<StoreAccess, LatestSave<Args, Outcome>>;

/** The save that was begun last, until its customer signs out. */
export function latestSave<Args, Outcome>(place: SavePlace<Args, Outcome>, store: StoreAccess) {
  const latest = place.get(store);
  return latest?.hasSignedOut() ? undefined : latest;
}

interface Save<Args extends readonly unknown[], Outcome> {
  /** Gives nothing for a second press, to a form that has gone, and after a sign-out. */
  save: (...args: Args) => Promise<Outcome | undefined>;
  isSaving: boolean;
  /** How the last one ended, until the next has. */
  outcome?: Outcome;
  /** What was on its way already when the form was opened again: its fields begin with it. */
  sentBefore?: Args;
  /** False for who has closed the form, or opened another page or tab over it. */
  isHere: () => boolean;
}

/**
 * What a form does when it is submitted. It runs to its end, also when the person leaves meanwhile:
 * then `tellWhoLeft` says how it ended. Who has signed out is told nothing. With a `place`, a constant
 * beside the form, whoever comes back waits for the same save and can't begin a second one. `onEnd` is
 * what an open form does then, whether it has begun the save or found it.
 */
export function useSave<Args extends readonly unknown[], Outcome>(
  task: (...args: Args) => Promise<Outcome>,
  tellWhoLeft: (outcome: Outcome, ...sent: Args) => void,
  place?: SavePlace<Args, Outcome>,
  onEnd?: (outcome: Outcome, isHere: boolean, ...sent: Args) => void,
): Save<Args, Outcome> {
  const store = useAppStore();
  const navigation = useContext(NavigationContext);
  const isMounted = useIsMounted();
  const [ownPlace] = useState<SavePlace<Args, Outcome>>(() => new WeakMap());
  const saves = place ?? ownPlace;
  const findRunning = () => {
    const latest = latestSave(saves, store);
    return latest?.isRunning ? latest : undefined;
  };
  const [before] = useState(findRunning);
  const [running, setRunning] = useState(before);
  const [ending, setEnding] = useState<{ outcome: Outcome }>();
  // A question that the form itself has opened over it is no other page.
  const isHere = () => isMounted() && navigation?.getParent()?.isFocused() !== false;

  const awaited = useRef<LatestSave<Args, Outcome>>(undefined);
  const waitFor = async (current: LatestSave<Args, Outcome>) => {
    awaited.current = current;
    current.forms.push(isHere);
    setRunning(current);
    const outcome = await current.end;
    setRunning((latest) => (latest === current ? undefined : latest));
    if (current.hasSignedOut()) return undefined;
    setEnding({ outcome });
    if (!isMounted()) return undefined;
    onEnd?.(outcome, isHere(), ...current.sent);
    return outcome;
  };
  const waitForEarlier = useEffectEvent(() => before && void waitFor(before));
  useEffect(() => waitForEarlier(), []);

  const save = async (...sent: Args): Promise<Outcome | undefined> => {
    const earlier = findRunning();
    // Two presses can come before the next drawing, so a busy button alone keeps no second one away.
    if (earlier && earlier === awaited.current) return undefined;
    if (earlier) {
      // That of another page, which was opened beside this one: this value is the newer.
      setRunning(earlier);
      await earlier.end;
      setRunning(undefined);
      return earlier.hasSignedOut() ? undefined : save(...sent);
    }
    const forms: (() => boolean)[] = [];
    const hasSignedOut = followSession(store);
    const run = async () => {
      const outcome = await task(...sent);
      begun.outcome = outcome;
      if (!hasSignedOut() && !forms.some((isThere) => isThere())) tellWhoLeft(outcome, ...sent);
      return outcome;
    };
    const end = run().finally(() => {
      begun.isRunning = false;
    });
    const begun: LatestSave<Args, Outcome> = { sent, forms, hasSignedOut, end, isRunning: true };
    saves.set(store, begun);
    return waitFor(begun);
  };

  return {
    save,
    isSaving: !!running,
    outcome: ending?.outcome,
    sentBefore: before?.sent,
    isHere,
  };
}
