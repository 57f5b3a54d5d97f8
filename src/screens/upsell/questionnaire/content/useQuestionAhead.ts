import { Image } from 'expo-image';
import { useEffect } from 'react';

import { useAppStore } from '@/hooks/store';
import { itemsOf, type CmsContentModel } from '@/services/content';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import type { ParentPlan } from '@/state/upsell/constants';
import type { QuestionStep } from '../../types';
import { pageAfter } from './pages';
import { linkOf, optionsOf, sectionsOf } from './stepData';
import { usePageContent } from './usePageRequest';

/** Has the next question there, pictures and all, before it is asked. Its own request finds it fresh. */
export function useQuestionAhead(step: QuestionStep, parentPlan: ParentPlan): void {
  const { dispatch } = useAppStore();
  useEffect(() => {
    const page = pageAfter(step, parentPlan);
    if (!page) return;
    const { GETTING_TO_KNOW_YOU } = CMS_CONTENT_TYPES;
    dispatch(fetchContentfulContent(page.query, GETTING_TO_KNOW_YOU, page.source));
  }, [dispatch, step, parentPlan]);

  const content = usePageContent(pageAfter(step, parentPlan)?.source ?? '');
  usePicturesAhead(iconsOf(content));
}

/** Loads pictures that are about to be shown. One that fails is asked for again when it shows. */
export function usePicturesAhead(addresses: readonly string[]): void {
  const list = addresses.filter(Boolean).join(' ');
  useEffect(() => {
    if (list) Image.prefetch(list.split(' ')).catch(() => undefined);
  }, [list]);
}

const iconsOf = (page?: CmsContentModel): readonly string[] =>
  sectionsOf(page)
    .flatMap(({ contentCollection }) => itemsOf(contentCollection))
    .flatMap((item) =>
      item.__typename === 'SelectorsContainer'
        ? optionsOf(item).map(({ icon }) => icon?.url ?? '')
        : (linkOf(item)?.icon?.url ?? ''),
    );
