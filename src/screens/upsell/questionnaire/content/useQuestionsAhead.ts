/*
 * Loads content before the visitor gets to it: all question pages for the kind of plan, and the
 * pictures of the next question as soon as its page is in the store. The picture loader also
 * serves other callers, who pass their own addresses.
 */
import { Image } from 'expo-image';
import { useEffect } from 'react';

import { useAppStore } from '@/hooks/store';
import { itemsOf, type CmsContentModel } from '@/services/content';
import { withScheme } from '@/services/images';
import type { ParentPlan } from '@/state/upsell/constants';
import type { QuestionStep } from '../../types';
import { pageAfter, pagesOf } from './pages';
import { linkOf, optionsOf, sectionsOf } from './stepData';
import { askForPage, usePageContent } from './usePageRequest';

/** Preloads all questions, and the pictures of the next one. */
export function useQuestionsAhead(step: QuestionStep, parentPlan: ParentPlan): void {
  const store = useAppStore();
  // Depends on the plan and not on the step, so moving on does not ask for the pages again.
  useEffect(() => {
    for (const page of pagesOf(parentPlan)) void askForPage(store, page);
  }, [store, parentPlan]);

  // The hook has to run even when no question follows; there are then no pictures to load.
  const content = usePageContent(pageAfter(step, parentPlan)?.source ?? '');
  usePicturesAhead(iconsOf(content));
}

/** Preloads pictures. Those that fail are loaded again when they are shown. */
export function usePicturesAhead(addresses: readonly string[]): void {
  // Joined into one string so that the effect compares addresses by value: a new array with the
  // same entries loads nothing again. The addresses must not contain spaces, since they are split
  // at them below.
  const list = addresses.filter(Boolean).join(' ');
  useEffect(() => {
    // The catch keeps a failed preload from becoming an unhandled rejection.
    if (list) Image.prefetch(list.split(' ')).catch(() => undefined);
  }, [list]);
}

/**
 * Missing icons become empty texts here.
 */
const iconsOf = (page?: CmsContentModel): readonly string[] =>
  sectionsOf(page)
    .flatMap(({ contentCollection }) => itemsOf(contentCollection))
    .flatMap((item) =>
      item.__typename === 'SelectorsContainer'
        ? optionsOf(item).map(({ icon }) => icon?.url ?? '')
        : (linkOf(item)?.icon?.url ?? ''),
    )
    .map(withScheme);
