import type { ReactElement } from 'react';

import { useAppSelector } from '@/hooks/store';
import { itemsOf, type DynamicPage } from '@/services/content';
import type { ContentType, SourcedContentType } from '@/state/cms/contentTypes';
import { renderSections } from './sections';

export { useBannerSize } from './MarketingSlider';

/** The sections that the app draws, in their order. Nothing for a page without any. */
export const contentfulDynamicPageHelper = (page?: DynamicPage): ReactElement[] | undefined =>
  page?.pageSectionsCollection?.items && renderSections(page.pageSectionsCollection);

/** The sections of a page that the content slice holds. Asking for it is the screen's business. */
export function useContentfulDynamicPageByCode(
  code: Exclude<ContentType, SourcedContentType>,
): ReactElement[] | undefined {
  const [page] = itemsOf(useAppSelector((state) => state.cmsReducer[code]?.dynamicPageCollection));
  return contentfulDynamicPageHelper(page);
}
