import type { ReactNode } from 'react';
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';

export interface SummaryCardProps {
  classes?: string;
  /** Called with the card's distance from the top of its parent, so that a page can scroll to it. */
  setSectionPosition?: (y: number) => void;
}

/** The white card around each part of a subscription's summary. */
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
