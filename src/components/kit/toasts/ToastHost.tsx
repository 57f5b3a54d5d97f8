import { useEffect, useLayoutEffect, useState } from 'react';
import Toast, { type ToastShowParams } from 'react-native-toast-message';

import { IS_IOS } from '@/services/device/platform';
import { toast } from '@/services/toast';
import { showErrorToast, showToast, wakeForToast } from './showToast';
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
  // The library draws a toast in advance, which the start has no time for: it comes with the first.
  const [first, setFirst] = useState<ToastShowParams>();
  useLayoutEffect(() => (first ? Toast.show(first) : wakeForToast(setFirst)), [first]);
  return first && <Toast config={toastConfig} bottomOffset={ABOVE_TABS} />;
}

const ABOVE_TABS = IS_IOS ? 100 : 76;
