/*
 * Puts together the cart page for one delivery date: order status, refill notice, the lines,
 * recommendations and the bill. Two facts about the customer, the price perception variant and a
 * ready-meal plan, decide which bill is shown and how `OrderSummary` arranges the lines.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import {
  OrderTotal,
  OrderTotalHeatAndEatV2,
  OrderTotalPricePerceptionV2,
} from '@/components/totals';
import { FilledAnew } from '@/components/weeks/FilledAnew';
import { useCartCount, useIsCartItemFetching } from '@/hooks/cart';
import { useWeekState } from '@/hooks/delivery';
import { usePricePerception } from '@/hooks/plan/pricePerception';
import { useAppSelector } from '@/hooks/store';
import { getUserPlanInfo } from '@/state/delivery/subscriber';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import { OrderStatusCard } from './OrderStatusCard';
import { OrderSummary } from './OrderSummary';
import { RecommendationCarousel } from './RecommendationCarousel';

/** The page of the cart from top to bottom. It ends in room for the floating button. */
export function CartContents({ date }: { date: string }) {
  const weekState = useWeekState(date);
  const hasSections = usePricePerception() === 1;
  // The selector yields a plain boolean, so other changes to the user do not draw the page again.
  const hasReadyMealPlan = useAppSelector((state) =>
    isReadyToEatPlan(getUserPlanInfo(state.userReducer.user)),
  );
  // An empty cart gets no bill; the other parts stay.
  const isEmpty = useCartCount() === 0;
  const isCartUpdating = useIsCartItemFetching();

  const MealKitBill = hasSections ? OrderTotalPricePerceptionV2 : OrderTotal;
  // The ready-meal plan outranks the variant: with both true the bill is `OrderTotalHeatAndEatV2`,
  // and the sections then affect only the summary.
  const Bill = hasReadyMealPlan ? OrderTotalHeatAndEatV2 : MealKitBill;
  return (
    <View style={tailwind('pb-28')}>
      <OrderStatusCard orderStatus={weekState} />
      <FilledAnew deliveryDate={date} classes="mt-3 rounded-md" />
      <OrderSummary date={date} hasSections={hasSections} readyMealsFirst={hasReadyMealPlan} />
      <RecommendationCarousel />
      {!isEmpty && (
        <Bill
          testID={Bill === OrderTotal ? 'cart__order-totals' : 'checkout__order-totals'}
          isCartUpdating={isCartUpdating}
        />
      )}
    </View>
  );
}
