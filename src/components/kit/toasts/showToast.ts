import type { ComponentProps, ReactNode } from 'react';
import { Platform } from 'react-native';
import type { ToastPosition, ToastShowParams } from 'react-native-toast-message';

import translate from '@/i18n';
import { announce } from '../announce';
import type { ErrorToast } from './ErrorToast';

export type ToastType = 'success' | 'error' | 'info';

export interface ErrorToastOptions extends Omit<ComponentProps<typeof ErrorToast>, 'onPressClose'> {
  position?: ToastPosition;
}

/** How far below the top edge a toast stands. */
export const tostOffsetValues = { top: 60 };

const INFO_TIME = 8_000;

type Draw = (toast: ToastShowParams) => void;

let drawToast: Draw | undefined;

/** The host gets the toasts until it calls the function that it gets back. */
export function drawToasts(draw: Draw): () => void {
  drawToast = draw;
  return () => {
    if (drawToast === draw) drawToast = undefined;
  };
}

function show(type: ToastType, props: object, position: ToastPosition, visibilityTime?: number) {
  drawToast?.({
    type,
    props,
    position,
    topOffset: tostOffsetValues.top,
    ...(visibilityTime && { visibilityTime }),
  });
  // Phones say nothing of what appears by itself. Browsers know a toast by its role.
  if (Platform.OS !== 'web' && 'text' in props && typeof props.text === 'string') {
    announce(props.text);
  }
}

/** Without a text: "something went wrong". */
export function showErrorToast({
  text,
  position = 'bottom',
  classes,
  textClasses,
  color = '#FFF',
  showErrorIcon = false,
}: ErrorToastOptions = {}) {
  const message = text || translate('toast.error');
  show('error', { text: message, classes, textClasses, color, showErrorIcon }, position);
}

/** @public */
export const showSuccessToast = (text: ReactNode, position: ToastPosition = 'bottom') =>
  show('success', { text }, position);

/** Stays long enough to be read twice. */
export const showInfoToast = (text: ReactNode, position: ToastPosition = 'top') =>
  show('info', { text }, position, INFO_TIME);

export const showToast = (
  text: ReactNode,
  position: ToastPosition = 'top',
  type: ToastType = 'success',
) => show(type, { text }, position);
