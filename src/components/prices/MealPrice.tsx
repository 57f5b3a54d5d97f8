import { useContext } from 'react';

import { BaseText } from '@/components/kit/text/BaseText';
import { formatMoney } from '@/formatting/money';
import { useOwnOrSelectedDate } from '@/hooks/delivery';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useSubscribedPlanPricing } from '@/hooks/products';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { ProductOrLine } from '@/state/products/kinds';
import { toDollars } from '@/state/products/perServing';
import { selectIsPlanMeal } from '@/state/totals/planMeals';
import { BoxDateContext } from './BoxDateContext';
import { PriceDifference } from './PriceDifference';

interface Props {
  meal: ProductOrLine;
  /** Dollars a serving, with the chosen protein. */
  price: number | string | undefined;
  /** The meal is a line of the box, with no button beside it that adds another one at this price. */
  isLine?: boolean;
  /** The meal would take the place of one in the box: dollars a serving that it costs on top of that. */
  swapCost?: number;
  classes?: string;
}

/**
 * What a serving costs the customer: the difference from their plan if it is a meal of that plan, else the
 * full price, as when the box holds as many as the plan has. A swap adds no meal, and costs the difference
 * from the one in the box. A customer without a plan sees no price yet.
 */
export function MealPrice({ meal, price, isLine, swapCost, classes }: Props) {
  const isSubscriber = useHasScheduledSubscription();
  const date = useOwnOrSelectedDate(useContext(BoxDateContext));
  const isPlanMeal = useAppSelector((state) => selectIsPlanMeal(state, meal, date, isLine));
  const planPrice = useSubscribedPlanPricing();
  const ownPrice = toDollars(price);
  const told = toDollars(meal.incremental_price_per_serving);
  const difference = Number.isNaN(told) ? ownPrice - (planPrice ?? NaN) : told;
  if (!isSubscriber || Number.isNaN(ownPrice)) return null;
  if (swapCost !== undefined) {
    const noCost = translate('pricePerception.increment', { priceDifference: formatMoney(0) });
    return <PriceDifference difference={swapCost} samePriceText={noCost} classes={classes} />;
  }
  if (isPlanMeal && !Number.isNaN(difference)) {
    return (
      <PriceDifference
        difference={difference}
        samePriceText={translate('productCard.pricePerception.samePrice')}
        classes={classes}
      />
    );
  }
  const text =
    ownPrice > 0
      ? translate('pricePerception.priceDifference', { priceDifference: formatMoney(ownPrice) })
      : translate('checkoutScreen.orderTotal.free');
  return <BaseText text={text} classes={classes} />;
}
