import { createSelector } from 'reselect';

import { itemsOf, type ProductTag } from '@/services/content';
import type { RootState } from '../contract';

export const PRODUCT_TAG_TYPES = {
  /** At the foot of the picture. */
  SUPER: 'Super',
  /** A coloured pill among the attributes. */
  HIGHLIGHTED: 'Highlighted',
  /** Plain text among the attributes. */
  REGULAR: 'Regular',
} as const;

/** The tags of one product, by where it wears them. */
export interface ProductTagSplit {
  regularTags: readonly ProductTag[];
  superTags: readonly ProductTag[];
  highlightedTags: readonly ProductTag[];
}

export const selectProductTagList = createSelector(
  (state: RootState) => state.cmsReducer.productTags?.productTagListCollection,
  (lists) => itemsOf(itemsOf(lists)[0]?.listCollection),
);

/** Every card of a list asks, and many carry the same words. The splits go with their tag list. */
const splits = new WeakMap<readonly ProductTag[], Map<string, ProductTagSplit>>();

/** A product carries bare words; the content service's list says how each is shown. */
export function getProductTags(
  words: readonly string[] | null | undefined,
  tagList: readonly ProductTag[],
): ProductTagSplit {
  const key = words?.join(' ') ?? '';
  const known = splits.get(tagList) ?? new Map<string, ProductTagSplit>();
  const split = known.get(key) ?? splitTags(key.split(' '), tagList);
  splits.set(tagList, known.set(key, split));
  return split;
}

function splitTags(words: readonly string[], tagList: readonly ProductTag[]): ProductTagSplit {
  const worn = tagList
    .filter(({ productTagName }) => productTagName && words.includes(productTagName))
    .slice(0, words.length);
  const ofType = (wanted: string) => worn.filter(({ type }) => type === wanted);
  return {
    regularTags: ofType(PRODUCT_TAG_TYPES.REGULAR),
    superTags: ofType(PRODUCT_TAG_TYPES.SUPER),
    highlightedTags: ofType(PRODUCT_TAG_TYPES.HIGHLIGHTED),
  };
}
