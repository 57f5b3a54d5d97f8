import type { StyleProp, ViewStyle } from 'react-native';

import { Shimmer } from './Shimmer';

interface Props extends ViewStyle {
  style?: StyleProp<ViewStyle>;
}

/** Stands for a line of text. Margins and alignment can be given as they are: `alignSelf="center"`. */
export const TextItemSkeleton = ({ style, ...layout }: Props) => (
  <Shimmer style={[LINE, layout, style]} />
);

const LINE = { width: '80%', height: 20, borderRadius: 12 } as const;
