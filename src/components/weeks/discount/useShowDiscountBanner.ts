import { useOrdersWithCouponDetails } from '@/hooks/coupons';
import { useAppSelector } from '@/hooks/store';
import { useHasActiveFlexSubscription } from '@/hooks/upsell';

/** A discount is only held out to a subscriber whose card can pay for the rest. */
export function useShowDiscountBanner(date: string | undefined): boolean {
  const isSubscriber = useHasActiveFlexSubscription();
  const hasGoodCard = useAppSelector((state) => {
    const expiry = state.paymentReducer.paymentInfo?.expiryInfo;
    return (
      !!expiry && Object.keys(expiry).length > 0 && !expiry.isExpired && !expiry.isExpiringSoon
    );
  });
  const { currentDiscount } = useOrdersWithCouponDetails(date);
  return isSubscriber && hasGoodCard && Number(currentDiscount) > 0;
}
