import { useState } from 'react';
import translate from '@/i18n';
import { getEntityError, getStringFromEntityError } from '@/state/apiErrors';
import { STATES, type RootState } from '@/state/contract';
import {
  clearSubscriptionError,
  updateFlexSubscription,
  type SubscriptionBody,
} from '@/state/upsell/actions';
import type { SubscribeOutcome } from '@/state/upsell/setback';
import { subscribe } from '@/state/upsell/subscribe';
import { selectSubscriptionBody } from '@/state/upsell/subscriptionBody';
import { useAppSelector, useAppStore } from '../store';
import { showNotSavedToast, showSavedToast, useSave } from '../useSave';
import { usePurchase } from './purchase';

const selectIsSubscribing = ({ upsellReducer }: RootState): boolean =>
  !!upsellReducer.isSubscribing || upsellReducer.flex?.state === STATES.FETCHING;

/** No error is shown during an attempt: it may still turn out to have succeeded. */
const selectError = ({ upsellReducer: { flex, isSubscribing } }: RootState): string | null =>
  (!isSubscribing && getStringFromEntityError(getEntityError(flex?.error))) || null;

/** Tells a customer who has left the page meanwhile. */
export function tellOfSubscription(hasBegun: boolean): void {
  if (hasBegun) showSavedToast(translate('subscriptions.hasBegun'));
  else showNotSavedToast(translate('errors.formErrorBanner.subscriptionFailed'));
}

interface Creation {
  body: SubscriptionBody;
  checksCoupon: boolean;
}

/**
 * Creates the weekly subscription, or changes its plan. `onEnd` gets the outcome of a creation that this
 * screen has started, if the customer is still there.
 */
export function useFlexSubscription(
  onCouponFailure?: () => void,
  paymentMethod?: string,
  onEnd?: (outcome: SubscribeOutcome, body: SubscriptionBody) => void,
) {
  const store = useAppStore();
  const purchase = usePurchase();
  const subscriptionData = useAppSelector((state) => selectSubscriptionBody(state, purchase));
  const isSubscribing = useAppSelector(selectIsSubscribing);
  const subscriptionError = useAppSelector(selectError);
  const subscriptionState = useAppSelector((state) => state.upsellReducer.flex?.state);
  const subscriptionUpdateState = useAppSelector((state) => state.upsellReducer.flex?.updateState);
  const [hasCreationFailed, setCreationFailed] = useState(false);
  const [isValidData, setValidData] = useState(false);

  const [isLoading, setIsLoading] = useState(false);
  const [seenError, setSeenError] = useState(subscriptionError);
  if (subscriptionError !== seenError) {
    setSeenError(subscriptionError);
    if (subscriptionError) setIsLoading(false);
  }

  const { save } = useSave({
    task: async ({ body, checksCoupon }: Creation) => {
      const outcome = await subscribe(store, {
        body,
        checksCoupon,
        onCouponConfirmed: () => setValidData(true),
        paymentMethod,
      });
      setValidData(false);
      return outcome;
    },
    onEnd: (outcome, { sent, isHere }) => {
      // The rest would open another page.
      if (!outcome || !isHere) return;
      if (outcome === 'failed') setCreationFailed(true);
      if (outcome === 'couponRefused') onCouponFailure?.();
      onEnd?.(outcome, sent.body);
    },
    tellWhoLeft: (outcome) => outcome && tellOfSubscription(outcome === 'subscribed'),
  });

  const create = (given: SubscriptionBody | undefined, checksCoupon: boolean) => {
    setCreationFailed(false);
    save({ body: given ?? selectSubscriptionBody(store.getState(), purchase), checksCoupon });
  };

  return {
    subscriptionData,
    /** Without a body it uses the current state, including a card that was saved just before. */
    handleCreateSubscription: (body?: SubscriptionBody) => create(body, false),
    /** The same, but checks the coupon first. */
    handleSubscriptionValidate: (body?: SubscriptionBody) => create(body, true),
    /** The coupon is valid, and the subscription is being created. */
    isValidData,
    /** The outcome is in `subscriptionUpdateState`, and the reason of a failure in `subscriptionError`. */
    handleUpdateSubscription: (subscriptionId: number, planId: number, planTag?: string) =>
      store.dispatch(updateFlexSubscription(subscriptionId, planId, planTag)),
    /** From this screen or another. */
    isSubscribing,
    /** Of the last creation, or of a change of plan that failed. */
    subscriptionState,
    /** Of the last change of plan. */
    subscriptionUpdateState,
    /** The last creation that this screen has started. */
    hasFailed: hasCreationFailed,
    /** Of the last attempt on any screen. */
    subscriptionError,
    clearSubscriptionError: () => {
      setCreationFailed(false);
      store.dispatch(clearSubscriptionError());
    },
    /** For the caller to set. A failure resets it. */
    isLoading,
    setIsLoading,
  };
}
