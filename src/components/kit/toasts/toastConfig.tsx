import { useEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { Easing, Platform, View } from 'react-native';
import type { ToastConfigParams, ToastTimingAnimationConfig } from 'react-native-toast-message';

import { tailwind } from '../style';
import { useInert } from '../overlays/useInert';
import { ErrorToast } from './ErrorToast';
import { SuccessToast } from './SuccessToast';

/** How a toast comes and goes. */
export const MOVEMENT = {
  type: 'timing',
  duration: 300,
  easing: Easing.out(Easing.cubic),
} satisfies ToastTimingAnimationConfig;

interface PlaceProps {
  isVisible: boolean;
  /** Its words are read out as it comes. */
  isAnnounced?: boolean;
  children: ReactNode;
}

/** The host keeps the last toast beyond the edge of the screen, where nobody should come upon it. */
function Place({ isVisible, isAnnounced = false, children }: PlaceProps) {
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
      ref={useInert(!isVisible)}
      // An iPhone's screen reader would be led to it, and lose its place when the toast goes.
      aria-hidden={!isVisible || (isAnnounced && Platform.OS === 'ios')}
      style={tailwind('w-full items-center')}
    >
      {children}
    </View>
  );
}

const success = ({ isVisible, props }: ToastConfigParams<ComponentProps<typeof SuccessToast>>) => (
  <Place isVisible={isVisible} isAnnounced={typeof props.text === 'string'}>
    <SuccessToast {...props} />
  </Place>
);

/** What the toast host draws for each type. */
export const toastConfig = {
  success,
  info: success,
  error: ({ isVisible, props }: ToastConfigParams<ComponentProps<typeof ErrorToast>>) => (
    <Place isVisible={isVisible} isAnnounced>
      <ErrorToast {...props} />
    </Place>
  ),
};
