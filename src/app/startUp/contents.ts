import {
  dynamicPageQuery,
  filtersAndCategoriesQuery,
  footerLinksQuery,
  getContentFragment,
  getDynamicPageTags,
  planCardCollection,
  planL1CategoryCollection,
  proteinList,
} from '@/services/content';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import type { StoreAccess } from '@/state/contract';

/**
 * What holds for these days only. A phone keeps the app open for longer, so it is asked for at every
 * return, which leads to a request once an hour has passed.
 */
export const NEWS: readonly string[] = [
  CMS_CONTENT_TYPES.SPECIFICALLY_FOR_YOU,
  CMS_CONTENT_TYPES.GENERAL_MESSAGE_APP,
];

/** Asks for the contents that many screens share, or for those of them that are named. */
export function requestContents({ dispatch }: StoreAccess, only?: readonly string[]): void {
  const contents = [
    [CMS_CONTENT_TYPES.SPECIFICALLY_FOR_YOU, dynamicPageQuery('app-specifically-for-you')],
    [CMS_CONTENT_TYPES.PLAN_CARD_COLLECTION, planCardCollection('app')],
    [CMS_CONTENT_TYPES.FOOTER, footerLinksQuery],
    [CMS_CONTENT_TYPES.PRODUCT_TAGS, getDynamicPageTags()],
    [CMS_CONTENT_TYPES.PROTEIN_LIST, proteinList],
    [
      CMS_CONTENT_TYPES.FILTERS_AND_CATEGORIES_LIST,
      filtersAndCategoriesQuery('main-filters-and-categories-list'),
    ],
    [CMS_CONTENT_TYPES.PLAN_L1_CATEGORY_COLLECTION, planL1CategoryCollection()],
    [CMS_CONTENT_TYPES.SHARE_WITH_FRIENDS, getContentFragment('share-with-friends')],
    [CMS_CONTENT_TYPES.GENERAL_MESSAGE_APP, getContentFragment('general-message-app')],
  ] as const;
  for (const [contentType, query] of contents) {
    if (!only || only.includes(contentType)) dispatch(fetchContentfulContent(query, contentType));
  }
}
