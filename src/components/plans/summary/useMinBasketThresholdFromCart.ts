/*
 * Finds the basket amount that makes delivery free, first in the cart of the selected day and then
 * in the remote configuration.
 */
import { formatCurrency } from '@/formatting/money';
import { useCartBySelectedDate } from '@/hooks/cart';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import { SERVICE_FEE_TYPES } from '@/state/cart/types';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';

/** The amount from which delivery is free: "$65.00". */
export function useMinBasketThresholdFromCart(): string {
  const { summary } = useCartBySelectedDate();
  const usual = useRemoteConfigValue(remoteConfigKeys.MIN_BASKET_THRESHOLD);
  const fee = summary?.fees?.find(({ type }) => type === SERVICE_FEE_TYPES.DELIVERY);
  // `??` falls back only on null or undefined, so a threshold of 0 gives "$0.00" and not the usual
  // amount.
  return formatCurrency({ amount: fee?.minBasketThreshold ?? usual, decimalPlaces: 2 });
}
