import { memo, type ReactNode } from 'react';
import type { ListRenderItem, ListRenderItemInfo } from 'react-native';

/** The key of a list's item: its `id` where it has one, else `prefix`, and its position. */
export function listKey(item: unknown, index: number, prefix = ''): string {
  const id = typeof item === 'object' && item !== null && 'id' in item ? item.id : undefined;
  return `${id || prefix}${index}`;
}

/** Draws an item again only when it is another one, not whenever its list is drawn. */
export const memoRenderItem =
  <Item,>(renderItem: ListRenderItem<Item>): ListRenderItem<Item> =>
  (info) => <Cell {...info} renderItem={renderItem} />;

interface CellProps extends ListRenderItemInfo<unknown> {
  renderItem(info: ListRenderItemInfo<unknown>): ReactNode;
}

const Cell = memo(function Cell({ renderItem, ...info }: CellProps) {
  return renderItem(info);
});
