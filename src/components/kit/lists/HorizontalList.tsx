import { useEffect, useRef, useState, type ReactElement, type Ref } from 'react';
import {
  View,
  type FlatList as PlatformList,
  type ListRenderItem,
  type ScrollViewProps,
} from 'react-native';

import { IS_IOS } from '@/services/device/platform';
import { memoRenderItem, listKey } from './listItems';
import { FlatList } from './scrolling';
import { useColumnReach } from '../layout/columnReach';
import { styleOf, tailwind } from '../style';

interface Props<Item> {
  data?: readonly Item[];
  renderItem?: ListRenderItem<Item>;
  keyExtractor?: (item: Item, index: number) => string;
  /** Keeps 12 points between the items. */
  showSeparator?: boolean;
  /** Stands in the middle when the list first has items. For cards of `CARD_LENGTH`. */
  initialCenteredIndex?: number;
  /** Stands at the start when the list first shows. For cards of `CARD_LENGTH`. */
  initialScrollIndex?: number;
  initialNumberToRender?: number;
  /** iOS */
  contentOffset?: ScrollViewProps['contentOffset'];
  /** iOS: the list comes to rest at multiples of it. */
  snapToInverval?: number;
  /** Lets the screen scroll the list; the list then centres nothing by itself. */
  scrollViewRef?: Ref<PlatformList<Item>>;
  listClasses?: string;
  /** Of the empty place before the first item. */
  headerClasses?: string;
  /** With more than one, the items stand in a grid that does not scroll sideways. */
  numberOfColumns?: number;
  onListRefresh?: () => void;
  refreshing?: boolean;
  emptyListComponent?: ReactElement;
  /** How many screens full of items are drawn. */
  windowSize?: number;
  testID?: string;
}

/** The length for which a list can jump to a card that it has not drawn yet. */
const CARD_LENGTH = 250;
const GAP = 12;
/** Of the page around the list. */
const MARGIN = 16;

const NO_ITEMS: readonly never[] = [];
const NOTHING = () => null;

/** A carousel that reaches the edges of the screen. */
export function HorizontalList<Item>({
  data = NO_ITEMS,
  renderItem = NOTHING,
  keyExtractor = listKey,
  showSeparator = false,
  initialCenteredIndex,
  initialScrollIndex,
  initialNumberToRender,
  snapToInverval = 0,
  scrollViewRef,
  listClasses = '',
  headerClasses,
  numberOfColumns = 1,
  onListRefresh,
  refreshing = false,
  emptyListComponent,
  windowSize = 6,
  ...list
}: Props<Item>) {
  const [ref, setCount] = useCentering<Item>(initialCenteredIndex);
  const reach = useColumnReach();
  const jumps = initialScrollIndex !== undefined || initialCenteredIndex !== undefined;
  return (
    <FlatList
      {...list}
      // Another number of items is another list, which starts at its beginning. A screen that scrolls the
      // list itself keeps the cards that are there.
      key={`${scrollViewRef ? '' : data.length}-${numberOfColumns}`}
      ref={scrollViewRef ?? ref}
      onLayout={initialCenteredIndex !== undefined ? () => setCount(data.length) : undefined}
      horizontal={numberOfColumns === 1}
      scrollsToTop={false}
      numColumns={numberOfColumns}
      ListHeaderComponent={headerClasses ? <View style={tailwind(headerClasses)} /> : undefined}
      data={data}
      renderItem={memoRenderItem(renderItem)}
      keyExtractor={keyExtractor}
      // Cards of other lengths are measured: a guess would make them jump while they scroll.
      getItemLayout={jumps ? cardLayout : undefined}
      initialScrollIndex={initialScrollIndex}
      initialNumToRender={initialNumberToRender}
      ItemSeparatorComponent={showSeparator ? Gap : undefined}
      ListEmptyComponent={emptyListComponent}
      onRefresh={onListRefresh}
      refreshing={refreshing}
      style={styleOf(
        `-mx-4 flex-grow-0 flex-shrink-0 ${listClasses}`,
        reach > 0 && { marginLeft: -MARGIN - reach, marginRight: -MARGIN - reach },
      )}
      contentContainerStyle={styleOf(
        'pl-4 pr-8 pb-1',
        reach > 0 && { paddingLeft: MARGIN + reach, paddingRight: 2 * MARGIN + reach },
      )}
      decelerationRate="fast"
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      snapToInterval={IS_IOS && snapToInverval > 0 ? snapToInverval : undefined}
      windowSize={windowSize}
    />
  );
}

const Gap = () => <View style={{ width: GAP }} />;

const cardLayout = (_: unknown, index: number) => ({
  index,
  length: CARD_LENGTH,
  offset: index * (CARD_LENGTH + GAP),
});

/** Shows the card in the middle, once. It is told how many cards the list has when that is laid out. */
function useCentering<Item>(index: number | undefined) {
  const ref = useRef<PlatformList<Item>>(null);
  const isDone = useRef(false);
  // Before, the list takes itself to have no width, and the card would stand half a screen too far left.
  const [count, setCount] = useState(0);
  useEffect(() => {
    if (index === undefined || count === 0 || isDone.current) return undefined;
    const timer = setTimeout(() => {
      isDone.current = true;
      if (index >= count) return;
      const viewOffset = IS_IOS ? -25 : -50;
      ref.current?.scrollToIndex({ index, animated: false, viewPosition: 0.5, viewOffset });
    }, 100);
    return () => clearTimeout(timer);
  }, [count, index]);
  return [ref, setCount] as const;
}
