/*
 * Chooses what the checkout shows as the price of the selected week: a failure with a retry, or a
 * bill with notices above it. The cart reading decides between these, and the state of the week
 * decides whether its status and a bill appear. The bill is then picked by price perception and,
 * within that, by the customer's plan.
 */
import { View } from 'react-native';

import { Card } from '@/components/kit/layout/Card';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Loading } from '@/components/kit/overlays/Loading';
import { tailwind } from '@/components/kit/style';
import { SummaryNotice } from '@/components/totals/SummaryNotice';
import { OrderTotalHeatAndEat, OrderTotalPricePerception } from '@/components/totals';
import { OrderStatus } from '@/components/weeks/status/OrderStatus';
import { useCartBySelectedDate, useCartReading, useIsCartItemFetching } from '@/hooks/cart';
import { useSelectedDeliveryDate, useWeekState } from '@/hooks/delivery';
import { usePricePerception } from '@/hooks/plan/pricePerception';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { isWithoutBox, willBeSent } from '@/state/delivery/weekState';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import { FlexOrderDetails } from './FlexOrderDetails';
import { OrderSummary } from './OrderSummary';

/** What the selected week costs. After a failed refresh it may have changed, and the page says so. */
export function CheckoutTotals() {
  const date = useSelectedDeliveryDate();
  const weekState = useWeekState(date);
  const { hasCart, hasFailed, retry } = useCartReading(date);
  // A failed reading takes the place of the bill only when there is no cart at all. With an older
  // cart in hand the bill stays, under a notice that it may be out of date.
  if (hasFailed && !hasCart) {
    return (
      <Card>
        <LoadFailure title={translate('cartChange.notLoaded')} onRetry={retry} />
      </Card>
    );
  }
  // The two checks on the week are separate: one that won't be sent, yet isn't without a box,
  // shows its status and its bill together.
  return (
    <>
      {hasFailed && (
        <View style={tailwind('mt-3')}>
          <SummaryNotice
            testID="checkout__out-of-date"
            text={translate('cartChange.outOfDate')}
            onRetry={retry}
          />
        </View>
      )}
      {/* Another phone may have skipped the week, or taken too much out, since the cart was left. */}
      {!willBeSent(weekState) && (
        <Card classes="py-3">
          <OrderStatus orderStatus={weekState} />
        </Card>
      )}
      {!isWithoutBox(weekState) && <Totals />}
    </>
  );
}

/** In the bill that suits the customer's plan. */
function Totals() {
  // Only 0 leads to the classic `OrderSummary`; any other value, undefined included, leads to a
  // bill by plan.
  const isByPlan = usePricePerception() !== 0;
  const plan = useCurrentUser()?.userPlanForCatalog;
  const isCartUpdating = useIsCartItemFetching();
  // A cart may have no summary, in which case `Loading` gets undefined as its status.
  const readState = useCartBySelectedDate().summary?.state;
  if (!isByPlan) {
    return (
      <View>
        <Loading status={readState}>
          <OrderSummary />
        </Loading>
      </View>
    );
  }
  const Bill = isReadyToEatPlan(plan) ? OrderTotalHeatAndEat : OrderTotalPricePerception;
  return (
    <>
      <Bill
        testID="checkout__order-totals"
        containerClasses="mt-3"
        isCartUpdating={isCartUpdating}
      />
      <Card classes="py-4">
        <FlexOrderDetails showTotal={false} />
      </Card>
    </>
  );
}
