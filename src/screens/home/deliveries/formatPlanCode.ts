import { DEFAULT_PLAN_TYPE, PLAN_RULES, THREE_MK_PLAN_TYPES } from '@/state/upsell/constants';

/** The key of `THREE_MK_PLAN_TYPES` for the code of a plan. */
export function formatPlanCode(code?: string | null): string {
  const type = code?.toLowerCase() || DEFAULT_PLAN_TYPE;
  const rules = PLAN_RULES[type];
  return rules?.previewCategory ?? rules?.category ?? type.toUpperCase();
}

const CATEGORIES: Readonly<Record<string, string | undefined>> = THREE_MK_PLAN_TYPES;

/** The category in which the search finds the recipes of a plan that we know. */
export const previewCategoryOf = (code?: string | null) => CATEGORIES[formatPlanCode(code)];
