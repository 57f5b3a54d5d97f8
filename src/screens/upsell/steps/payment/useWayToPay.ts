import { useEffect, useState } from 'react';

import {
  LONGEST_CHECK,
  usePaymentAvailability,
} from '@/components/payment/wallet/usePaymentAvailability';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import { useHasLasted } from '../useHasLasted';
import { paymentMethodOf } from './paymentMethod';

interface Choice {
  isWalletChosen: boolean;
  isCardChosen: boolean;
}

/** The wallet if the phone has one, else the card. `choice` is absent until the phone has answered. */
export function useWayToPay() {
  const wallet = usePaymentAvailability();
  const { noNativePaySupport, paymentAvailabilityChecked } = wallet;
  // Don't wait forever if the payment provider is slow to start.
  const isOverdue = useHasLasted(!paymentAvailabilityChecked, LONGEST_CHECK);

  // Only chosen once, so that a late answer can't close the card form while somebody types.
  const [choice, setChoice] = useState<Choice>();
  if (!choice && (paymentAvailabilityChecked || isOverdue)) {
    setChoice({ isWalletChosen: !noNativePaySupport, isCardChosen: noNativePaySupport });
  }

  useEffect(() => {
    void logAnalytics(
      eventCategories.PAYMENT_METHOD_INITIAL,
      eventActions.PAYMENT_METHOD,
      paymentMethodOf(!noNativePaySupport),
    );
  }, [noNativePaySupport]);

  return {
    wallet,
    choice,
    choose: (change: Partial<Choice>) => setChoice((now) => now && { ...now, ...change }),
  };
}
