import { L1_CATEGORIES_CODE } from '@/services/content';
import type { FacetValue } from '@/services/search';
import { EXCLUDED_REFINEMENTS } from '@/state/search/filterStrings';
import { allProducts } from './allProducts';

export interface MenuPill {
  label: string;
  /** The sub-category to which it narrows the search. "All" narrows nothing. */
  refinement?: string;
}

/** The pills of a tab: one for each sub-category that was found, and "All" first among the meals. */
export function pillsOf(categoryCode: string, found: readonly FacetValue[]): MenuPill[] {
  const pills = found.map(({ label }) => ({ label, refinement: label }));
  if (categoryCode !== L1_CATEGORIES_CODE.Main) {
    return pills.filter(({ label }) => !EXCLUDED_REFINEMENTS.includes(label));
  }
  return pills.length > 0 ? [{ label: allProducts().title }, ...pills] : [];
}

/** A pill that this week or these filters don't offer gives way to the first. */
export const chosenPillOf = (
  pills: readonly MenuPill[],
  label: string | undefined,
): MenuPill | undefined => pills.find((pill) => pill.label === label) ?? pills[0];
