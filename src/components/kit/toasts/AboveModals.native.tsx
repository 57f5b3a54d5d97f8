import { Fragment, type ReactNode } from 'react';
import { FullWindowOverlay } from 'react-native-screens';

import { IS_IOS } from '@/services/device/platform';

/** An iPhone shows modals over all that the app draws: a toast would lie dimmed beneath them. */
export const AboveModals = IS_IOS ? WindowOverlay : Fragment;

function WindowOverlay({ children }: { children: ReactNode }) {
  return (
    // As a modal of its own it would keep screen readers from everything else.
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>
      {children}
    </FullWindowOverlay>
  );
}
