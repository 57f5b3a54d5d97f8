import type { ReactElement } from 'react';

import { useAppSelector } from '@/hooks/store';
import { useLatch } from '@/hooks/timing/useLatch';
import { itemsOf, type DynamicPage } from '@/services/content';
import type { ContentType, SourcedContentType } from '@/state/cms/contentTypes';
import { STATES } from '@/state/contract';
import { renderSections } from './sections';

export { BANNER_HEIGHT } from './MarketingSlider';
export { renderPageSection } from './sections';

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

/** While it is, a screen keeps room for it. All content shares one state: any failure ends the wait. */
export function useIsPageAwaited(code: Exclude<ContentType, SourcedContentType>): boolean {
  const isHeld = useAppSelector((state) => !!state.cmsReducer[code]);
  const hasFailed = useLatch(useAppSelector((state) => state.cmsReducer.state === STATES.ERROR));
  return !isHeld && !hasFailed;
}
