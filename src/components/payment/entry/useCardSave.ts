import { useEffect, useRef, useState } from 'react';

import { useAppStore } from '@/hooks/store';
import { useFlexSubscription } from '@/hooks/plan/useFlexSubscription';
import { useIsShown } from '@/hooks/useIsShown';
import { tellNotSaved, tellSaved, useSave } from '@/hooks/useSave';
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
import { toError } from '@/utilities/toError';

interface Holder {
  name: string;
  address: BillingAddress;
}

/** A change that could not follow the card has been told already. */
export function tellOfCard(outcome: CardSaveOutcome): void {
  if (!outcome.isSaved) tellNotSaved();
  else if (!outcome.isChangeLeft) tellSaved();
}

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

/** From the typed card to the card on file, and for a reactivation on to the subscription. */
export function useCardSave(purpose: SavePurpose) {
  const store = useAppStore();
  const isShown = useIsShown();
  const { handleCreateSubscription } = useFlexSubscription();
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

  const attempt = async (holder: Holder, isOwnAddress: boolean): Promise<CardSaveOutcome> => {
    const hasSignedOut = followSession(store);
    const { token, error } = await tokenFor(holder);
    // The next customer must not get this card.
    if (!token || hasSignedOut()) return { isSaved: false, errorCode: error?.code };
    const billingAddress = isOwnAddress ? holder.address : undefined;
    const outcome = await saveCard(store, { token, ...purpose }, billingAddress);
    if (!outcome.isSaved || !purpose.isReactivation) return outcome;
    // No boxes to the old address, and none for somebody who has left the form.
    const isSubscribed =
      !outcome.isChangeLeft && isShown() && (await handleCreateSubscription()) === 'subscribed';
    return isSubscribed ? outcome : { isSaved: false, errorCode: ERROR_CODES.GENERIC };
  };
  const { save: saveOnce, isSaving } = useSave(attempt, tellOfCard);

  /** True when all is done and the form is still there. `isOwnAddress`: not the delivery address. */
  const save = async (holder: Holder, isOwnAddress: boolean): Promise<boolean> => {
    // The last failure stays meanwhile: without it, a second press would meet the button below.
    const outcome = await saveOnce(holder, isOwnAddress);
    if (!outcome) return false;
    attempts.current += 1;
    setFailure(
      outcome.isSaved ? undefined : { code: outcome.errorCode, attempt: attempts.current },
    );
    return outcome.isSaved;
  };

  return { save, isSaving, failure };
}
