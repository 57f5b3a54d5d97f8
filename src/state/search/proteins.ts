import { getLanguageCode } from '@/i18n/language';
import type { Protein } from '@/services/content';
import { clause } from '@/services/search/clauses';
import type { ProteinFilter } from './types';

/** It needs no SKU: its dishes are found by their categories too. */
export const isVegetarian = (proteinType: string): boolean =>
  proteinType.toLowerCase() === 'vegetarian';

/** One filter for each type of protein, in the order of the alphabet. */
export function proteinFiltersOf(proteins: readonly Protein[]): ProteinFilter[] {
  const titleOf = (protein: Protein) => protein.proteinTypeTitle ?? '';
  // `localeCompare` would make one for each comparison, which takes a phone up to a millisecond.
  const { compare } = new Intl.Collator(getLanguageCode());
  const sorted = [...proteins].sort((a, b) => compare(titleOf(a), titleOf(b)));
  const byType = new Map<string, ProteinFilter>();
  for (const { proteinType, proteinTypeTitle: title, sku } of sorted) {
    if (!proteinType || !title || !(sku || isVegetarian(proteinType))) continue;
    const earlier = byType.get(proteinType)?.value;
    const value = [earlier, sku && clause('variant_sku', sku)].filter(Boolean).join(' OR ');
    byType.set(proteinType, { type: 'proteins', id: title, label: title, proteinType, value });
  }
  return [...byType.values()];
}
