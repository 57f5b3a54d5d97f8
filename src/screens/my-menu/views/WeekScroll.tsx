import { useEffect, useRef, useState, type ComponentRef, type ReactNode } from 'react';
import { View, type LayoutChangeEvent, type ScrollView, type ViewStyle } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { AboveContext, PinningScrollView } from '../list/PinningScrollView';
import { useIsScrolled } from './useIsScrolled';
import { WeekHeading } from './WeekHeading';
import { WeekTop, type ViewProps } from './WeekTop';

interface Props extends ViewProps {
  children: ReactNode;
  bottomInset?: number;
}

/** The page of a view that holds no long list. Every week begins at its top. */
export function WeekScroll({ children, bottomInset = 16, ...view }: Props) {
  const { week } = view;
  const { isScrolled, onScroll } = useIsScrolled();
  const scrollView = useRef<ComponentRef<typeof ScrollView>>(null);
  useEffect(() => scrollView.current?.scrollTo({ y: 0, animated: false }), [week.date]);
  const { lostHeight, onLayout } = useLostHeight(isScrolled);
  const above = {
    top: <WeekTop {...view} />,
    pinned: week.view !== 'pastOrders' && (
      <View onLayout={onLayout}>
        <WeekHeading week={week} isPinned={isScrolled} />
      </View>
    ),
  };
  return (
    <AboveContext value={above}>
      <PinningScrollView
        ref={scrollView}
        onScroll={onScroll}
        style={[tailwind('bg-grey-light'), UNANCHORED]}
        contentContainerStyle={{ paddingBottom: bottomInset }}
      >
        <View style={{ paddingTop: lostHeight }}>{children}</View>
      </PinningScrollView>
    </AboveContext>
  );
}

/** A browser would make up for the lost height too, and so pin and release the heading for ever. */
const UNANCHORED = { overflowAnchor: 'none' } as ViewStyle;

/** A pinned heading drops its buttons. What it loses is made up for, or the page would jump. */
function useLostHeight(isPinned: boolean) {
  const [resting, setResting] = useState(0);
  const [pinned, setPinned] = useState(Infinity);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    (isPinned ? setPinned : setResting)(layout.height);
  return { lostHeight: isPinned ? Math.max(0, resting - pinned) : 0, onLayout };
}
