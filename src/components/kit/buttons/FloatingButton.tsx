import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IS_IOS } from '@/services/device/platform';
import { COLUMN } from '../layout/column';
import { SHADOWS, tailwind } from '../style';

interface Props {
  children?: ReactNode;
  /** Of what stands in the bar. */
  classes?: string;
  /** Of the bar itself. */
  classesContainer?: string;
  testID?: string;
}

/** The white bar at the bottom of a screen that holds its main action. */
export function FloatingButton({
  children,
  classes = '',
  classesContainer = '',
  testID = '',
}: Props) {
  return (
    <View
      testID={testID}
      style={[BAR, tailwind(`absolute left-0 right-0 bg-white ${classesContainer}`)]}
    >
      <View style={[COLUMN, tailwind(`px-4 pt-4 ${classes}`)]}>{children}</View>
    </View>
  );
}

const BAR = { ...SHADOWS.bottomBar, bottom: IS_IOS ? 12 : 0 };
