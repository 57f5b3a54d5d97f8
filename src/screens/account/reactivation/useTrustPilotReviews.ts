import { useAppSelector } from '@/hooks/store';
import { firstSectionOf, type PageSection } from '@/services/content';

/** A field of the section that holds the reviews; nothing while there is none. */
export const useTrustPilotReviews = <Key extends 'title' | 'contentCollection'>(
  key: Key,
): PageSection[Key] | undefined =>
  useAppSelector(({ cmsReducer }) => firstSectionOf(cmsReducer.trustPilot)?.[key]);
