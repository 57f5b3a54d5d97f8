import { useEffect, useRef, useState } from 'react';

import { useAppStore } from '@/hooks/store';
import { tellOfSubscription } from '@/hooks/plan/useFlexSubscription';
import { useIsMounted } from '@/hooks/useIsMounted';
import { showNotSavedToast, showSavedToast, useSave } from '@/hooks/useSave';
import { crashReporter } from '@/services/crashReporter';
import { payment, type BillingAddress, type PaymentToken } from '@/services/payment';
import { ERROR_CODES } from '@/state/errorCodes';
import { followSession } from '@/state/login/followSession';
import {
  clearPaymentError,
  clearPaymentFetchState,
  type SavePurpose,
} from '@/state/payment/actions';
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
  else if (!outcome.isChangeLeft) showSavedToast();
}

/** For a reactivation also whether the subscription has followed the card. */
type Ending = CardSaveOutcome & { isSubscribed?: boolean };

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

/** From the typed card to the card on file, and for a reactivation on to the subscription. */
export function useCardSave(purpose: SavePurpose) {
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

  const attempt = async (holder: Holder, isOwnAddress: boolean): Promise<Ending> => {
    const hasSignedOut = followSession(store);
    const { token, error } = await tokenFor(holder);
    // The next customer must not get this card.
    if (!token || hasSignedOut()) return { isSaved: false, errorCode: error?.code };
    const billingAddress = isOwnAddress ? holder.address : undefined;
    const outcome = await saveCard(store, { token, ...purpose }, billingAddress);
    if (!outcome.isSaved || !purpose.isReactivation) return outcome;
    // No boxes to the old address, and none for somebody who has left the form.
    if (outcome.isChangeLeft || !isMounted()) return { ...outcome, isSubscribed: false };
    const subscription = await subscribe(store, { body: selectSubscriptionBody(store.getState()) });
    return { ...outcome, isSubscribed: subscription === 'subscribed' };
  };
  const saving = useSave(attempt, (ending) =>
    ending.isSubscribed === undefined
      ? tellOfCard(ending)
      : tellOfSubscription(ending.isSubscribed),
  );

  /** True when all is done and the form is still there. `isOwnAddress`: not the delivery address. */
  const save = async (holder: Holder, isOwnAddress: boolean): Promise<boolean> => {
    // The last failure stays meanwhile: without it, a second press would meet the button below.
    const ending = await saving.save(holder, isOwnAddress);
    if (!ending) return false;
    const isDone = ending.isSaved && ending.isSubscribed !== false;
    const code = ending.isSaved ? ERROR_CODES.GENERIC : ending.errorCode;
    attempts.current += 1;
    setFailure(isDone ? undefined : { code, attempt: attempts.current });
    return isDone;
  };

  return { save, isSaving: saving.isSaving, isHere: saving.isHere, failure };
}
