import { useEffect, useRef, useState } from 'react';

import { showErrorToast } from '@/components/kit/toasts';
import { useAppStore } from '@/hooks/store';
import { useOneAtATime } from '@/hooks/timing/useOneAtATime';
import { useFlexSubscription } from '@/hooks/plan/useFlexSubscription';
import { useIsShown } from '@/hooks/useIsShown';
import translate from '@/i18n';
import { crashReporter } from '@/services/crashReporter';
import { payment, type BillingAddress, type PaymentToken } from '@/services/payment';
import { ERROR_CODES } from '@/state/errorCodes';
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

type Failure = { code?: string };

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
  const [isSaving, setSaving] = useState(false);
  const [failure, setFailure] = useState<Failure & { attempt: number }>();
  const attempts = useRef(0);

  useEffect(
    () => () => {
      if (!store.getState().paymentReducer.stripeError) return;
      store.dispatch(clearPaymentFetchState());
      store.dispatch(clearPaymentError());
    },
    [store],
  );

  const attempt = async (holder: Holder, isOwnAddress: boolean): Promise<Failure | undefined> => {
    const { token, error } = await tokenFor(holder);
    const billingAddress = isOwnAddress ? holder.address : undefined;
    const outcome: CardSaveOutcome =
      token && isShown()
        ? await saveCard(store, { token, ...purpose }, billingAddress)
        : { isSaved: false, errorCode: error?.code };
    if (!outcome.isSaved) {
      // Who has left meanwhile believes it saved.
      if (!isShown()) showErrorToast({ text: translate('failure.notSaved') });
      return { code: outcome.errorCode };
    }
    if (!purpose.isReactivation) return undefined;
    // No boxes to the old address, and none for somebody who has left the form.
    const isSubscribed =
      !outcome.isChangeLeft && isShown() && (await handleCreateSubscription()) === 'subscribed';
    return isSubscribed ? undefined : { code: ERROR_CODES.GENERIC };
  };

  /** True when all is done and the form is still there. `isOwnAddress`: not the delivery address. */
  const save = useOneAtATime(async (holder: Holder, isOwnAddress: boolean): Promise<boolean> => {
    // The last failure stays meanwhile: without it, a second press would meet the button below.
    setSaving(true);
    const failed = await attempt(holder, isOwnAddress);
    setSaving(false);
    attempts.current += 1;
    setFailure(failed && { ...failed, attempt: attempts.current });
    return !failed && isShown();
  });

  return { save, isSaving, failure };
}
