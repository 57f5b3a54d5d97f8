/*
 * Joins the text of a share field to a request that may outlive the page. `useSave` runs `give`
 * and keeps track of it in `place`; `onEnd` handles the answer for a mounted page, and
 * `tellWhoLeft` turns it into a toast for a customer who has gone.
 */
import { useState } from 'react';

import type { GivingOutcome } from '@/hooks/promotions';
import { useAppStore } from '@/hooks/store';
import { about, showNotSavedToast, showSavedToast, useSave, type SavePlace } from '@/hooks/useSave';
import translate from '@/i18n';
import { sendAppReview } from '@/state/user/appReview';

export type GivingPlace = SavePlace<string, GivingOutcome | undefined>;

/**
 * Names the address, because the toast may appear on quite another page. Without an outcome there
 * is nothing to tell.
 */
function tellWhoLeft(outcome: GivingOutcome | undefined, email: string): void {
  if (!outcome) return;
  if (outcome.isSent) showSavedToast(about(email, translate('shareField.freeBoxes.congrats')));
  else showNotSavedToast(about(email, outcome.refusal));
}

/** What a `ShareField` needs to send something to a friend, and for the next one after that. */
export function useGiving(
  give: (email: string) => Promise<GivingOutcome | undefined>,
  place: GivingPlace,
  onSent?: () => void,
) {
  const { dispatch } = useAppStore();
  // Undefined until the customer types. An empty string counts as typed, so after a success it
  // hides `sentBefore` and the field stays empty.
  const [typed, setTyped] = useState<string>();
  const { save, isSaving, sentBefore } = useSave({
    task: give,
    // A refusal returns early and leaves the address in the field to be corrected.
    onEnd: (outcome) => {
      if (!outcome?.isSent) return;
      setTyped('');
      void sendAppReview(dispatch);
      onSent?.();
    },
    tellWhoLeft,
    place,
  });
  return {
    inputValue: typed ?? sentBefore ?? '',
    onInputChange: setTyped,
    isSending: isSaving,
    onInputButtonPress: save,
  };
}
