import {
  useEffect,
  useImperativeHandle,
  useRef,
  type ComponentRef,
  type ReactNode,
  type Ref,
} from 'react';
import { KeyboardAvoidingView, Platform, View } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';

import { useMakesRoomForKeyboard, useReturnToPlace } from './coveredPages';
import { CreditCardStatusBanner } from './CreditCardStatusBanner';
import { Header } from './Header';
import { reveal, RevealContext, ScrollByContext } from './pageScrolling';
import { SafeArea } from './SafeArea';
import { SightContext, useSight } from './sight';
import { useInFront } from './useInFront';
import { COLUMN } from '@/components/kit/layout/column';
import { InColumnContext } from '@/components/kit/layout/columnReach';
import { Headingtext } from '@/components/kit/text/Headingtext';
import { READ_BY_KEYBOARD } from '@/components/kit/lists/readByKeyboard';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { SHADOWS, tailwind } from '@/components/kit/style';

type ScrollArea = ComponentRef<typeof ScrollView>;

export type ScrollRef = Ref<ScrollArea>;

export interface PageProps {
  children?: ReactNode;
  /** Buttons in a bar that stays in sight, below what scrolls and above Android's keyboard. */
  footer?: ReactNode;
  header?: ReactNode;
  headerVisible?: boolean;
  /** A centred heading at the top of the page. */
  headingText?: string;
  /** Warns at the top of the page when the card on file expires. */
  showCCExpiry?: boolean;
  skeleton?: ReactNode;
  /** Shows the skeleton in place of the children. */
  showSkeleton?: boolean;
  /** Off for children that scroll by themselves, such as a list. */
  isScrollView?: boolean;
  scrollEnabled?: boolean;
  /** There is nothing to press in the content that scrolls. */
  isReadOnly?: boolean;
  /** Off: the children alone, without scrolling, banner and heading. */
  isKeyboardAvoidingView?: boolean;
  /** White from edge to edge. */
  isFullWidth?: boolean;
  /** Holds dishes, which use all the room of a tablet. */
  isWide?: boolean;
  /** At its very top it doesn't scroll away from what comes late: that is news to be read. */
  staysAtTop?: boolean;
  /** Classes of the scrolling area. */
  classes?: string;
  /** Classes of its content. */
  scrollViewContentContainerStyles?: string;
  /** A sheet lies over the page. */
  isCovered?: boolean;
  /** The tab bar below keeps clear of the bottom edge. */
  hasTabs?: boolean;
  testID?: string;
  ref?: ScrollRef;
  scrollViewRef?: ScrollRef;
}

const ALL_EDGES: readonly Edge[] = ['top', 'right', 'bottom', 'left'];
const EDGES_ABOVE_TABS: readonly Edge[] = ['top', 'right', 'left'];

/** The frame in which every screen stands. */
export function Page({
  children,
  footer,
  header,
  headerVisible = false,
  headingText = '',
  showCCExpiry = false,
  skeleton,
  showSkeleton = false,
  isScrollView = true,
  scrollEnabled = true,
  isReadOnly = false,
  isKeyboardAvoidingView = true,
  isFullWidth = false,
  isWide = false,
  staysAtTop = false,
  classes = '',
  scrollViewContentContainerStyles = '',
  isCovered = false,
  hasTabs = false,
  testID = '',
  scrollViewRef,
  ref = scrollViewRef,
}: PageProps) {
  const area = useRef<ScrollArea>(null);
  useImperativeHandle<ScrollArea | null, ScrollArea | null>(ref, () => area.current);
  const offset = useRef(0);
  const hasScrollArea = isScrollView || showSkeleton;
  useEffect(() => {
    // A new area begins at its top.
    offset.current = 0;
  }, [hasScrollArea]);
  const { watch, handlers } = useSight(area, isCovered);
  const isInFront = useInFront();
  const makesRoomForKeyboard = useMakesRoomForKeyboard();
  useReturnToPlace(area, offset);
  const scrollBy = (distance: number) => {
    if (!isInFront() || (staysAtTop && offset.current <= 0)) return;
    area.current?.scrollTo({ y: Math.max(0, offset.current + distance), animated: false });
  };
  const ground = isFullWidth ? 'bg-white' : 'bg-grey-light px-4 pt-2';
  const body = hasScrollArea ? (
    <ScrollView
      ref={area}
      {...((isReadOnly || showSkeleton) && READ_BY_KEYBOARD)}
      scrollEnabled={scrollEnabled}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets={makesRoomForKeyboard}
      scrollEventThrottle={16}
      {...handlers}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        handlers.onScroll(event);
      }}
      style={tailwind(`${ground} ${classes}`)}
      contentContainerStyle={[
        !isWide && COLUMN,
        tailwind(`flex-grow pb-4 ${scrollViewContentContainerStyles}`),
      ]}
    >
      {showCCExpiry && <CreditCardStatusBanner />}
      {headingText !== '' && <Headingtext text={headingText} />}
      <RevealContext value={(part) => reveal(area.current, part)}>
        <ScrollByContext value={scrollBy}>
          <SightContext value={watch}>
            <InColumnContext value={!isWide}>{showSkeleton ? skeleton : children}</InColumnContext>
          </SightContext>
        </ScrollByContext>
      </RevealContext>
    </ScrollView>
  ) : (
    children
  );
  return (
    <SafeArea
      testID={testID}
      edges={hasTabs ? EDGES_ABOVE_TABS : ALL_EDGES}
      style={tailwind('flex-1 bg-white')}
    >
      {headerVisible && (header ?? <Header />)}
      {isKeyboardAvoidingView ? (
        // On iOS the scrolling area makes room for the keyboard by itself.
        <KeyboardAvoidingView
          behavior={Platform.OS === 'ios' ? undefined : 'padding'}
          style={tailwind('flex-1')}
        >
          {body}
          {!!footer && (
            <View style={[tailwind('bg-white'), SHADOWS.bottomBar]}>
              <View style={[COLUMN, tailwind('gap-3 px-4 py-3')]}>{footer}</View>
            </View>
          )}
        </KeyboardAvoidingView>
      ) : (
        children
      )}
    </SafeArea>
  );
}
