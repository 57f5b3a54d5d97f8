import { dynamicPageQuery } from '@/services/content';
import { GTKY_RTE_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { optionsOf, selectorOf } from '../content/stepData';
import { usePageRequest } from '../content/usePageRequest';
import { useRTEDynamicContent } from '../content/useRTEContent';

export type ReadyToEatStep = 1 | 2 | 3 | 4 | 5;

/** Asks for the page of a ready-to-eat question and gives what it holds. */
export function useReadyToEatPage(step: ReadyToEatStep) {
  const source = GTKY_RTE_PLAN_PAGE_CODE[`STEP_${step}`];
  const request = usePageRequest(dynamicPageQuery(`heat-and-eat-step-${step}`), source);
  const content = useRTEDynamicContent(source);
  const selector = selectorOf(content.contentCollection);
  return {
    ...request,
    ...content,
    options: optionsOf(selector),
    numberOfColumns: selector?.numberOfColumns,
  };
}
