import { useContext } from 'react';

import { BaseText } from '@/components/kit/text/BaseText';
import { formatMoney } from '@/formatting/money';
import { useOwnOrSelectedDate } from '@/hooks/delivery';
import { useHasScheduledSubscription } from '@/hooks/plan';
import { useSubscribedPlanPricing } from '@/hooks/products';
import translate from '@/i18n';
import type { ProductOrLine } from '@/state/products/kinds';
import { toDollars } from '@/state/products/perServing';
import { BoxDateContext } from './BoxDateContext';
import { PriceDifference } from './PriceDifference';

interface Props {
  meal: ProductOrLine;
  /** Dollars a serving, with the chosen protein. */
  price: number | string | undefined;
  classes?: string;
}

/**
 * What a serving costs the customer: the difference from their plan if it is a meal of that plan, else the
 * full price, as when the box holds as many as the plan has. A customer without a plan sees no price yet.
 */
export function MealPrice({ meal, price, classes }: Props) {
  const isSubscriber = useHasScheduledSubscription();
  const date = useOwnOrSelectedDate(useContext(BoxDateContext));
  const planPrice = useSubscribedPlanPricing(meal, date);
  const ownPrice = toDollars(price);
  if (!isSubscriber || Number.isNaN(ownPrice)) return null;
  if (planPrice !== undefined) {
    return (
      <PriceDifference
        difference={ownPrice - planPrice}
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
