import type { Collection, Maybe } from './types';

const NONE: readonly never[] = [];

const isThere = <Item>(item: Maybe<Item>): item is Item => item !== null;

/** The published items of a collection: the same list for the same collection where it can be. */
export function itemsOf<Item>(collection: Maybe<Collection<Item>> | undefined): readonly Item[] {
  const items = collection?.items ?? NONE;
  return items.every(isThere) ? items : items.filter(isThere);
}
