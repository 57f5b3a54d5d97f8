import { useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/hooks/store';
import {
  clearMyMenuSearchTerm,
  clearSearchTerm,
  setMyMenuSearchTerm,
  setSearchTerm,
} from '@/state/search/actions';
import { selectMyMenuSearchTerm } from '@/state/search/selectors';

export interface SearchUse {
  /** "myMenu" searches the menu with every letter, "search" a page of its own with what is submitted. */
  usageContext?: 'myMenu' | 'search';
  /** For "search": the text that the page is to look for. */
  onQueryChange?: (query: string) => void;
}

/** The text of a search field, and what becomes of it. */
export function useSearchedText({ usageContext = 'search', onQueryChange }: SearchUse) {
  const dispatch = useAppDispatch();
  const menuText = useAppSelector(selectMyMenuSearchTerm);
  const isSearched = useAppSelector((state) => !!state.searchReducer.searchTerm);
  const [typedText, setTypedText] = useState('');

  if (usageContext === 'myMenu') {
    const search = (text: string) => void dispatch(setMyMenuSearchTerm(text));
    return {
      text: menuText,
      canClear: menuText !== '',
      type: search,
      submit: search,
      clear: () => void dispatch(clearMyMenuSearchTerm()),
    };
  }
  return {
    text: typedText,
    canClear: typedText !== '' || isSearched,
    type: setTypedText,
    submit: (text: string) => {
      setTypedText(text);
      dispatch(setSearchTerm(text));
      onQueryChange?.(text);
    },
    clear: () => {
      setTypedText('');
      dispatch(clearSearchTerm());
      onQueryChange?.('');
    },
  };
}
