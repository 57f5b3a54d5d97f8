import { useEffect, useState } from 'react';
import Toast from 'react-native-toast-message';

import { IS_IOS } from '@/services/device/platform';
import { toast } from '@/services/toast';
import { showErrorToast, showToast } from '.';
import { toastConfig } from './toastConfig';

/** Draws the toasts of the whole app, those that middlewares ask for too. */
export function ToastHost() {
  useEffect(
    () =>
      toast.takeOrders(({ type, text, position }) => {
        if (type === 'error') showErrorToast({ text, position });
        else showToast(text, position, type);
      }),
    [],
  );
  // The library draws every kind of toast in advance: that can wait until the first screen shows.
  const [isAwake, setIsAwake] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsAwake(true));
    return () => clearTimeout(timer);
  }, []);
  return isAwake && <Toast config={toastConfig} bottomOffset={ABOVE_TABS} />;
}

const ABOVE_TABS = IS_IOS ? 100 : 76;
