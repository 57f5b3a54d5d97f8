import { useContext, useRef, type ReactNode } from 'react';
import { View, type LayoutRectangle, type StyleProp, type ViewStyle } from 'react-native';

import { ScrollByContext } from './pageScrolling';

interface Props {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * The part of a page in which something may come late, such as a banner. What stands below stays under
 * the finger: the page scrolls by as much as the part grows.
 */
export function GrowingPart({ children, style }: Props) {
  const scrollBy = useContext(ScrollByContext);
  const last = useRef<LayoutRectangle>(undefined);
  return (
    <View
      style={style}
      onLayout={({ nativeEvent: { layout } }) => {
        // In a window of another width everything is laid out anew.
        const growth = last.current?.width === layout.width && layout.height - last.current.height;
        last.current = layout;
        if (growth) scrollBy(growth);
      }}
    >
      {children}
    </View>
  );
}
