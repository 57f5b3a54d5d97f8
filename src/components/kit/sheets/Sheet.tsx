import BottomSheet, {
  BottomSheetView,
  type BottomSheetBackgroundProps,
  type BottomSheetScrollViewMethods,
} from '@gorhom/bottom-sheet';
import {
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLUMN_WIDTH } from '../layout/column';
import { tailwind } from '../style';
import { useDialog } from '../overlays/useDialog';
import { restPositions, type SnapPoint } from './restPositions';
import { SheetBackdrop } from './SheetBackdrop';
import { SheetScrollView } from './SheetScrollView';
import { useAndroidKeyboard } from './useAndroidKeyboard';
import { useClosing } from './useClosing';
import { RAISING_BODY } from './useRaisingBody';
import { useSending } from './useSending';

export type SheetBody = BottomSheetScrollViewMethods;

/** What callers can set on every sheet. */
export interface SheetProps {
  children?: ReactNode;
  /** Where the sheet can rest: points, or shares of the screen's height. */
  snapPoints: readonly SnapPoint[];
  /** The one of them at which it opens. */
  index?: number;
  /** Darkens the screen behind; without it that stays usable. */
  showOverlay?: boolean;
  panToClose?: boolean;
  /** Only the handle lowers it. Otherwise a quick scroll back to the top of its body can close it. */
  isLoweredByHandle?: boolean;
  /** The body scrolls. */
  isScrollView?: boolean;
  scrollEnabled?: boolean;
  /** For scrolling such a body from outside. */
  bodyRef?: Ref<SheetBody>;
  /** Never higher than its content. */
  enableDynamicSizing?: boolean;
  /** The height of a bar at the foot of the page: the sheet stands on it instead of covering it. */
  clearance?: number;
  styles?: StyleProp<ViewStyle>;
  keyboardBehavior?: 'interactive' | 'extend' | 'fillParent';
  keyboardBlurBehavior?: 'none' | 'restore';
  /** Whether the room of the sheet shrinks for Android's keyboard, or the sheet moves up. */
  android_keyboardInputMode?: 'adjustResize' | 'adjustPan';
  /** What the sheet is about, for screen readers. */
  accessibilityLabel?: string;
}

export interface SheetMethods {
  snapToIndex: (index: number) => void;
  close: (isAtOnce?: boolean) => void;
}

interface Props extends SheetProps {
  ref: Ref<SheetMethods>;
  Handle: () => ReactNode;
  handleHeight: number;
  /** Kept free for the phone's own bars. */
  insets?: { top: number; bottom: number };
  /** A new place of rest, as an index of `snapPoints`; -1 is closed. Not called once it has gone. */
  onRest: (index: number) => void;
  onEscape: () => void;
}

/** The sheet itself: where it rests, what is drawn around its body. */
export function Sheet({
  ref,
  children,
  snapPoints,
  index = 0,
  showOverlay = true,
  panToClose = true,
  isLoweredByHandle = false,
  isScrollView = false,
  scrollEnabled = true,
  bodyRef,
  enableDynamicSizing = false,
  clearance = 0,
  styles: sheetStyles,
  keyboardBehavior = 'interactive',
  keyboardBlurBehavior = 'none',
  android_keyboardInputMode = 'adjustResize',
  accessibilityLabel,
  Handle,
  handleHeight,
  insets = NO_INSETS,
  onRest,
  onEscape,
}: Props) {
  const { width, height } = useWindowDimensions();
  // Inside a tab there is less room than the window has.
  const [room, setRoom] = useState<number>();
  const [roomBelow, setRoomBelow] = useState(0);
  const keyboard = useAndroidKeyboard();
  const { bottom: buttonBar } = useSafeAreaInsets();
  const isResized = android_keyboardInputMode === 'adjustResize' && keyboard > 0;
  const footRoom = clearance > 0 ? 0 : insets.bottom;
  const restingInset = clearance > 0 ? clearance + insets.bottom : 0;
  const bottomInset = isResized ? Math.max(0, keyboard + buttonBar - roomBelow) : restingInset;
  const [contentHeight, setContentHeight] = useState(Infinity);
  const positions = restPositions(
    snapPoints,
    room || height,
    contentHeight + handleHeight + footRoom,
    footRoom,
    (room || height) - insets.top - restingInset,
  );
  const place = positions.placeOf(index);
  const { sheet, upperEdge, ...sending } = useSending(place, (room || height) - bottomInset);
  const hasStarted = useRef(false);
  const closing = useClosing();
  // The library tells of a movement a moment late. A sheet that was taken away meanwhile says nothing
  // more: its owner may have opened the next one, and would close that.
  const rest = (index: number) => {
    if (!closing.isGone()) onRest(index);
  };
  const finishClosing = () => {
    sheet.current?.close({ duration: 0 });
    // That counts as a closing too, which would be brought to its end once more.
    closing.forget();
    rest(-1);
  };
  useImperativeHandle(ref, () => ({
    snapToIndex(to) {
      closing.forget();
      sending.sendTo(positions.placeOf(to));
    },
    close(isAtOnce = false) {
      sending.arrive();
      // Before it has been measured the sheet has nowhere to go.
      if (!hasStarted.current) return rest(-1);
      sheet.current?.close(isAtOnce ? { duration: 0 } : undefined);
      // A busy library may not even begin.
      closing.begin(finishClosing);
    },
  }));

  const dialog = useDialog({
    isModal: showOverlay,
    close: onEscape,
    raise: () => sending.sendTo(positions.points.length - 1),
  });
  // The keyboard covers the tab bar too, which an inline sheet stands above.
  useLayoutEffect(() => {
    if (keyboard === 0) return;
    dialog.ref.current?.measureInWindow((_x, y, _width, ownHeight) =>
      setRoomBelow(height - y - ownHeight),
    );
  }, [keyboard, height, dialog.ref]);

  const body = enableDynamicSizing ? (
    <View onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}>
      {children}
    </View>
  ) : (
    children
  );
  return (
    <View
      {...dialog}
      aria-label={accessibilityLabel}
      pointerEvents="box-none"
      style={styles.dialog}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
    >
      <BottomSheet
        ref={sheet}
        index={place}
        snapPoints={positions.points}
        enableDynamicSizing={false}
        enablePanDownToClose={panToClose}
        activeOffsetY={DRAG_BEGINS}
        {...(isLoweredByHandle && RAISING_BODY)}
        animatedPosition={upperEdge}
        onAnimate={(_from, to, _fromTop, top) => {
          hasStarted.current = true;
          if (to === -1 && !sending.isSentOn(top + insets.top)) closing.begin(finishClosing);
        }}
        onChange={(reached) => {
          if (reached === -1) return;
          sending.arrive();
          rest(positions.indexAt(reached));
        }}
        // A sheet that is closed while it still rises never changed its place: only this tells of it.
        onClose={() => {
          if (sending.isSentOn()) return;
          closing.forget();
          rest(-1);
        }}
        handleComponent={Handle}
        backdropComponent={showOverlay ? SheetBackdrop : undefined}
        backgroundComponent={Ground}
        style={[{ marginHorizontal: Math.max(0, (width - COLUMN_WIDTH) / 2) }, sheetStyles]}
        topInset={insets.top}
        keyboardBehavior={keyboardBehavior}
        keyboardBlurBehavior={keyboardBlurBehavior}
        // The app draws behind the phone's bars, so Android does not resize its window: we do.
        android_keyboardInputMode={android_keyboardInputMode}
        bottomInset={bottomInset}
        // Its own words are English, and as one element it would hide what stands in it.
        accessible={null}
        accessibilityRole={null}
        accessibilityLabel={null}
      >
        {isScrollView ? (
          <SheetScrollView
            ref={bodyRef}
            scrollEnabled={scrollEnabled}
            contentContainerStyle={[tailwind('flex-grow'), { paddingBottom: footRoom }]}
          >
            {body}
          </SheetScrollView>
        ) : (
          <BottomSheetView style={[styles.body, { paddingBottom: footRoom }]}>
            {body}
          </BottomSheetView>
        )}
      </BottomSheet>
    </View>
  );
}

const Ground = ({ style }: BottomSheetBackgroundProps) => (
  <View pointerEvents="none" style={[style, tailwind('bg-white rounded-t-xl shadow-lg')]} />
);

const NO_INSETS = { top: 0, bottom: 0 };
/** In points, up or down. A swipe to the side belongs to what lies in the sheet. */
const DRAG_BEGINS: [number, number] = [-10, 10];

const styles = StyleSheet.create({
  // It takes the focus only for the keyboard's sake, and shows no ring: the controls in it do.
  dialog: { ...StyleSheet.absoluteFill, outlineWidth: 0 },
  body: { bottom: 0 },
});
