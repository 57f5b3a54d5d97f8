import type { ComponentProps, ReactNode } from 'react';
import { View } from 'react-native';
import type { ToastConfigParams } from 'react-native-toast-message';

import { tailwind } from '../style';
import { useUnreachable } from '../overlays/useUnreachable';
import { ErrorToast } from './ErrorToast';
import { SuccessToast } from './SuccessToast';

/** The host keeps the last toast beyond the edge of the screen, where nobody should come upon it. */
function Place({ isVisible, children }: { isVisible: boolean; children: ReactNode }) {
  return (
    <View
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
