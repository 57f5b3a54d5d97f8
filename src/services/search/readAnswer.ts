import { getLanguageCode } from '@/i18n/language';
import { isRecord } from '@/utilities/records';
import type { FacetValue, SearchAnswer } from './types';

/** The first result of a reply. One without a list of hits is a failure, not an empty menu. */
export function readAnswer(reply: unknown): SearchAnswer {
  const result: unknown = isRecord(reply) && Array.isArray(reply.results) && reply.results[0];
  if (!isRecord(result) || !Array.isArray(result.hits)) throw new Error('The reply lacks its hits');
  const facets = isRecord(result.facets) ? result.facets : {};
  return {
    hits: result.hits.filter(isRecord),
    facets: { categories: valuesOf(facets.categories), allergens: valuesOf(facets.allergens) },
  };
}

function valuesOf(counts: unknown): FacetValue[] {
  // `localeCompare` would make one for each comparison, which takes a phone up to a millisecond.
  const { compare } = new Intl.Collator(getLanguageCode());
  return Object.entries(isRecord(counts) ? counts : {})
    .map(([label, count]) => ({ label, count: Number(count) || 0 }))
    .sort((a, b) => compare(a.label, b.label));
}
