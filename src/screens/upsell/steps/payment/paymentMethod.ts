import { eventProperties } from '@/services/analytics/vocabulary';
import { IS_IOS } from '@/services/device/platform';

/** The name of the payment method in analytics. */
export function paymentMethodOf(isWallet: boolean): string {
  if (!isWallet) return eventProperties.CREDIT_CARD;
  return IS_IOS ? eventProperties.APPLE_PAY : eventProperties.GOOGLE_PAY;
}
