import { useOrdersWithCouponDetails } from '@/hooks/coupons';
import { useAppSelector } from '@/hooks/store';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import { selectHasGoodCard } from '@/state/payment/selectors';

/** A discount is only held out to a subscriber whose card can pay for the rest. */
export function useShowDiscountBanner(date: string | undefined): boolean {
  const isSubscriber = useHasActiveFlexSubscription();
  const hasGoodCard = useAppSelector(selectHasGoodCard);
  const { currentDiscount } = useOrdersWithCouponDetails(date);
  return isSubscriber && hasGoodCard && Number(currentDiscount) > 0;
}
