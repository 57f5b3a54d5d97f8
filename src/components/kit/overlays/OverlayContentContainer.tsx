import type { ReactNode } from 'react';
import { StyleSheet, View, type Insets, type StyleProp, type ViewStyle } from 'react-native';

import { Pressable } from '../buttons/Pressable';
import { CloseButton } from '../buttons/CloseButton';
import { styleOf, tailwind } from '../style';
import { useDialog } from './useDialog';

interface Props {
  children: ReactNode;
  onOverlayClose?: () => void;
  isCloseEnabled?: boolean;
  closeButtonTestID?: string;
  closeButtonClasses?: string;
  hitSlop?: Insets;
  containerTestID?: string;
  classes?: string;
  styles?: StyleProp<ViewStyle>;
  /** Classes of the area in which the box stands. */
  containerStyles?: string;
  /** Dims what lies behind the box; a press there closes it. */
  showDarkOverlay?: boolean;
}

/** The white box of centred overlays. */
export function OverlayContentContainer({
  children,
  onOverlayClose,
  isCloseEnabled = true,
  closeButtonTestID = '',
  closeButtonClasses = '',
  hitSlop,
  containerTestID = '',
  classes = '',
  styles,
  containerStyles = '',
  showDarkOverlay = false,
}: Props) {
  const close = () => onOverlayClose?.();
  const canClose = isCloseEnabled || showDarkOverlay;
  const dialog = useDialog({ isModal: true, close: canClose ? close : undefined });
  const box = (
    <View
      pointerEvents="box-none"
      style={tailwind(`flex-1 w-full items-center justify-center ${containerStyles}`)}
    >
      <View
        {...dialog}
        testID={containerTestID}
        style={[
          NO_RING,
          styleOf(
            `flex-col w-full max-w-120 bg-white rounded-xl px-4 ${isCloseEnabled ? 'py-8' : ''} ${classes}`,
            styles,
          ),
        ]}
      >
        {isCloseEnabled && (
          <CloseButton
            onPress={close}
            testID={closeButtonTestID}
            classes={closeButtonClasses}
            hitSlop={hitSlop}
          />
        )}
        {children}
      </View>
    </View>
  );
  if (!showDarkOverlay) return box;
  return (
    <View style={tailwind('w-full h-full items-center justify-center')}>
      {/* Whoever can't see the dimmed ground closes the box by its cross. */}
      <Pressable style={BACKDROP} onPress={close} accessible={false} tabIndex={-1} aria-hidden />
      {box}
    </View>
  );
}

/** It takes the focus only for the keyboard's sake, and shows no ring: the controls in it do. */
const NO_RING = { outlineWidth: 0 };
const BACKDROP: ViewStyle = { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.4)' };
