import { useAppSelector } from '@/hooks/store';
import { selectMostPopularRecipeQuantity } from '@/state/upsell/recommendations';
import { mealKitPage } from './pages';
import { transformStepData, type StepData } from './stepData';
import { usePageContent, usePageRequest, type PageRequest } from './usePageRequest';

/** A meal-kit question. Its page is asked for, and kept, under the step's own code. */
export function useGettingToKnowYou(stepCode: string, sectionCode: string): StepData & PageRequest {
  const request = usePageRequest(mealKitPage(stepCode));
  const content = usePageContent(stepCode);
  const mostPopular = useAppSelector(selectMostPopularRecipeQuantity);
  return { ...transformStepData(stepCode, content, sectionCode, mostPopular), ...request };
}
