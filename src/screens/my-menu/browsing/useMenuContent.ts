import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { usePlanInfo } from '@/hooks/plan';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { filtersAndCategoriesQuery } from '@/services/content';
import { fetchCategories } from '@/state/categories/actions';
import { selectCategoriesState } from '@/state/categories/selectors';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import { STATES } from '@/state/contract';

/**
 * The menu's tabs and the sections of "All" come from the content service, and the meals show
 * without them. What is missing is asked for with every week and every look, and on demand.
 */
export function useMenuContent(deliveryDate: string): () => void {
  const { dispatch, getState } = useAppStore();
  const plan = usePlanInfo();
  // The categories lead to a request for products, which is refused until the guest is signed in.
  const isUserKnown = useAppSelector((state) => Boolean(state.userReducer.user));
  const askForMissing = useCallback(() => {
    const state = getState();
    const categories = selectCategoriesState(state, deliveryDate) ?? STATES.ERROR;
    if (isUserKnown && deliveryDate && categories === STATES.ERROR) {
      dispatch(fetchCategories({ deliveryDate, plan }));
    }
    const tabs = CMS_CONTENT_TYPES.FILTERS_AND_CATEGORIES_LIST;
    if (!state.cmsReducer[tabs]) {
      const query = filtersAndCategoriesQuery('main-filters-and-categories-list');
      dispatch(fetchContentfulContent(query, tabs));
    }
  }, [deliveryDate, dispatch, getState, isUserKnown, plan]);
  useFocusEffect(askForMissing);
  return askForMissing;
}
