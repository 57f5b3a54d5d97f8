import { useEffect, useEffectEvent } from 'react';

import { device } from '@/services/device';

/** While something is open, the back button of the phone or the browser closes it, and nothing else. */
export function useBackPress(isOpen: boolean, close: () => void) {
  const closeLatest = useEffectEvent(close);
  useEffect(() => {
    if (!isOpen) return undefined;
    return device.onBackPress(() => {
      closeLatest();
      return true;
    });
  }, [isOpen]);
}
