import { createSelector } from 'reselect';

import { useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import type { RootState } from '@/state/contract';

export interface MenuCategory {
  /** "3MKMain" */
  code: string;
  title: string;
}

const selectMenuCategories = createSelector(
  (state: RootState) =>
    state.cmsReducer.filtersAndCategoriesList?.filtersAndCategoriesListCollection,
  (lists): readonly MenuCategory[] =>
    itemsOf(itemsOf(lists)[0]?.categoriesCollection).flatMap(({ code, title }) =>
      code && title ? { code, title } : [],
    ),
);

/** The tabs of the menu, in their order; none until the content service has answered. */
export const useMenuCategories = () => useAppSelector(selectMenuCategories);
