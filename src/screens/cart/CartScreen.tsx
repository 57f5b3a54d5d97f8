/*
 * Shows the selected week's box once the customer's record is known, and a skeleton until then.
 * The week's cart, its reading state and the week state together decide between skeleton, failure
 * notice and contents, and whether the checkout button or the out-of-date alert floats over the
 * page. Opening the screen also asks for a cart that nobody has read or whose last read failed.
 */
import {
  StackActions,
  useIsFocused,
  useNavigation,
  type NavigationProp,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { AwaitedRecord } from '@/components/content/AwaitedRecord';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { ModalCloseButton } from '@/components/kit/buttons/ModalCloseButton';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { useCartByDate, useCartCount, useCartReading, useIsCartItemFetching } from '@/hooks/cart';
import { useSelectedDeliveryDate, useSelectedDeliveryType, useWeekState } from '@/hooks/delivery';
import { useIsCartFetchingBySelectedDate } from '@/hooks/delivery/carts';
import { useOrderTitle } from '@/hooks/delivery/orderTitle';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import { useAppSelector } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import { useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { isComplete, isOpen } from '@/state/delivery/weekState';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';
import { isPlanUnknown } from '@/state/user/isPlanUnknown';
import { CartContents } from './CartContents';
import { CartScreenSkeleton } from './CartScreenSkeleton';
import { CheckoutButton } from './CheckoutButton';
import { OutOfDateAlert } from './OutOfDateAlert';

/** The box of the selected week, what it costs, and the way to the checkout. */
export function CartScreen() {
  const isRecordMissing = useAppSelector(isPlanUnknown);
  // Has to run before the focus check: a cart covered by another page must still give its place to
  // the plans.
  useWayToPlans(isRecordMissing);
  // Out of focus the content is unmounted. It mounts anew on return, which runs the effect of
  // `useReadCart` again and so retries a failed read.
  if (!useIsFocused()) return null;
  return isRecordMissing ? <CartOfUnknownWeek /> : <CartScreenV2 />;
}

/** A customer who opens the cart before their record has come may have no plan, and so no box. */
function useWayToPlans(isRecordMissing: boolean) {
  const navigation = useNavigation();
  const hasSubscription = useHasActiveSubscription();
  // True only when the record was missing earlier and has now come without a plan; the latch
  // remembers the first half. A customer whose record was known from the start is not sent away.
  const isWithoutPlan = useLatch(isRecordMissing) && !isRecordMissing && !hasSubscription;
  useEffect(() => {
    if (!isWithoutPlan) return;
    // Without the stack's key it would take the place of whatever has opened above.
    navigation.dispatch(({ key }) => ({ ...StackActions.replace('Upsell'), target: key }));
  }, [isWithoutPlan, navigation]);
}

const CartOfUnknownWeek = () => (
  <SecondaryPage
    testID="cart-screen"
    headerProps={{ isBackButtonVisible: false, topRowRightButton: <ModalCloseButton /> }}
  >
    <AwaitedRecord skeleton={<CartScreenSkeleton />} />
  </SecondaryPage>
);

function CartScreenV2() {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const date = useSelectedDeliveryDate();
  const { title, deliveryDate } = useOrderTitle(date);
  const { hasCart, isLoading, hasFailed, retry } = useReadCart(date);
  const cart = useCartByDate(date);
  const count = useCartCount();
  const weekState = useWeekState(date);
  const isWeekly = useSelectedDeliveryType() === 'weekly';
  const isLineUpdating = useIsCartItemFetching();
  const isFetching = useIsCartFetchingBySelectedDate();
  const showsFeeProgress = useRemoteConfigValue(remoteConfigKeys.DELIVERY_FEE_PROGRESS_ENABLED);

  // The first dish is on its way into an empty box: the skeleton shows instead of the empty cart.
  const isFirstLineComing = !cart.item_count && isLineUpdating;
  // The checkout stays closed while a line changes or the cart is read, as the total may still
  // move.
  const isSettled = !isLineUpdating && !isFetching;
  // A line without `is_available` counts as available; only an explicit `false` means sold out.
  // One available line is enough.
  const canBeReviewed =
    count > 0 && isComplete(weekState) && !!cart.items?.some((line) => line.is_available !== false);
  // With an older cart at hand a failure only adds the alert, and the contents stay.
  const isUnknown = hasFailed && !hasCart;
  const canGrow = (hasCart || isLoading) && isOpen(weekState);

  return (
    <>
      <SecondaryPage
        testID="cart-screen"
        title={title}
        headerProps={{
          isBackButtonVisible: false,
          topRowRightButton: <ModalCloseButton />,
          showDeliveryFeeProgress: canGrow && showsFeeProgress,
          showMinimum: canGrow && isWeekly,
        }}
        showCCExpiry
        skeleton={<CartScreenSkeleton />}
        showSkeleton={isLoading || isFirstLineComing}
      >
        {isUnknown ? (
          <LoadFailure title={translate('cartChange.notLoaded')} onRetry={retry} />
        ) : (
          <CartContents date={date} />
        )}
      </SecondaryPage>
      {hasFailed && hasCart && <OutOfDateAlert onRetry={retry} />}
      {!isLoading && !hasFailed && (
        <CheckoutButton
          testID="cart__checkout-button"
          isDisabled={!canBeReviewed || !isSettled}
          onPress={() => navigation.navigate('Checkout', { title, deliveryDate })}
        />
      )}
    </>
  );
}

/**
 * Asks for the cart when nobody has yet, so that the placeholder never waits for nothing, and when the
 * last read has failed: a customer who comes back later need not hear of that.
 */
function useReadCart(date: string) {
  const reading = useCartReading(date);
  // No entry for the date means that no read was ever started, though `isLoading` already holds.
  const isUnasked = useAppSelector((state) => !state.cartReducer[date]) && reading.isLoading;
  // An effect event sees the latest `reading` without making it a dependency of the effect.
  const readIfDue = useEffectEvent(() => {
    if (isUnasked || reading.hasFailed) reading.retry();
  });
  // `hasFailed` is left out of the dependencies: a read that fails while the screen is open would
  // otherwise start the next at once, and go round for as long as the customer is offline.
  useEffect(() => readIfDue(), [date, isUnasked]);
  return reading;
}
