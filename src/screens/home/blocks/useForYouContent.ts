import { useAppSelector } from '@/hooks/store';
import { firstSectionOf, itemsOf } from '@/services/content';

/** The cards that the content service suggests, in its order. */
export function useForYouContent() {
  const section = useAppSelector(({ cmsReducer }) => firstSectionOf(cmsReducer.specificallyForYou));
  return {
    title: section?.title ?? '',
    description: section?.description ?? '',
    anchorLink: section?.anchorLink ?? '',
    items: itemsOf(section?.contentCollection).filter((item) => item.__typename === 'UpsellTile'),
  };
}
