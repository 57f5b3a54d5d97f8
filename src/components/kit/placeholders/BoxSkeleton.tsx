import { View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';

import { Shimmer } from './Shimmer';
import { styleOf } from '../style';

interface Props {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  /** Of the box around the block. */
  classes?: string;
  styles?: StyleProp<ViewStyle>;
}

/** Stands for a picture, a card, a button. */
export const BoxSkeleton = ({
  width = '100%',
  height = 80,
  borderRadius = 8,
  classes = '',
  styles,
}: Props) => (
  <View style={[{ width }, styleOf(classes, styles)]}>
    <Shimmer style={{ height, borderRadius }} />
  </View>
);
