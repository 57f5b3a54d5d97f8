import { createContext, useContext, type ComponentRef, type ReactNode, type Ref } from 'react';
import { Platform, ScrollView, View, type ScrollViewProps } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { PinnedHeader } from './PinnedHeader';

export interface Above {
  /** Scrolls away. */
  top?: ReactNode;
  /** Comes to rest at the upper edge. */
  pinned?: ReactNode;
  onTopHeight?: (height: number) => void;
}

/**
 * What stands above the content. It comes by context, so that a virtual list can take this scroll
 * view for its own: the list's own pinning would draw a second copy of the tabs and pills.
 */
export const AboveContext = createContext<Above>({});

const PINNED = [1];

interface Props extends ScrollViewProps {
  ref?: Ref<ComponentRef<typeof ScrollView>>;
}

/** The one thing that scrolls on a page of the menu. */
export function PinningScrollView({
  children,
  onScroll,
  contentContainerStyle,
  ...scrollView
}: Props) {
  const { top, pinned, onTopHeight } = useContext(AboveContext);
  return (
    <ScrollView
      {...scrollView}
      onScroll={(event) => {
        // A browser tells once more when scrolling has ended. Covered by then, it reads the top.
        if (event.nativeEvent.layoutMeasurement.height > 0) onScroll?.(event);
      }}
      stickyHeaderIndices={PINNED}
      StickyHeaderComponent={Platform.OS === 'android' ? PinnedHeader : undefined}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={12}
      // What an empty menu shows gets all the room.
      contentContainerStyle={[tailwind('flex-grow'), contentContainerStyle]}
    >
      <View
        style={tailwind('bg-white')}
        onLayout={({ nativeEvent }) => onTopHeight?.(nativeEvent.layout.height)}
      >
        {top}
      </View>
      <View>{pinned}</View>
      <View style={tailwind('flex-grow')}>{children}</View>
    </ScrollView>
  );
}
