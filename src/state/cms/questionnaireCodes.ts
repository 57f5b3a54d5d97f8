/** The pages of the get-to-know-you questionnaire, and the keys under which they are kept. */
export const GTKY_PLAN_PAGE_CODE = {
  STEP_0: 'getting-to-know-you-step-0',
  STEP_1: 'getting-to-know-you-step-1',
  STEP_2: 'getting-to-know-you-step-2',
  STEP_3: 'getting-to-know-you-step-3',
  STEP_4: 'getting-to-know-you-step-4',
  STEP_5: 'getting-to-know-you-step-5',
  STEP_6: 'getting-to-know-you-step-6',
} as const;

/** The same for people who want their meals ready to eat. */
export const GTKY_RTE_PLAN_PAGE_CODE = {
  STEP_0: 'getting-to-know-you-rte-step-0',
  STEP_1: 'getting-to-know-you-rte-step-1',
  STEP_2: 'getting-to-know-you-rte-step-2',
  STEP_3: 'getting-to-know-you-rte-step-3',
  STEP_4: 'getting-to-know-you-rte-step-4',
  STEP_5: 'getting-to-know-you-rte-step-5',
  STEP_6: 'getting-to-know-you-rte-step-6',
} as const;

/** The section of a page that holds its question. */
export const GTKY_PLAN_PAGE_SECTION = {
  STEP_0: 'getting-to-know-you-step-0-page-section',
  STEP_1: 'getting-to-know-you-step-1-page-section',
  STEP_2: 'getting-to-know-you-step-2-page-section',
  STEP_3: 'getting-to-know-you-step-3-page-section',
  STEP_4: 'getting-to-know-you-step-4-page-section',
  STEP_5: 'getting-to-know-you-step-5-page-section',
  STEP_6: 'getting-to-know-you-step-6-page-section',
} as const;
