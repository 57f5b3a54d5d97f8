import { Card } from '@/components/kit/layout/Card';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { OrderTotalHeatAndEat, OrderTotalPricePerception } from '@/components/totals';
import { useCartReading, useIsCartItemFetching } from '@/hooks/cart';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { usePricePerception } from '@/hooks/plan/pricePerception';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { L1_PLAN_CATEGORIES } from '@/state/upsell/constants';
import { FlexOrderDetails } from './FlexOrderDetails';
import { OrderSummary } from './OrderSummary';

/** What the selected week costs, in the bill that suits the customer's plan. */
export function CheckoutTotals() {
  const isByPlan = usePricePerception() !== 0;
  const plan = useCurrentUser()?.userPlanForCatalog;
  const isCartUpdating = useIsCartItemFetching();
  const { hasCart, hasFailed, retry } = useCartReading(useSelectedDeliveryDate());

  if (hasFailed && !hasCart) {
    return (
      <Card>
        <LoadFailure title={translate('cartChange.notLoaded')} onRetry={retry} />
      </Card>
    );
  }
  if (!isByPlan) return <OrderSummary />;
  const Bill = plan?.includes(L1_PLAN_CATEGORIES.HEATNEAT)
    ? OrderTotalHeatAndEat
    : OrderTotalPricePerception;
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
