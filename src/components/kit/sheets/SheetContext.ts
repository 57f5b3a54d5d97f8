import { createContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface BottomSheetHeaderProps {
  showBackButton?: boolean;
  onBackButtonPress?: () => void;
  headerStyles?: StyleProp<ViewStyle>;
  /** Runs for the cross, which without it closes the sheet. */
  onDismiss?: () => void;
}

interface SheetControls {
  /** Closes the sheet, whatever its owner thinks of it. */
  dismiss: () => void;
  /** What the backdrop, the cross and Escape do. */
  requestClose: () => void;
  /** The body of the sheet scrolls, so nothing inside it has to. */
  doesBodyScroll?: boolean;
  header?: BottomSheetHeaderProps;
}

/** For what stands inside a sheet. */
export const SheetContext = createContext<SheetControls | undefined>(undefined);
