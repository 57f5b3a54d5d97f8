import { useAppSelector } from '@/hooks/store';
import { itemsOf, type PageSection } from '@/services/content';

/** A field of the section that holds the reviews; nothing while there is none. */
export const useTrustPilotReviews = <Key extends 'title' | 'contentCollection'>(
  key: Key,
): PageSection[Key] | undefined =>
  useAppSelector(({ cmsReducer }) => {
    const [page] = itemsOf(cmsReducer.trustPilot?.dynamicPageCollection);
    const [section] = itemsOf(page?.pageSectionsCollection);
    return section?.__typename === 'PageSection' ? section[key] : undefined;
  });
