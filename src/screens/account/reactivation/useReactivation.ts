import { CommonActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import type { DroppedCoupon } from '@/components/plans/subscribing/CouponDropped';
import { useAccountNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import { useFlexSubscription } from '@/hooks/plan/useFlexSubscription';
import { useIsShown } from '@/hooks/useIsShown';
import { useOneAtATime } from '@/hooks/timing/useOneAtATime';
import { useThrottledCallback } from '@/hooks/timing/useThrottledCallback';
import { dropCoupon } from '@/state/coupon/actions';
import { getCouponError } from '@/state/coupon/texts';
import { setbackOf } from '@/state/upsell/setback';
import { fetchUserAtHome } from '@/state/user/fetchUserAtHome';
import { prepareReactivation } from './prepareReactivation';

/** Whatever was open belongs to the time without a subscription. */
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

/** The Reactivate button: it leads to the step that is missing, or else to the new subscription. */
export function useReactivation() {
  const store = useAppStore();
  const navigation = useNavigation();
  const openInAccount = useAccountNavigation();
  const isShown = useIsShown();
  const subscription = useFlexSubscription();
  const [isPreparing, setPreparing] = useState(false);
  // It shows until the next attempt has ended, or the page would move under a second press.
  const [failedAt, setFailedAt] = useState<'preparation' | 'creation'>();
  const [droppedCoupon, setDroppedCoupon] = useState<DroppedCoupon>();

  const edit = (step: 'ReactivationUpdatePayment' | 'ReactivationUpdateAddress') => {
    // Beside a new card it would read as if that had been refused.
    setFailedAt(undefined);
    subscription.clearSubscriptionError();
    openInAccount(step);
  };
  const editCard = useThrottledCallback(() => edit('ReactivationUpdatePayment'), {
    timeout: 2_000,
  });
  const editAddress = () => edit('ReactivationUpdateAddress');

  const reactivate = useOneAtATime(async () => {
    setPreparing(true);
    const readiness = await prepareReactivation(store);
    if (!isShown()) return;
    setPreparing(false);
    if (readiness !== 'ready') setFailedAt(readiness === 'failed' ? 'preparation' : undefined);
    // Who has gone on to change something has not asked for it to be bought as it was.
    if (!navigation.isFocused()) return;
    if (readiness === 'needsCard') editCard();
    if (readiness === 'needsAddress') editAddress();
    if (readiness !== 'ready') return;
    const { code } = store.getState().couponReducer.latestCouponApplied;
    const outcome = await subscription.handleCreateSubscription();
    if (!outcome) return;
    if (outcome === 'subscribed') return navigation.dispatch(showConfirmation());
    const setback = setbackOf(outcome, store.getState());
    if (setback.about === 'conflict') store.dispatch(fetchUserAtHome(store.getState()));
    const isCouponRefused = setback.about === 'coupon' && !!code;
    setFailedAt(isCouponRefused ? undefined : 'creation');
    if (!isCouponRefused) return;
    // Every other try would fail on it too.
    store.dispatch(dropCoupon(code));
    setDroppedCoupon({ code, reason: getCouponError(setback.reason) });
  });

  return {
    /** "TUESDAY" */
    weekday: subscription.subscriptionData.delivery_day ?? '',
    reactivate,
    editCard,
    editAddress,
    isBusy: isPreparing || subscription.isSubscribing,
    hasPreparationFailed: failedAt === 'preparation',
    hasCreationFailed: failedAt === 'creation',
    droppedCoupon,
  };
}
