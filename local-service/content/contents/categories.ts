/*
 * Turns the shelves of the catalogue into the category entries of the content. Each tab becomes a
 * category with its shelves below it, and one more category spans all recipes. The list for the
 * menu then picks the tabs out of these by their codes.
 */
import {
  ALL_MEALS,
  GROCERY_SHELVES,
  READY_SHELVES,
  RECIPE_SHELVES,
  TABS,
  type Shelf,
} from '../../catalogue/shelves.ts';
import { localised, text, type Entry, type Localised } from '../entry.ts';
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

const category = (
  code: string,
  title: Localised,
  picture: string,
  shelves: Record<string, Shelf>,
) => ({
  code,
  title,
  icon: icon(picture),
  subcategoriesCollection: subcategories(shelves),
});

/**
 * The check against TABS makes a tab without a category here a compile error.
 */
const tabs = {
  recipe: category(TABS.recipe, text('Ready-to-cook', 'Prêt-à-cuisine'), 'cooking', RECIPE_SHELVES),
  ready: category(TABS.ready, text('Vozu & Vuz', 'Prêt-à-manger'), 'bento-box', READY_SHELVES),
  grocery: category(TABS.grocery, text('Groceries', 'Épicerie'), 'shopping-cart', GROCERY_SHELVES),
} satisfies Record<keyof typeof TABS, Entry>;

/**
 * The recipe shelves appear twice, under their tab and under all meals, each time as entries of
 * their own.
 */
export const categories: Entry[] = [
  ...Object.values(tabs),
  category(
    ALL_MEALS,
    text('All meals', 'Tous les repas'),
    'fork-and-knife-with-plate',
    RECIPE_SHELVES,
  ),
];

/**
 * Follows the order of TABS. All meals is no tab, so it stays out of this list though it is among
 * the categories.
 */
export const filtersAndCategoriesLists: Entry[] = [
  {
    code: 'main-filters-and-categories-list',
    categoriesCollection: Object.values(TABS).flatMap((tab) =>
      categories.filter(({ code }) => code === tab),
    ),
  },
];
