import { THREE_MK_PLAN_TYPES } from '@/state/upsell/constants';

const OTHER_NAMES: Readonly<Record<string, string | undefined>> = {
  HEATNEAT: 'HEAT_AND_EAT',
  ZIPORA: 'EASY_PREP',
  VEGETARIAN: 'VEGGIE',
};

/** The key of `THREE_MK_PLAN_TYPES` for the code of a plan. */
export function formatPlanCode(code?: string | null): string {
  const name = code?.toUpperCase() || 'CLASSIC';
  return OTHER_NAMES[name] ?? name;
}

const CATEGORIES: Readonly<Record<string, string | undefined>> = THREE_MK_PLAN_TYPES;

/** The category in which the search finds the recipes of a plan that we know. */
export const previewCategoryOf = (code?: string | null) => CATEGORIES[formatPlanCode(code)];
