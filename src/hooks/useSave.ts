import { NavigationContext } from '@react-navigation/native';
import { useContext, useState } from 'react';

import translate from '@/i18n';
import { toast } from '@/services/toast';
import { followSession } from '@/state/login/followSession';
import { useAppStore } from './store';
import { useOneAtATime } from './timing/useOneAtATime';
import { useIsShown } from './useIsShown';

/** At the bottom they would cover the button of a form that is still there. */
export const tellSaved = (text: string = translate('deliveryAddress.alert.title')): void =>
  toast.show({ type: 'success', position: 'top', text });
export const tellNotSaved = (text: string = translate('failure.notSaved')): void =>
  toast.show({ type: 'error', position: 'top', text });

interface Save<Args extends readonly unknown[], Outcome> {
  /** Gives nothing for a second press, to a form that has gone, and after a sign-out. */
  save: (...args: Args) => Promise<Outcome | undefined>;
  isSaving: boolean;
  /** How the last one ended, until the next has. */
  outcome?: Outcome;
  /** False for who has closed the form, or opened another page or tab over it. */
  isHere: () => boolean;
}

/**
 * What a form does when it is submitted. It runs to its end, also when the person leaves meanwhile:
 * then `tellWhoLeft` says how it ended. Who has signed out is told nothing.
 */
export function useSave<Args extends readonly unknown[], Outcome>(
  task: (...args: Args) => Promise<Outcome>,
  tellWhoLeft: (outcome: Outcome) => void,
): Save<Args, Outcome> {
  const store = useAppStore();
  const navigation = useContext(NavigationContext);
  const isShown = useIsShown();
  const [isSaving, setSaving] = useState(false);
  const [ending, setEnding] = useState<{ outcome: Outcome }>();
  // A question that the form itself has opened over it is no other page.
  const isHere = () => isShown() && navigation?.getParent()?.isFocused() !== false;

  const save = useOneAtATime(async (...args: Args) => {
    const hasSignedOut = followSession(store);
    setSaving(true);
    const outcome = await task(...args);
    setSaving(false);
    if (hasSignedOut()) return undefined;
    setEnding({ outcome });
    if (!isHere()) tellWhoLeft(outcome);
    return isShown() ? outcome : undefined;
  });

  return { save, isSaving, outcome: ending?.outcome, isHere };
}
