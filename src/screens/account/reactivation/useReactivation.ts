import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useCheckBeforeBuying } from '@/components/coupons/entry/useCheckBeforeBuying';
import type { DroppedCoupon } from '@/components/plans/subscribing/CouponDropped';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import { tellOfSubscription, useFlexSubscription } from '@/hooks/plan/useFlexSubscription';
import { useSave, type Ending, type SavePlace } from '@/hooks/useSave';
import { useThrottledCallback } from '@/hooks/timing/useThrottledCallback';
import type { StoreAccess } from '@/state/contract';
import { dropCoupon } from '@/state/coupon/actions';
import { getCouponError } from '@/state/coupon/texts';
import { loseFirstDate, type SubscriptionBody } from '@/state/upsell/actions';
import { setbackOf } from '@/state/upsell/setback';
import { subscribe } from '@/state/upsell/subscribe';
import { selectSubscriptionBody } from '@/state/upsell/subscriptionBody';
import { fetchUserAtHome } from '@/state/user/fetchUserAtHome';
import { isSameId } from '@/utilities/text';
import { prepareReactivation } from './prepareReactivation';

/** Resets all tabs, because the open pages are for customers without a subscription. */
const showConfirmation = () => {
  const account = { index: 1, routes: [{ name: 'UserAccount' }, { name: 'ReactivationSuccess' }] };
  const tabs = [
    { name: 'HomeTab' },
    { name: 'MyMenuTab' },
    { name: 'RewardsTab' },
    { name: 'AccountTab', state: account },
  ];
  return CommonActions.reset({ routes: [{ name: 'MainTabs', state: { index: 3, routes: tabs } }] });
};

const bodyNow = ({ getState }: StoreAccess) => selectSubscriptionBody(getState(), 'reactivation');

/** Buys what was on the page when the button was pressed, even if it has changed since. */
async function buy(store: StoreAccess, seen: SubscriptionBody) {
  const readiness = await prepareReactivation(store, seen);
  if (readiness !== 'ready') return readiness;
  const { card_id, delivery_day, initial_cycle_date } = bodyNow(store);
  // The card has only just been loaded. Show it before charging it.
  if (!isSameId(card_id, seen.card_id)) return 'cardUnseen';
  return subscribe(store, { body: { ...seen, delivery_day, initial_cycle_date } });
}

type Outcome = Awaited<ReturnType<typeof buy>>;

const PURCHASES: SavePlace<SubscriptionBody, Outcome> = new WeakMap();

/** Handles "Reactivate": opens the step that is missing, or creates the subscription. */
export function useReactivation() {
  const store = useAppStore();
  const navigation = useNavigation();
  const openInAccount = useAccountNavigation();
  const subscription = useFlexSubscription();
  // Kept until the next attempt has ended, because the page would move under a second press.
  const [failure, setFailure] = useState<'preparation' | 'creation' | { cardRefusal: string }>();
  const [droppedCoupon, setDroppedCoupon] = useState<DroppedCoupon>();

  const edit = (step: 'ReactivationUpdatePayment' | 'ReactivationUpdateAddress') => {
    // Otherwise it would look as if the new card had been refused.
    setFailure(undefined);
    subscription.clearSubscriptionError();
    openInAccount(step);
  };
  const editCard = useThrottledCallback(() => edit('ReactivationUpdatePayment'), {
    timeout: 2_000,
  });
  const editAddress = () => edit('ReactivationUpdateAddress');

  const end = (outcome: Outcome, { sent, isHere }: Ending<SubscriptionBody>) => {
    const { coupon_code: code, initial_cycle_date: date } = sent;
    if (outcome === 'subscribed' && isHere) navigation.dispatch(showConfirmation());
    if (!outcome || outcome === 'subscribed') return;
    if (outcome === 'unknown') return setFailure('preparation');
    if (outcome === 'cardUnseen') return setFailure(undefined);
    if (outcome === 'needsCard' || outcome === 'needsAddress') {
      setFailure(undefined);
      if (isHere) (outcome === 'needsCard' ? editCard : editAddress)();
      return;
    }
    const setback = setbackOf(outcome, store.getState(), sent);
    if (setback.about === 'conflict') store.dispatch(fetchUserAtHome(store.getState()));
    if (setback.about === 'date' && isHere) {
      // The address step then says that this date is no longer available.
      store.dispatch(loseFirstDate('reactivation', date));
      return editAddress();
    }
    if (setback.about === 'card') return setFailure({ cardRefusal: setback.code });
    const isCouponRefused = setback.about === 'coupon' && !!code;
    setFailure(isCouponRefused ? undefined : 'creation');
    if (!isCouponRefused) return;
    // With this coupon, every other attempt would fail too.
    store.dispatch(dropCoupon(code));
    setDroppedCoupon({ code, reason: getCouponError(setback.reason) });
  };

  const { save, isSaving } = useSave({
    task: (seen: SubscriptionBody) => buy(store, seen),
    onEnd: end,
    tellWhoLeft: (outcome) => outcome && tellOfSubscription(outcome === 'subscribed'),
    place: PURCHASES,
  });

  const pageCheck = useCheckBeforeBuying();
  return {
    pageCheck,
    reactivate() {
      if (!pageCheck.isHeldBack()) save(bodyNow(store));
    },
    editCard,
    editAddress,
    isBusy: isSaving || subscription.isSubscribing,
    hasPreparationFailed: failure === 'preparation',
    hasCreationFailed: failure === 'creation',
    /** The error code if the card on file was refused. */
    cardRefusal: typeof failure === 'object' ? failure.cardRefusal : undefined,
    droppedCoupon,
  };
}
