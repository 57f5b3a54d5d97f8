import { createContext } from 'react';

import type { BottomSheetHeaderProps } from '../BottomSheetHeader';

interface SheetControls {
  /** Closes the sheet, whatever its owner thinks of it. */
  dismiss: () => void;
  /** What the backdrop, the cross and Escape do. */
  requestClose: () => void;
  /** Then nothing in it needs to. */
  doesBodyScroll?: boolean;
  header?: BottomSheetHeaderProps;
}

/** For what stands inside a sheet. */
export const SheetContext = createContext<SheetControls | undefined>(undefined);
