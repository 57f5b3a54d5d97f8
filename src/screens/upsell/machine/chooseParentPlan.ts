import type { StoreAccess } from '@/state/contract';
import {
  setDietaryGoals,
  setSelectedPlan,
  updateNumberOfRecipes,
  updateNumberOfServings,
} from '@/state/upsell/actions';
import {
  DEFAULT_PLAN_TYPE,
  L1_PLAN_CATEGORIES,
  L1_PLAN_CATEGORIES_CONTENTFUL,
  type ParentPlan,
} from '@/state/upsell/constants';
import { withdrawReadyToEatCode } from './requests';

/** Selects a first plan of that kind, and drops the answers that the two kinds word differently. */
export function chooseParentPlan(store: StoreAccess, kind: ParentPlan): void {
  const { dispatch, getState } = store;
  const code =
    kind === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT
      ? L1_PLAN_CATEGORIES.HEATNEAT
      : DEFAULT_PLAN_TYPE;
  const family = getState().upsellReducer.plans.find((each) => each.code === code);
  // Until the prices are here, the code alone remembers the choice.
  dispatch(setSelectedPlan(family ? { ...family, plan: family.plans[0] } : { code }));
  dispatch(updateNumberOfServings([]));
  dispatch(updateNumberOfRecipes([]));
  dispatch(setDietaryGoals([]));
  if (kind === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_COOK) withdrawReadyToEatCode(store);
}
