import { useEffect, useRef, useState } from 'react';

import { useAppStore } from '@/hooks/store';
import { tellOfSubscription } from '@/hooks/plan/useFlexSubscription';
import { useIsMounted } from '@/hooks/useIsMounted';
import { showNotSavedToast, showSavedToast, useSave, type SavePlace } from '@/hooks/useSave';
import { crashReporter } from '@/services/crashReporter';
import { payment, type BillingAddress, type PaymentToken } from '@/services/payment';
import { ERROR_CODES } from '@/state/errorCodes';
import { followSession } from '@/state/login/followSession';
import { clearPaymentError, clearPaymentFetchState } from '@/state/payment/actions';
import { saveCard, type CardSaveOutcome } from '@/state/payment/saveCard';
import { subscribe } from '@/state/upsell/subscribe';
import { selectSubscriptionBody } from '@/state/upsell/subscriptionBody';
import { toError } from '@/utilities/toError';

interface Holder {
  name: string;
  address: BillingAddress;
}

/** A change that could not follow the card has been told already. */
export function tellOfCard(outcome: CardSaveOutcome): void {
  if (!outcome.isSaved) showNotSavedToast();
  else if (outcome.change !== 'failed') showSavedToast();
}

/** For a reactivation also whether the subscription has followed the card. */
type Ending = CardSaveOutcome & { isSubscribed?: boolean };

export interface EnteredCard {
  askForToken: () => Promise<PaymentToken>;
  /** Where it is not the delivery address. */
  ownAddress?: BillingAddress;
}

/** For the typed card and the wallet's: one that is entered while another is saved takes its place. */
export const CARD_SAVES: SavePlace<EnteredCard, Ending> = new WeakMap();

async function tokenFor(holder: Holder): Promise<PaymentToken> {
  const answer = await payment.createCardToken(holder).catch((error: unknown): PaymentToken => ({
    error: { code: 'Failed', message: toError(error).message },
  }));
  if (answer.error) {
    const { message, code } = answer.error;
    crashReporter.recordError(new Error(message || code), 'Saving Card Token');
  }
  return answer;
}

export type CardSave = ReturnType<typeof useCardSave>;

/**
 * From the typed card to the card on file, and for a reactivation on to the subscription. `onDone` is
 * called when all is done and the form is still there. `hasChange`: a change had waited for the card.
 */
export function useCardSave(
  isReactivation: boolean,
  onDone: (ending: { leadsOn: boolean; hasChange: boolean }) => void,
) {
  const store = useAppStore();
  const isMounted = useIsMounted();
  const [failure, setFailure] = useState<{ code?: string; attempt: number }>();
  const attempts = useRef(0);

  useEffect(
    () => () => {
      if (!store.getState().paymentReducer.stripeError) return;
      store.dispatch(clearPaymentFetchState());
      store.dispatch(clearPaymentError());
    },
    [store],
  );

  const attempt = async ({ askForToken, ownAddress }: EnteredCard): Promise<Ending> => {
    const hasSignedOut = followSession(store);
    const { token, error } = await askForToken();
    // The next customer must not get this card.
    if (!token || hasSignedOut()) return { isSaved: false, errorCode: error?.code };
    const outcome = await saveCard(store, { token, isReactivation }, ownAddress);
    if (!outcome.isSaved || !isReactivation) return outcome;
    // No boxes to the old address, and none for somebody who has left the form.
    if (outcome.change === 'failed' || !isMounted()) return { ...outcome, isSubscribed: false };
    const body = selectSubscriptionBody(store.getState(), 'reactivation');
    const subscription = await subscribe(store, { body });
    return { ...outcome, isSubscribed: subscription === 'subscribed' };
  };

  const { save, isSaving } = useSave({
    task: attempt,
    onEnd: (ending, { isHere }) => {
      const isDone = ending.isSaved && ending.isSubscribed !== false;
      const code = ending.isSaved ? ERROR_CODES.GENERIC : ending.errorCode;
      attempts.current += 1;
      setFailure(isDone ? undefined : { code, attempt: attempts.current });
      if (isDone) onDone({ leadsOn: isHere && !!ending.isSubscribed, hasChange: !!ending.change });
    },
    tellWhoLeft: (ending) =>
      ending.isSubscribed === undefined
        ? tellOfCard(ending)
        : tellOfSubscription(ending.isSubscribed),
    place: CARD_SAVES,
  });

  return {
    /** `isOwnAddress`: not the delivery address. */
    save: (holder: Holder, isOwnAddress: boolean) =>
      // The last failure stays meanwhile: without it, a second press would meet the button below.
      save({
        askForToken: () => tokenFor(holder),
        ownAddress: isOwnAddress ? holder.address : undefined,
      }),
    isSaving,
    failure,
  };
}
