import { useEffect, useState } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import type { CmsContentModel } from '@/services/content';
import { ask } from '@/state/ask';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import type { QuestionPage } from './pages';

const { GETTING_TO_KNOW_YOU } = CMS_CONTENT_TYPES;

export interface PageRequest {
  /** Of this page's own request: the content slice's state is that of whatever was asked last. */
  isLoading: boolean;
  reload: () => void;
}

/** Asks for a page of the questionnaire when it shows. */
export function usePageRequest({ query, source }: QuestionPage): PageRequest {
  const store = useAppStore();
  const [attempt, setAttempt] = useState(0);
  const [ended, setEnded] = useState<string>();
  const current = `${source} ${attempt}`;

  useEffect(() => {
    const request = fetchContentfulContent(query, GETTING_TO_KNOW_YOU, source);
    // A page that came back empty counts as fresh for an hour.
    const expiryOptions = { ...request.expiryOptions, isPassThrough: attempt > 0 };
    const sent = { ...request, expiryOptions };
    void ask(store, sent).then(() => setEnded(`${source} ${attempt}`));
  }, [store, query, source, attempt]);

  return { isLoading: ended !== current, reload: () => setAttempt(attempt + 1) };
}

export const usePageContent = (source: string): CmsContentModel | undefined =>
  useAppSelector(({ cmsReducer }) => cmsReducer[GETTING_TO_KNOW_YOU]?.[source]);
