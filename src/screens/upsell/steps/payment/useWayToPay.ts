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

/** The wallet where there is one, else the card. `choice` is absent while the phone is asked. */
export function useWayToPay() {
  const wallet = usePaymentAvailability();
  const { noNativePaySupport, paymentAvailabilityChecked } = wallet;
  // The provider may be slow to start before that.
  const isOverdue = useHasLasted(!paymentAvailabilityChecked, LONGEST_CHECK);

  // Made once: a wallet that answers late must not close the card that is being typed.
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
