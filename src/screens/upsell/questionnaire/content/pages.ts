import { dynamicPageQuery } from '@/services/content';
import { GTKY_PLAN_PAGE_CODE, GTKY_RTE_PLAN_PAGE_CODE } from '@/state/cms/questionnaireCodes';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import type { QuestionStep } from '../../types';

/** The questions that have a page of their own for each kind of plan. */
export type QuestionNumber = 1 | 2 | 3 | 4 | 5;

/** The query for the page of a question, and the key that it is stored under. */
export interface QuestionPage {
  query: string;
  source: string;
}

export const mealKitPage = (stepCode: string): QuestionPage => ({
  query: dynamicPageQuery(stepCode),
  source: stepCode,
});

export const readyToEatPage = (question: QuestionNumber): QuestionPage => ({
  query: dynamicPageQuery(`heat-and-eat-step-${question}`),
  source: GTKY_RTE_PLAN_PAGE_CODE[`STEP_${question}`],
});

const pageOf = (question: QuestionNumber, parentPlan: ParentPlan): QuestionPage =>
  parentPlan === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT
    ? readyToEatPage(question)
    : mealKitPage(GTKY_PLAN_PAGE_CODE[`STEP_${question}`]);

/** In the order in which they are asked. */
export const pagesOf = (parentPlan: ParentPlan): readonly QuestionPage[] =>
  ([1, 2, 3, 4, 5] as const).map((question) => pageOf(question, parentPlan));

const { STEP_0, STEP_1, STEP_2, STEP_3, STEP_4 } = GTKY_PLAN_PAGE_CODE;

const QUESTION_AFTER: Readonly<Partial<Record<QuestionStep, QuestionNumber>>> = {
  [STEP_0]: 1,
  [STEP_1]: 2,
  [STEP_2]: 3,
  [STEP_3]: 4,
  [STEP_4]: 5,
};

/** Empty after the last question, because the next step has no page of its own. */
export function pageAfter(step: QuestionStep, parentPlan: ParentPlan): QuestionPage | undefined {
  const next = QUESTION_AFTER[step];
  return next && pageOf(next, parentPlan);
}
