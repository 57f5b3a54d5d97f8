/*
 * Carries a press on "Subscribe" through to its outcome. `subscribe` passes two checks, clears old
 * messages and starts the request through `useFlexSubscription`, which takes `end` as its
 * callback. For anything but success, `end` asks `setbackOf` what went wrong, updates the store or
 * the local state to match, and then calls one of the callbacks that move the page.
 */
import { useState } from 'react';

import { useCheckBeforeBuying } from '@/components/coupons/entry/useCheckBeforeBuying';
import type { DroppedCoupon } from '@/components/plans/subscribing/CouponDropped';
import { useAppStore } from '@/hooks/store';
import { useFlexSubscription } from '@/hooks/plan/useFlexSubscription';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import { dropCoupon } from '@/state/coupon/actions';
import { getCouponError } from '@/state/coupon/texts';
import { loseFirstDate, type SubscriptionBody } from '@/state/upsell/actions';
import { setbackOf, type SubscribeOutcome } from '@/state/upsell/setback';
import { fetchUserAtHome } from '@/state/user/fetchUserAtHome';
import { selectOffer } from './offer';

interface Options {
  paymentMethod: string;
  onSubscribed: () => void;
  /** Called if the customer has to see something about the price first. */
  showSummary: () => void;
  /** Scrolls to the message above "Subscribe". */
  showFailure: () => void;
  chooseAnotherDate: () => void;
  askForAnotherCard: () => void;
}

/** Handles "Subscribe" and each of its possible outcomes. */
export function useSubscribing({
  paymentMethod,
  onSubscribed,
  showSummary,
  showFailure,
  chooseAnotherDate,
  askForAnotherCard,
}: Options) {
  // The state is read at the moment of use instead of through a selector, so `end` judges an
  // outcome by the store as it is then, not as it was when the component rendered.
  const store = useAppStore();
  const [hasFailed, setFailed] = useState(false);
  const [droppedCoupon, setDroppedCoupon] = useState<DroppedCoupon>();
  const [cardRefusal, setCardRefusal] = useState<string>();

  const end = (outcome: SubscribeOutcome, sent: SubscriptionBody) => {
    // Taken from the request that was sent, because the coupon in the store may have changed
    // since.
    const { coupon_code: code } = sent;
    if (outcome === 'subscribed') {
      void logAnalytics(
        eventCategories.FLEX_UPSELL,
        eventActions.FLEX_UPSELL.SUBSCRIBE_SUCCESS,
        'Subscription Success',
      );
      return onSubscribed();
    }

    const setback = setbackOf(outcome, store.getState(), sent);
    // A coupon setback without a code in the request matches none of the specific branches and
    // ends in the general failure below.
    if (setback.about === 'coupon' && code) {
      store.dispatch(dropCoupon(code));
      setDroppedCoupon({ code, reason: getCouponError(setback.reason) });
      showSummary();
    } else if (setback.about === 'date') {
      // The delivery step then says that this date is no longer available.
      store.dispatch(loseFirstDate('signup', sent.initial_cycle_date));
      chooseAnotherDate();
    } else if (setback.about === 'card') {
      setCardRefusal(setback.code);
      askForAnotherCard();
    } else {
      // The message doesn't wait for the user to be loaded again.
      if (setback.about === 'conflict') store.dispatch(fetchUserAtHome(store.getState()));
      setFailed(true);
      showFailure();
    }
  };

  const { handleSubscriptionValidate, isSubscribing } = useFlexSubscription(
    undefined,
    paymentMethod,
    end,
  );

  const pageCheck = useCheckBeforeBuying();
  // Without a priced offer a press only shows the summary and sends nothing, so the customer has
  // to press again.
  const subscribe = () => {
    // Show the price before anybody subscribes.
    if (selectOffer(store.getState()) !== 'priced') return showSummary();
    if (pageCheck.isHeldBack()) return;
    // Cleared only after both checks, so a press that is stopped leaves the earlier messages
    // standing.
    setFailed(false);
    setCardRefusal(undefined);
    handleSubscriptionValidate();
  };

  return {
    subscribe,
    pageCheck,
    isSubscribing,
    hasFailed,
    droppedCoupon,
    cardRefusal,
    forgetRefusal: () => setCardRefusal(undefined),
  };
}
