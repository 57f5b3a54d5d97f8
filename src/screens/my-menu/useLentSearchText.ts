import { useEffect } from 'react';

import { useAppStore } from '@/hooks/store';
import { clearMyMenuSearchTerm, clearSearchTerm } from '@/state/search/actions';

/**
 * A link can open the store with a text to look for, as that to the frozen products does. The
 * customer never typed it, so it ends with the visit. Her own text stays.
 */
export function useLentSearchText(): void {
  const { dispatch, getState } = useAppStore();
  useEffect(
    () => () => {
      const { searchTerm, myMenuSearchTerm } = getState().searchReducer;
      if (!searchTerm) return;
      if (searchTerm === myMenuSearchTerm) dispatch(clearMyMenuSearchTerm());
      dispatch(clearSearchTerm());
    },
    [dispatch, getState],
  );
}
