import { useEffect, useLayoutEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast, { type ToastShowParams } from 'react-native-toast-message';

import { IS_IOS } from '@/services/device/platform';
import { toast } from '@/services/toast';
import { AboveModals } from './AboveModals';
import { showErrorToast, showToast, wakeForToast } from './showToast';
import { MOVEMENT, toastConfig } from './toastConfig';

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
  const { bottom } = useSafeAreaInsets();
  const bottomOffset = ABOVE_TABS + Math.max(ROOM_BELOW_TABS, bottom);
  return (
    first && (
      <AboveModals>
        <Toast config={toastConfig} bottomOffset={bottomOffset} animationConfig={MOVEMENT} />
      </AboveModals>
    )
  );
}

const ABOVE_TABS = IS_IOS ? 66 : 60;
/** What the tab bar leaves at least; Android's three buttons take more. */
const ROOM_BELOW_TABS = IS_IOS ? 34 : 16;
