import { useEffect, useRef } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import type { RootState } from '@/state/contract';
import { setSelectedPlan, updateNumberOfRecipes } from '@/state/upsell/actions';
import {
  L1_PLAN_CATEGORIES,
  L1_PLAN_CATEGORIES_CONTENTFUL,
  type ParentPlan,
} from '@/state/upsell/constants';
import { selectSelectedPlan } from '@/state/upsell/selectors';
import type { PlanFamily, PlanModel } from '@/state/upsell/types';
import { selectReadyToEatFamily } from '../../readyToEatArea';
import { useAnswer } from '../useAnswer';
import { weeklyMealCount } from './mealCounts';

const { HEATNEAT } = L1_PLAN_CATEGORIES;

/** The selected plan, if it is one of ready meals. */
export function selectReadyToEatPlan(state: RootState): PlanModel | undefined {
  const { code, plan } = selectSelectedPlan(state);
  return code === HEATNEAT ? plan : undefined;
}

const planOf = (family: PlanFamily, count: number) =>
  family.plans.find(({ numberOfRecipes }) => numberOfRecipes === count);

/**
 * Keeps the ready-to-eat plan in step with the answers: people × meals × days give the meals a week,
 * and that count, however it came about, gives the plan. A count without a plan changes nothing.
 */
export function useRTESelectedPlan(parentPlan: ParentPlan): void {
  const { dispatch, getState } = useAppStore();
  const isReadyToEat = parentPlan === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT;
  const family = useAppSelector((state) =>
    isReadyToEat ? selectReadyToEatFamily(state) : undefined,
  );
  const [people] = useAnswer('numberOfServings');
  const [meals] = useAnswer('numberOfMealsPerDay');
  const [days] = useAnswer('numberOfDaysPerWeek');
  const [stored] = useAnswer('numberOfRecipes');

  // Whoever comes back from a later step finds the count that they set by hand.
  const answers = [parentPlan, people, meals, days].join();
  const counted = useRef(stored === undefined ? undefined : answers);
  useEffect(() => {
    if (!family || counted.current === answers) return;
    counted.current = answers;
    const count = weeklyMealCount(people, meals, days);
    if (count && planOf(family, count)) dispatch(updateNumberOfRecipes([String(count)]));
  }, [dispatch, family, answers, people, meals, days]);

  // Prices that arrive late select a meal kit, so the family is put right here as well.
  useEffect(() => {
    if (!family) return;
    const selected = selectReadyToEatPlan(getState());
    // From the store: the rule above may have changed the count a moment ago.
    const [count] = getState().upsellReducer.selectedOptions.numberOfRecipes;
    const plan = planOf(family, Number(count)) ?? selected ?? family.plans[0];
    if (plan?.id !== selected?.id) dispatch(setSelectedPlan({ ...family, plan }));
  }, [dispatch, getState, family, stored]);
}
