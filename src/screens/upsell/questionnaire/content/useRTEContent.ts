/*
 * Reads ready-to-eat content from the store without requesting it.
 */
import { itemsOf } from '@/services/content';
import { sectionsOf } from './stepData';
import { usePageContent } from './usePageRequest';

/** The page on which the kind of plan is chosen. */
export function useRTEContent(source: string) {
  const [page] = itemsOf(usePageContent(source)?.planPageCollection);
  // Kept apart from an empty list: planItems is undefined until a page with categories is there.
  const categories = page?.parentPlanCategoryCollection;
  return {
    promoTitle: page?.promoTitle ?? '',
    planItems: categories ? itemsOf(categories) : undefined,
  };
}

/** A ready-to-eat question. */
export function useRTEDynamicContent(source: string) {
  // Only the first section counts. Without one, the texts and the list are empty.
  const [section] = sectionsOf(usePageContent(source));
  return {
    title: section?.title ?? '',
    subtitle: section?.subtitle ?? '',
    contentCollection: itemsOf(section?.contentCollection),
  };
}
