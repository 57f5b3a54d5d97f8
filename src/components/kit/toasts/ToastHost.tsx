import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast, { type ToastShowParams } from 'react-native-toast-message';

import { IS_IOS } from '@/services/device/platform';
import { toast } from '@/services/toast';
import { announce } from '../announce';
import { AboveModals } from './AboveModals';
import { drawToasts, showErrorToast, showToast } from './showToast';
import { MOVEMENT, toastConfig } from './toastConfig';

/**
 * Draws the toasts of the whole app, those that middlewares ask for too. Each has a place of its own,
 * which goes with it: on an iPhone, a modal that opened meanwhile lies above an older one.
 */
export function ToastHost() {
  useEffect(
    () =>
      toast.takeOrders(({ type, text, position }) => {
        if (type === 'error') showErrorToast({ text, position });
        else if (type === 'spoken') announce(text ?? '');
        else showToast(text, position, type);
      }),
    [],
  );
  const count = useRef(0);
  const [shown, setShown] = useState<{ order: ToastShowParams; key: number }>();
  useLayoutEffect(
    () =>
      drawToasts((order) => {
        count.current += 1;
        setShown({ order, key: count.current });
      }),
    [],
  );
  if (!shown) return null;
  const remove = () => setShown((last) => (last === shown ? undefined : last));
  return <ShownToast key={shown.key} order={shown.order} onGone={remove} />;
}

function ShownToast({ order, onGone }: { order: ToastShowParams; onGone: () => void }) {
  const { top, bottom } = useSafeAreaInsets();
  const show = useEffectEvent(() =>
    Toast.show({
      ...order,
      // Counted from the edge of the glass, where the clock is.
      topOffset: top + (order.topOffset ?? 0),
      onHide: () => setTimeout(onGone, MOVEMENT.duration),
    }),
  );
  useLayoutEffect(() => show(), []);
  const bottomOffset = ABOVE_TABS + Math.max(ROOM_BELOW_TABS, bottom);
  return (
    <AboveModals>
      <Toast config={toastConfig} bottomOffset={bottomOffset} animationConfig={MOVEMENT} />
    </AboveModals>
  );
}

const ABOVE_TABS = IS_IOS ? 66 : 60;
/** What the tab bar leaves at least; Android's three buttons take more. */
const ROOM_BELOW_TABS = IS_IOS ? 34 : 16;
