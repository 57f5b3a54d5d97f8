import { useEffect, useRef, type ReactElement } from 'react';
import type { FlatList as PlatformList, ListRenderItem, StyleProp, ViewStyle } from 'react-native';

import { memoRenderItem, listKey } from './listItems';
import { FlatList } from './scrolling';
import { styleOf, tailwind } from '../style';

interface Props<Item> {
  data?: readonly Item[];
  renderItem: ListRenderItem<Item>;
  /** Begins the keys of items that have no `id`. */
  listItemKey?: string;
  /** Above 1 a grid. */
  numberOfColumns?: number;
  /** Pulling the list down calls it; `refreshing` keeps the spinner. */
  onListRefresh?: () => void;
  refreshing?: boolean;
  emptyListComponent?: ReactElement;
  ListHeaderComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
  listHeaderClasses?: string;
  listClasses?: string;
  contentContainerClasses?: string;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Off inside a page that scrolls by itself. */
  scrollEnabled?: boolean;
  nestedScrollEnabled?: boolean;
  /** How many screens full of items are drawn. */
  windowSize?: number;
  /** Back to the top whenever new data arrives. */
  backToTopOnRefresh?: boolean;
  onEndReached?: () => void;
  testID?: string;
}

const NO_ITEMS: readonly never[] = [];

/** Draws what is seen of a long list, or of a grid. */
export function VerticalList<Item>({
  data = NO_ITEMS,
  renderItem,
  listItemKey = 'item',
  numberOfColumns = 1,
  onListRefresh,
  refreshing = false,
  emptyListComponent,
  listHeaderClasses = '',
  listClasses = '',
  contentContainerClasses = '',
  contentContainerStyle,
  scrollEnabled = true,
  nestedScrollEnabled = true,
  windowSize = 6,
  backToTopOnRefresh = false,
  ...list
}: Props<Item>) {
  const ref = useRef<PlatformList<Item>>(null);
  useEffect(() => {
    if (backToTopOnRefresh) ref.current?.scrollToOffset({ offset: 0, animated: false });
  }, [backToTopOnRefresh, data]);
  return (
    <FlatList
      {...list}
      // The platform's list can't change its columns.
      key={numberOfColumns}
      ref={ref}
      data={data}
      renderItem={memoRenderItem(renderItem)}
      keyExtractor={(item, index) => listKey(item, index, listItemKey)}
      numColumns={numberOfColumns}
      onRefresh={onListRefresh}
      refreshing={refreshing}
      ListEmptyComponent={emptyListComponent}
      ListHeaderComponentStyle={tailwind(listHeaderClasses)}
      style={tailwind(`w-full ${scrollEnabled ? 'h-full' : 'flex-shrink-0'} ${listClasses}`)}
      // What an empty list shows gets all the room.
      contentContainerStyle={styleOf(
        `flex-grow pb-4 ${contentContainerClasses}`,
        contentContainerStyle,
      )}
      scrollEnabled={scrollEnabled}
      nestedScrollEnabled={nestedScrollEnabled}
      showsVerticalScrollIndicator={false}
      windowSize={windowSize}
    />
  );
}
