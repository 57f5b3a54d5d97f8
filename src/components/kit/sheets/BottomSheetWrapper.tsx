import {
  memo,
  useContext,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
  type Ref,
} from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottomSheetHeader } from './BottomSheetHeader';
import { InlineHandle } from './InlineHandle';
import { Sheet, type SheetMethods, type SheetProps } from './Sheet';
import { SheetContext, type BottomSheetHeaderProps } from './SheetContext';
import { SheetHostContext } from './SheetHost';
import { SheetPortal } from './SheetPortal';
import { useBackPress } from '../overlays/useBackPress';
import { useClosedWithPage } from '../overlays/useClosedWithPage';

/** What the owner of a sheet holds: `const sheet = useRef<SheetHandle>(null)`. */
export interface SheetHandle {
  /** Opens a modal sheet. An inline one is open from the start. */
  present: () => void;
  snapToIndex: (index: number) => void;
  close: () => void;
  /** Without any movement. */
  forceClose: () => void;
  dismiss: () => void;
}

interface ModalProps extends SheetProps, Omit<BottomSheetHeaderProps, 'onDismiss'> {
  isModal?: true;
  /** Off, a sheet that is closed keeps what it holds until it is dismissed. */
  dismissOnClose?: boolean;
  /** A new place of rest, as an index of `snapPoints`; -1 is closed. */
  onChange?: (index: number) => void;
  /**
   * Asked for by the cross, the backdrop and Escape, which then close nothing by themselves, and
   * called again when the sheet is gone: it has to bear both.
   */
  onDismiss?: () => void;
  ref?: Ref<SheetHandle>;
}

interface InlineProps extends SheetProps {
  isModal: false;
  /** A new place of rest, as an index of `snapPoints`; -1 is closed. */
  onDismiss?: (index: number) => void;
  ref?: Ref<SheetHandle>;
}

/**
 * A sheet that rises from the bottom edge. A modal one shows when its owner calls `present()`; an
 * inline one is part of the screen and open at once: it stands beside the page, not inside.
 */
export const BottomSheetWrapper = (props: ModalProps | InlineProps) =>
  props.isModal === false ? <InlineSheet {...props} /> : <ModalSheet {...props} />;

/** @public */
export default memo(BottomSheetWrapper);

/**
 * A module runs when it is first named. This one brings a large library: left to the press that opens
 * the sheet, it holds that up by some 100 ms on a slow phone.
 */
const preloadSheet = () => Sheet;

function ModalSheet({
  ref,
  dismissOnClose = true,
  onChange,
  onDismiss,
  showBackButton,
  onBackButtonPress,
  headerStyles,
  ...sheet
}: ModalProps) {
  const [isPresented, setIsPresented] = useState(false);
  const [isPutAway, setIsPutAway] = useState(false);
  const isLeaving = useRef(false);
  const isTellingOwner = useRef(false);
  const methods = useRef<SheetMethods>(null);
  const insets = useSafeAreaInsets();
  const coversScreen = useContext(SheetHostContext) !== undefined;
  useEffect(() => {
    const timer = setTimeout(preloadSheet, 1_000);
    return () => clearTimeout(timer);
  }, []);
  const close = (isAtOnce: boolean) => {
    if (methods.current) methods.current.close(isAtOnce);
    // Asked to open a moment ago, and not there yet.
    else setIsPresented(false);
  };
  const leave = () => {
    setIsPresented(false);
    setIsPutAway(false);
    // The owner may close it in answer, and a sheet that has not begun to rise leaves at once.
    if (isTellingOwner.current) return;
    isTellingOwner.current = true;
    onDismiss?.();
    isTellingOwner.current = false;
  };
  const rest = (index: number) => {
    onChange?.(index);
    if (index === -1 && (dismissOnClose || isLeaving.current)) leave();
    else setIsPutAway(index === -1);
  };
  const dismiss = () => {
    isLeaving.current = true;
    if (isPutAway) leave();
    else close(false);
  };
  useImperativeHandle(ref, () => ({
    present() {
      isLeaving.current = false;
      setIsPresented(true);
      setIsPutAway(false);
      methods.current?.snapToIndex(sheet.index ?? 0);
    },
    snapToIndex: (index) => methods.current?.snapToIndex(index),
    close: () => close(false),
    forceClose() {
      // Nothing has to move for that.
      if (methods.current && dismissOnClose) rest(-1);
      else close(true);
    },
    dismiss,
  }));
  const requestClose = () => (onDismiss ? onDismiss() : dismiss());
  const goBack = showBackButton && onBackButtonPress ? onBackButtonPress : requestClose;
  useBackPress(isPresented && !isPutAway, goBack);
  useClosedWithPage(isPresented, dismiss);
  const showOverlay = !isPutAway && (sheet.showOverlay ?? true);
  const controls = {
    dismiss,
    requestClose,
    doesBodyScroll: sheet.isScrollView,
    header: { showBackButton, onBackButtonPress, headerStyles, onDismiss },
  };
  return (
    <>
      {isPresented && (
        <SheetPortal isBlocking={showOverlay}>
          <SheetContext value={controls}>
            <Sheet
              {...sheet}
              ref={methods}
              showOverlay={showOverlay}
              Handle={ModalHandle}
              handleHeight={56}
              insets={coversScreen ? insets : undefined}
              onEscape={requestClose}
              onRest={rest}
            />
          </SheetContext>
        </SheetPortal>
      )}
    </>
  );
}

function ModalHandle() {
  const sheet = useContext(SheetContext);
  return <BottomSheetHeader {...sheet?.header} />;
}

function InlineSheet({ ref, onDismiss, ...sheet }: InlineProps) {
  const methods = useRef<SheetMethods>(null);
  const close = () => methods.current?.close();
  useImperativeHandle(ref, () => ({
    present: () => methods.current?.snapToIndex(sheet.index ?? 0),
    snapToIndex: (index) => methods.current?.snapToIndex(index),
    close,
    forceClose: () => methods.current?.close(true),
    dismiss: close,
  }));
  const controls = { dismiss: close, requestClose: close, doesBodyScroll: sheet.isScrollView };
  return (
    <SheetContext value={controls}>
      <Sheet
        {...sheet}
        ref={methods}
        Handle={InlineHandle}
        handleHeight={36}
        onEscape={close}
        onRest={(index) => onDismiss?.(index)}
      />
    </SheetContext>
  );
}
