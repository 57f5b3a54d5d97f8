/*
 * Maps each toast type to the component that draws it. Success and info share one component and
 * error has its own; both unwrap `props` from the host's parameters and spread them.
 */
import type { ComponentProps } from 'react';
import type { ToastConfigParams } from 'react-native-toast-message';

import { ErrorToast } from './ErrorToast';
import { SuccessToast } from './SuccessToast';

const success = ({ props }: ToastConfigParams<ComponentProps<typeof SuccessToast>>) => (
  <SuccessToast {...props} />
);

/** What the toast host draws for each type. */
export const toastConfig = {
  success,
  info: success,
  error: ({ props }: ToastConfigParams<ComponentProps<typeof ErrorToast>>) => (
    <ErrorToast {...props} />
  ),
};
