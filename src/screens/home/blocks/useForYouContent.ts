import { useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import type { RootState } from '@/state/contract';

function selectForYouSection({ cmsReducer }: RootState) {
  const [page] = itemsOf(cmsReducer.specificallyForYou?.dynamicPageCollection);
  const [section] = itemsOf(page?.pageSectionsCollection);
  return section?.__typename === 'PageSection' ? section : undefined;
}

/** The cards that the content service suggests, in its order. */
export function useForYouContent() {
  const section = useAppSelector(selectForYouSection);
  return {
    title: section?.title ?? '',
    description: section?.description ?? '',
    anchorLink: section?.anchorLink ?? '',
    items: itemsOf(section?.contentCollection).filter((item) => item.__typename === 'UpsellTile'),
  };
}
