import translate, { type TextKey } from '@/i18n';
import type { FacetValue } from '@/services/search/types';

type KeyOf<Text> = Text extends `filterScreen.allergens.${infer Key}` ? Key : never;

export type AllergenKey = KeyOf<TextKey>;

export interface AllergenGroup {
  label: AllergenKey;
  /** Absent where the group is a single allergen. */
  childrenKeys?: readonly AllergenKey[];
}

export const ALLERGEN_GROUPS: readonly AllergenGroup[] = [
  { label: 'eggs' },
  {
    label: 'fish',
    childrenKeys: [
      'anchovies',
      'branzino',
      'cod',
      'haddock',
      'mahiMahi',
      'perch',
      'salmon',
      'tilapia',
      'trout',
      'tuna',
    ],
  },
  { label: 'gluten', childrenKeys: ['barley', 'buckwheat', 'oats', 'rye', 'triticale', 'wheat'] },
  { label: 'milk' },
  { label: 'mustard' },
  { label: 'peanut' },
  { label: 'sesameSeeds' },
  { label: 'shellfish', childrenKeys: ['clams', 'lobster', 'oysters', 'scallops', 'shrimp'] },
  { label: 'sulphites' },
  {
    label: 'treeNuts',
    childrenKeys: [
      'almonds',
      'brazilNuts',
      'cashews',
      'hazelnuts',
      'macadamiaNuts',
      'pecans',
      'pineNuts',
      'pistachios',
      'walnuts',
    ],
  },
];

export const translateLabel = (key: AllergenKey): string =>
  translate(`filterScreen.allergens.${key}`);

const SYNONYMS: Partial<Record<AllergenKey, AllergenKey>> = {
  peanut: 'peanuts',
  sesameSeeds: 'sesame',
};

export const normalise = (name: string): string => name.trim().toLowerCase();

/**
 * What the index may call an allergen: its names in the app's language, or its key. Offering and
 * excluding both go by this list, so no box is offered that would exclude nothing. "Milk" is there as
 * "milk" too: an allergy must not hang on whether the search service tells them apart.
 */
export function spellingsOf(key: AllergenKey): string[] {
  const synonym = SYNONYMS[key];
  const keys = synonym ? [key, synonym] : [key];
  const names = keys.map(translateLabel);
  return [...new Set([...names, ...names.map((name) => name.toLowerCase()), ...keys])];
}

export interface OfferedGroup extends AllergenGroup {
  /** Those of its ingredients that are on the menu. */
  items: readonly AllergenKey[];
}

/** The groups that occur among the products, by an ingredient or under their own name. */
export function filterAllergenGroupsByRefinement(
  groups: readonly AllergenGroup[],
  facet: readonly FacetValue[],
): OfferedGroup[] {
  const present = new Set(facet.map(({ label }) => normalise(label)));
  const occurs = (key: AllergenKey) =>
    spellingsOf(key).some((name) => present.has(normalise(name)));
  return groups
    .map((group) => ({ ...group, items: group.childrenKeys?.filter(occurs) ?? [] }))
    .filter(({ label, items }) => items.length > 0 || occurs(label));
}

/** What the products hold and nobody can avoid here, since no group knows it. */
export function uncoveredAllergens(facet: readonly FacetValue[]): string[] {
  const keys = ALLERGEN_GROUPS.flatMap(({ label, childrenKeys = [] }) => [label, ...childrenKeys]);
  const covered = new Set(keys.flatMap(spellingsOf).map(normalise));
  return facet.map(({ label }) => label).filter((name) => !covered.has(normalise(name)));
}
