import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { styleOf } from '@/components/kit/style';

interface Props {
  children?: ReactNode;
  /** As wide as the page, with square corners. */
  fullWidth?: boolean;
  /** Replaces the shadow. An empty object removes it. */
  shadowProps?: ViewStyle;
  classes?: string;
  styles?: StyleProp<ViewStyle>;
  testID?: string;
}

const SHADOW = { boxShadow: '2px 3px 7px rgba(0, 0, 0, 0.14)' };

/** A white box without margins or padding of its own. */
export function DefaultCard({
  children,
  fullWidth = false,
  shadowProps = SHADOW,
  classes = '',
  styles,
  testID,
}: Props) {
  const own = `bg-white flex-col z-10 ${fullWidth ? '-mx-4' : 'rounded-md'}`;
  return (
    <View testID={testID} style={[shadowProps, styleOf(`${own} ${classes}`, styles)]}>
      {children}
    </View>
  );
}
