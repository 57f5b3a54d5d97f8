/*
 * Turns a week, a tab and a pressed pill into what a menu draws. Two searches share the same
 * inputs: the first has no refinement and supplies the facets for the pills, the second is
 * narrowed by the chosen pill and supplies hits, status and retry. The hits lose what is avoided,
 * become products of the week and are then narrowed by calories. Only when all meals are shown do
 * they go on to be sorted into sections.
 */
import { useAlgoliaMealkitProducts, useProductsMap } from '@/hooks/products/menu';
import { useGenerateAlgoliaFilter } from '@/hooks/search/useGenerateAlgoliaFilter';
import { useProductSearch } from '@/hooks/search/useProductSearch';
import { useAppSelector } from '@/hooks/store';
import { L1_CATEGORIES_CODE } from '@/services/content';
import { l1Clause } from '@/services/search';
import { selectCategoriesState } from '@/state/categories/selectors';
import { STATES } from '@/state/contract';
import type { ProductModel } from '@/state/products/model';
import { withoutAvoided } from '@/state/search/allergens/avoiding';
import { withChosenCalories } from '@/state/search/calories';
import { selectMyMenuSearchTerm } from '@/state/search/selectors';
import type { AppliedFilter } from '@/state/search/types';
import { chosenPillOf, pillsOf } from './pills';
import type { MenuChoice } from './useMenuChoice';
import { useMenuContent } from './useMenuContent';
import { useMenuSections } from './useMenuSections';

const NO_MEALS: readonly ProductModel[] = [];
const NO_FILTERS: readonly AppliedFilter[] = [];

/** What a week offers in the chosen tab: its pills, and the products of the chosen one. */
export function useMenu(date: string, { categoryCode, pill }: MenuChoice, isGuest: boolean) {
  const askForContent = useMenuContent(date);
  const base = l1Clause(categoryCode);
  const own = useGenerateAlgoliaFilter(base);
  const query = useAppSelector(selectMyMenuSearchTerm).trim();
  // A guest has no way to the filters, and so none to take them back.
  const { filters, ...narrowing } = isGuest
    ? { filters: NO_FILTERS, filter: base, query: '' }
    : { ...own, query };
  const inputs = { date, ...narrowing };

  // Has to run without a refinement: the pills come from its facets, and the refinement for the
  // second search comes from the pills.
  const tab = useProductSearch(inputs);
  const pills = pillsOf(categoryCode, tab.facets.categories);
  const chosenPill = chosenPillOf(pills, pill);
  const refinement = chosenPill?.refinement;
  const { status, hits, retry } = useProductSearch({ ...inputs, refinement });

  const found = useProductsMap(withoutAvoided(hits, filters), date);
  const products = withChosenCalories(found, filters);
  const showAllMeals = categoryCode === L1_CATEGORIES_CODE.Main && refinement === undefined;
  /** Another for every list that begins at its top. */
  const listKey = JSON.stringify({ ...inputs, refinement });
  // Hooks can't be skipped, so outside "All" the grouping and the sections get this constant empty
  // list, and without meals `useMenuSections` never waits.
  const meals = showAllMeals ? products : NO_MEALS;
  const { list, isWaiting, sections } = useMenuSections({
    listKey,
    meals,
    groups: useAlgoliaMealkitProducts(meals, date, isGuest),
    areNamesAwaited: useAppSelector(
      (state) => selectCategoriesState(state, date) === STATES.FETCHING,
    ),
  });
  // The search can be ready while the names of the sections are still awaited, which counts as
  // loading. A failure passes through as it is.
  return {
    status: isWaiting && status === 'ready' ? 'loading' : status,
    retry: () => {
      retry();
      askForContent();
    },
    pills,
    chosenPill,
    showAllMeals,
    hasProducts: products.length > 0 && !isWaiting,
    sections: showAllMeals ? sections : [{ products }],
    list,
    listKey,
  };
}
