/**
 * What is kept from somebody who avoids an ingredient. People take it for protection: read this beside
 * its table of cases, `avoiding.test.ts`.
 */
import { weakMapMemoize } from 'reselect';

import { shape } from '@/utilities/shapes';
import { primaryOf } from '../../products/proteinPrices';
import { FILTER_TYPE_ALLERGENS, type AppliedFilter } from '../types';
import { ALLERGEN_GROUPS, normalise, spellingsOf, type AllergenKey } from './groups';

/** A group stands for all its ingredients, on the menu this week or not. */
function coveredBy(key: AllergenKey): readonly AllergenKey[] {
  const group = ALLERGEN_GROUPS.find(
    ({ label, childrenKeys }) => label === key || childrenKeys?.includes(key),
  );
  if (group?.label === key) return [key, ...(group.childrenKeys ?? [])];
  // A sauce may say "Fish" and no more. Whoever avoids cod can't tell that it holds none.
  return group ? [key, group.label] : [key];
}

/** Everything that the index may call what is avoided. */
export const avoidedNames = (filters: readonly AppliedFilter[]): string[] => {
  const keys = filters.flatMap((filter) =>
    filter.type === FILTER_TYPE_ALLERGENS ? [filter.value] : [],
  );
  return [...new Set(keys.flatMap(coveredBy).flatMap(spellingsOf))];
};

/** Whether the allergens that something names include any that is avoided. */
export function avoidedAmong(filters: readonly AppliedFilter[]) {
  const avoided = new Set(avoidedNames(filters).map(normalise));
  return (names: readonly string[]): boolean => names.some((name) => avoided.has(normalise(name)));
}

/** With the protein that the search found it by. */
interface Dish {
  allergens?: readonly string[] | null;
  proteins?: readonly { isPrimary?: boolean; allergens?: readonly string[] | null }[] | null;
}

const { listOf, optional, record, text } = shape;
const names = optional(listOf(text));
const fitsDish = record({
  allergens: names,
  proteins: optional(listOf(record({ allergens: names }))),
});
const isDish = (hit: unknown): hit is Dish => fitsDish(hit);

/**
 * Those that can be shown. Whichever protein a dish was found by, its card shows the usual one and puts
 * that into the box: somebody who avoids shrimp is not offered the shrimp curry because it also comes with
 * tofu. Neither is a dish whose allergens can't be read.
 */
export const withoutAvoided = weakMapMemoize(
  <Hit>(hits: readonly Hit[], filters: readonly AppliedFilter[]): readonly Hit[] => {
    if (!filters.some(({ type }) => type === FILTER_TYPE_ALLERGENS)) return hits;
    const holdsAvoided = avoidedAmong(filters);
    return hits.filter((hit) => {
      if (!isDish(hit)) return false;
      const usual = primaryOf(hit.proteins);
      return !holdsAvoided([...(hit.allergens ?? []), ...(usual?.allergens ?? [])]);
    });
  },
);
