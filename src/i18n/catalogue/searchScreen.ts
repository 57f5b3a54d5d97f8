import type { French } from '../catalogueTypes';

const en = {
  results: {
    one: '1 result for "{{query}}"',
    other: '{{count}} results for "{{query}}"',
  },
  placeholder: {
    focused: 'Search (ie. juice, chicken, keto)',
    default: 'Search products',
  },
  clearAccessibilityLabel: 'Clear search',
} as const;

const fr: French<typeof en> = {
  results: {
    one: '1 résultat pour "{{query}}"',
    other: '{{count}} résultats pour "{{query}}"',
  },
  placeholder: {
    focused: 'Rechercher (ex. jus, poulet, kéto)',
    default: 'Rechercher des produits',
  },
  clearAccessibilityLabel: 'Effacer la recherche',
};

export const texts = { en, fr };
