import { useAppSelector } from '@/hooks/store';
import type { ContentFragment } from '@/services/content';
import { selectUpsellFragment } from '@/state/cms/upsellFragment';

const NOT_THERE: ContentFragment = {};

/** What somebody without a plan is invited with. Until it has come, it has neither text nor link. */
export const useContentfulPDPATCModalData = (): ContentFragment =>
  useAppSelector(selectUpsellFragment) ?? NOT_THERE;
