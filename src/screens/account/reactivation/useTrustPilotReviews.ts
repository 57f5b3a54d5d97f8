import { useAppSelector } from '@/hooks/store';
import { firstSectionOf, type PageSection } from '@/services/content';

/** A field of the page section with the reviews. */
export const useTrustPilotReviews = <Key extends 'title' | 'contentCollection'>(
  key: Key,
): PageSection[Key] | undefined =>
  useAppSelector(({ cmsReducer }) => firstSectionOf(cmsReducer.trustPilot)?.[key]);
