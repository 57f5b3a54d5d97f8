/*
 * Narrows the signup plan in the store to the ready-to-eat branch. The caller names the parent
 * plan, and for any other the selector gives undefined without looking for a plan.
 */
import { useAppSelector } from '@/hooks/store';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { selectSignupPlan } from '@/state/upsell/signupPlan';
import type { PlanModel } from '@/state/upsell/types';

const { READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

/** The selected plan, if the visitor has chosen ready meals. */
export const useRTESelectedPlan = (parentPlan: ParentPlan): PlanModel | undefined =>
  useAppSelector((state) =>
    parentPlan === READY_TO_EAT ? selectSignupPlan(state).plan : undefined,
  );
