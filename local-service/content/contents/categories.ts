import {
  ALL_MEALS,
  GROCERY_SHELVES,
  READY_SHELVES,
  RECIPE_SHELVES,
  TABS,
  type Shelf,
} from '../../catalogue/shelves.ts';
import { localised, text, type Entry } from '../entry.ts';
import { icon } from '../parts.ts';

/** Sub-categories in the order in which the app shows them. */
const subcategories = (shelves: Record<string, Shelf>): Entry[] =>
  Object.values(shelves).map(({ code, slug, title, description }, index) => ({
    code,
    slug,
    title: localised(title),
    description: description ? localised(description) : null,
    displayCardSize: 'Regular',
    type: 'regular',
    level: 'L2',
    priority: index + 1,
    isComplete: true,
    isVisible: true,
  }));

export const categories: Entry[] = [
  {
    code: TABS.recipe,
    title: text('Ready-to-cook', 'Prêt-à-cuisine'),
    icon: icon('cooking'),
    subcategoriesCollection: subcategories(RECIPE_SHELVES),
  },
  {
    code: TABS.ready,
    title: text('Vozu & Vuz', 'Prêt-à-manger'),
    icon: icon('bento-box'),
    subcategoriesCollection: subcategories(READY_SHELVES),
  },
  {
    code: TABS.grocery,
    title: text('Groceries', 'Épicerie'),
    icon: icon('shopping-cart'),
    subcategoriesCollection: subcategories(GROCERY_SHELVES),
  },
  {
    code: ALL_MEALS,
    title: text('All meals', 'Tous les repas'),
    icon: icon('fork-and-knife-with-plate'),
    subcategoriesCollection: subcategories(RECIPE_SHELVES),
  },
];

export const filtersAndCategoriesLists: Entry[] = [
  {
    code: 'main-filters-and-categories-list',
    categoriesCollection: Object.values(TABS).flatMap((tab) =>
      categories.filter(({ code }) => code === tab),
    ),
  },
];
