import type { Texts, Translation } from '../catalogueTypes';

const en = {
  heading: 'Search',
  results: {
    one: '1 result for "{{query}}"',
    other: '{{count}} results for "{{query}}"',
  },
  placeholder: {
    focused: 'Search (ie. juice, chicken, keto)',
    default: 'Search products',
  },
  noResult: 'Sorry, we couldn\'t find any matches for "{{query}}"',
  clearAccessibilityLabel: 'Clear search',
  filterScreenHeader: 'Filters',
} as const;

const fr: Translation<typeof en> = {
  heading: 'Recherche',
  results: {
    one: '1 résultat pour "{{query}}"',
    other: '{{count}} résultats pour "{{query}}"',
  },
  placeholder: {
    focused: 'Rechercher (ex. jus, poulet, kéto)',
    default: 'Rechercher des produits',
  },
  noResult: 'Désolé, nous n\'avons rien trouvé pour "{{query}}"',
  clearAccessibilityLabel: 'Effacer la recherche',
  filterScreenHeader: 'Filtres',
};

export const texts: Texts<typeof en> = { en, fr };
