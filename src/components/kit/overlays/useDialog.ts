import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

import { lastPressed } from '../buttons/lastPressed';
import { successorOf } from '../focus/rememberFocus';
import { latestLead } from '../focus/useReadFirst';
import { useDialogKeys, type Dialog } from './useDialogKeys';

/** By then a dialog has risen, or gone, and what it covered can be reached. */
const MOVEMENT = 500;

/**
 * What makes a view a dialog. One that covers the screen keeps screen readers and the keyboard from
 * everything else: it takes them, and gives them back to where they were, or to what it led to.
 */
export function useDialog(dialog: Dialog) {
  const { isModal } = dialog;
  const ref = useDialogKeys(dialog);
  useEffect(() => {
    if (Platform.OS === 'web' || !isModal) return undefined;
    const opener = lastPressed();
    const before = latestLead();
    // Taken before the wait: a test may have ended after it, and its modules with it.
    const { sendAccessibilityEvent } = AccessibilityInfo;
    const readFrom = (view?: typeof opener | null) => view && sendAccessibilityEvent(view, 'focus');
    const timer = setTimeout(() => readFrom(ref.current), MOVEMENT);
    return () => {
      clearTimeout(timer);
      setTimeout(() => {
        const now = latestLead();
        readFrom(now !== before ? now?.heading : opener && (successorOf(opener) ?? opener));
      }, MOVEMENT);
    };
  }, [isModal, ref]);
  return {
    ref,
    role: 'dialog',
    'aria-modal': isModal,
    // An iPhone does not know the line above.
    accessibilityViewIsModal: isModal,
    tabIndex: -1,
  } as const;
}
