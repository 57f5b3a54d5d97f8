import { useLayoutEffect } from 'react';

import { useAppStore } from '@/hooks/store';
import { clearMyMenuSearchTerm, clearSearchTerm } from '@/state/search/actions';

/**
 * A visit to the store begins with the whole menu, and what was searched for ends with it. Only a link
 * can open the store with a text to look for, as that to the frozen products does.
 */
export function useSearchOfVisit(): void {
  const { dispatch, getState } = useAppStore();
  useLayoutEffect(() => {
    const showAll = () => {
      dispatch(clearMyMenuSearchTerm());
      dispatch(clearSearchTerm());
    };
    // The text of a link. Any other is from the menu of a skipped week.
    const isLent = !!getState().searchReducer.searchTerm;
    if (!isLent) showAll();
    return showAll;
  }, [dispatch, getState]);
}
