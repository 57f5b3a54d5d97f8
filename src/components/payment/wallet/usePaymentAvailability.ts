import { useEffect, useState } from 'react';

import { IS_IOS } from '@/services/device/platform';
import { payment } from '@/services/payment';
import { usePaymentProvider } from '../usePaymentProvider';

/** Which wallet the phone has. One that can't be asked has none. */
export function usePaymentAvailability() {
  const provider = usePaymentProvider();
  const [hasWallet, setHasWallet] = useState<boolean>();
  useEffect(() => {
    if (provider !== 'ready') return;
    payment.isWalletSupported().then(setHasWallet, () => setHasWallet(false));
  }, [provider]);

  return {
    isApplePaySupported: IS_IOS && !!hasWallet,
    isGooglePaySupported: !IS_IOS && !!hasWallet,
    noNativePaySupport: !hasWallet,
    paymentAvailabilityChecked: hasWallet !== undefined || provider === 'failed',
  };
}
