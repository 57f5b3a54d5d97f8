import { itemsOf } from './itemsOf';
import type { CmsContentModel, PageSection } from './types';

/** The first section of the page that the content holds, where it is one of cards and texts. */
export function firstSectionOf(content?: CmsContentModel): PageSection | undefined {
  const [page] = itemsOf(content?.dynamicPageCollection);
  const [section] = itemsOf(page?.pageSectionsCollection);
  return section?.__typename === 'PageSection' ? section : undefined;
}
