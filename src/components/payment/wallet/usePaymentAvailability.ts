import { useEffect, useState } from 'react';

import { IS_IOS } from '@/services/device/platform';
import { payment } from '@/services/payment';
import { withTimeout } from '@/utilities/withTimeout';
import { usePaymentProvider } from '../usePaymentProvider';

/** Nobody waits longer than this to hear whether their phone has a wallet. */
export const LONGEST_CHECK = 4_000;

/** Which wallet the phone has. One that can't be asked has none. */
export function usePaymentAvailability() {
  const provider = usePaymentProvider();
  const [hasWallet, setHasWallet] = useState<boolean>();
  useEffect(() => {
    if (provider !== 'ready') return;
    const check = withTimeout(payment.isWalletSupported(), undefined, LONGEST_CHECK);
    check.then(setHasWallet, () => setHasWallet(false));
  }, [provider]);

  return {
    isApplePaySupported: IS_IOS && !!hasWallet,
    isGooglePaySupported: !IS_IOS && !!hasWallet,
    noNativePaySupport: !hasWallet,
    paymentAvailabilityChecked: hasWallet !== undefined || provider === 'failed',
  };
}
