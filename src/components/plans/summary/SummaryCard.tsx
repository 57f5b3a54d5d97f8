import type { ReactNode } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';

export interface SummaryCardProps {
  classes?: string;
  /** Is told how far down in its parent the card begins, for a page that scrolls to it. */
  setSectionPosition?: (y: number) => void;
}

/** The white box of each block that sums up a subscription. */
export const SummaryCard = ({
  classes = '',
  setSectionPosition,
  testID,
  children,
}: SummaryCardProps & { testID?: string; children: ReactNode }) => (
  <View
    testID={testID}
    style={tailwind(`p-4 gap-3 bg-white rounded-md shadow-sm ${classes}`)}
    onLayout={({ nativeEvent }) => setSectionPosition?.(nativeEvent.layout.y)}
  >
    {children}
  </View>
);
