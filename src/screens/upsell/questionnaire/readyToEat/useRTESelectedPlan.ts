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

/** The meals a week that the answers come to. */
export const selectSuggestedCount = ({ upsellReducer }: RootState): number | undefined => {
  const { numberOfServings, numberOfMealsPerDay, numberOfDaysPerWeek } =
    upsellReducer.selectedOptions;
  return weeklyMealCount(numberOfServings[0], numberOfMealsPerDay[0], numberOfDaysPerWeek[0]);
};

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
  const suggested = useAppSelector(selectSuggestedCount);
  const [stored] = useAnswer('numberOfRecipes');

  // Whoever comes back from a later step finds the count that they set by hand.
  const counted = useRef(stored === undefined ? undefined : suggested);
  useEffect(() => {
    if (!family || counted.current === suggested) return;
    counted.current = suggested;
    if (suggested && planOf(family, suggested)) {
      dispatch(updateNumberOfRecipes([String(suggested)]));
    }
  }, [dispatch, family, suggested]);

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
