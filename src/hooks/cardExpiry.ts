import { getExpiryInfo, type CardExpiryInfo } from '@/state/payment/getExpiryInfo';
import { useHasActiveFlexSubscription } from './plan/upsell';
import { useAppSelector } from './store';

/**
 * Whether the card on file has expired, or soon will. After a start this goes by the card as it was last
 * known, until it has been read again: a warning that came later would push the page down.
 */
export function useCardExpiry(): CardExpiryInfo | undefined {
  const known = useAppSelector((state) => state.paymentReducer.paymentInfo?.expiryInfo);
  const remembered = useAppSelector((state) => state.deliveryReducer.homeBanners?.cardExpiry);
  const last = useHasActiveFlexSubscription() ? remembered : undefined;
  return known ?? (last && getExpiryInfo(last.exp_year, last.exp_month));
}
