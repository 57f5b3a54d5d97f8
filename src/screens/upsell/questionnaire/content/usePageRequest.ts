import { useEffect, useState } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import type { CmsContentModel } from '@/services/content';
import { askDeduped } from '@/state/ask';
import { fetchContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import type { StoreAccess } from '@/state/contract';
import type { QuestionPage } from './pages';

const { GETTING_TO_KNOW_YOU } = CMS_CONTENT_TYPES;

export interface PageRequest {
  /** Of this page's own request. The state in the content slice belongs to the latest request for any page. */
  isLoading: boolean;
  reload: () => void;
}

/** A page stays fresh for an hour, even if it is empty. */
export function askForPage(store: StoreAccess, page: QuestionPage, isWantedAnew = false) {
  const request = fetchContentfulContent(page.query, GETTING_TO_KNOW_YOU, page.source);
  const expiryOptions = { ...request.expiryOptions, isPassThrough: isWantedAnew };
  return askDeduped(store, { ...request, expiryOptions });
}

/** Asks for a page of the questionnaire when it shows. */
export function usePageRequest({ query, source }: QuestionPage): PageRequest {
  const store = useAppStore();
  const [attempt, setAttempt] = useState(0);
  const [ended, setEnded] = useState<string>();
  const current = `${source} ${attempt}`;

  useEffect(() => {
    const answer = askForPage(store, { query, source }, attempt > 0);
    void answer.then(() => setEnded(`${source} ${attempt}`));
  }, [store, query, source, attempt]);

  return { isLoading: ended !== current, reload: () => setAttempt(attempt + 1) };
}

export const usePageContent = (source: string): CmsContentModel | undefined =>
  useAppSelector(({ cmsReducer }) => cmsReducer[GETTING_TO_KNOW_YOU]?.[source]);
