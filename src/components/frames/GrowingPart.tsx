import { useContext, useRef, useState, type ReactNode } from 'react';
import { View, type LayoutRectangle } from 'react-native';

import { ScrollByContext } from './pageScrolling';

interface Props {
  children: ReactNode;
  /** The part keeps its height when its content goes, or turns out lower than its placeholder. */
  keepsHeight?: boolean;
  /** When the part gets lower, the page stays where it is. */
  staysWhenLower?: boolean;
}

/**
 * The part of a page in which something may come late, such as a banner. What stands below stays under
 * the finger: the page scrolls by as much as the part grows, unless it `staysAtTop`.
 */
export function GrowingPart({ children, keepsHeight = false, staysWhenLower = false }: Props) {
  const scrollBy = useContext(ScrollByContext);
  const last = useRef<LayoutRectangle>(undefined);
  const [minHeight, setMinHeight] = useState<number>();
  return (
    <View
      style={keepsHeight && { minHeight }}
      onLayout={({ nativeEvent: { layout } }) => {
        // In a window of another width everything is laid out anew.
        const isTurned = !!last.current && last.current.width !== layout.width;
        const growth = isTurned || !last.current ? 0 : layout.height - last.current.height;
        last.current = layout;
        setMinHeight(isTurned ? undefined : layout.height);
        if (growth > 0 || (growth < 0 && !staysWhenLower)) scrollBy(growth);
      }}
    >
      {children}
    </View>
  );
}
