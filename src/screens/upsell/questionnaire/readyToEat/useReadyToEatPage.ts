import { readyToEatPage, type QuestionNumber } from '../content/pages';
import { optionsOf, selectorOf } from '../content/stepData';
import { usePageRequest } from '../content/usePageRequest';
import { useRTEDynamicContent } from '../content/useRTEContent';

/** Asks for the page of a ready-to-eat question and gives what it holds. */
export function useReadyToEatPage(question: QuestionNumber) {
  const page = readyToEatPage(question);
  const request = usePageRequest(page);
  const content = useRTEDynamicContent(page.source);
  const selector = selectorOf(content.contentCollection);
  return {
    ...request,
    ...content,
    options: optionsOf(selector),
    numberOfColumns: selector?.numberOfColumns,
  };
}
