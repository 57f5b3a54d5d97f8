import { useEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { Easing, View } from 'react-native';
import type { ToastConfigParams, ToastTimingAnimationConfig } from 'react-native-toast-message';

import { tailwind } from '../style';
import { useUnreachable } from '../overlays/useUnreachable';
import { ErrorToast } from './ErrorToast';
import { SuccessToast } from './SuccessToast';

/** How a toast comes and goes. */
export const MOVEMENT = {
  type: 'timing',
  duration: 300,
  easing: Easing.out(Easing.cubic),
} satisfies ToastTimingAnimationConfig;

/** The host keeps the last toast beyond the edge of the screen, where nobody should come upon it. */
function Place({ isVisible, children }: { isVisible: boolean; children: ReactNode }) {
  // It rises across the tab bar, and must not catch a press that is meant for a tab.
  const [hasArrived, setHasArrived] = useState(false);
  useEffect(() => {
    if (!isVisible) return undefined;
    const timer = setTimeout(() => setHasArrived(true), MOVEMENT.duration);
    return () => {
      clearTimeout(timer);
      setHasArrived(false);
    };
  }, [isVisible]);
  return (
    <View
      pointerEvents={hasArrived ? 'box-none' : 'none'}
      ref={useUnreachable(!isVisible)}
      aria-hidden={!isVisible}
      style={tailwind('w-full items-center')}
    >
      {children}
    </View>
  );
}

const success = ({ isVisible, props }: ToastConfigParams<ComponentProps<typeof SuccessToast>>) => (
  <Place isVisible={isVisible}>
    <SuccessToast {...props} />
  </Place>
);

/** What the toast host draws for each type. */
export const toastConfig = {
  success,
  info: success,
  error: ({ isVisible, props }: ToastConfigParams<ComponentProps<typeof ErrorToast>>) => (
    <Place isVisible={isVisible}>
      <ErrorToast {...props} />
    </Place>
  ),
};
