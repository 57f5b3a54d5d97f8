import type { StoreAccess } from '@/state/contract';
import {
  setDietaryGoals,
  setParentPlan,
  updateNumberOfRecipes,
  updateNumberOfServings,
} from '@/state/upsell/actions';
import { L1_PLAN_CATEGORIES_CONTENTFUL, type ParentPlan } from '@/state/upsell/constants';
import { withdrawReadyToEatCode } from './requests';

/** Drops the answers that the two kinds word differently. */
export function chooseParentPlan(store: StoreAccess, kind: ParentPlan): void {
  const { dispatch } = store;
  dispatch(setParentPlan(kind));
  dispatch(updateNumberOfServings([]));
  dispatch(updateNumberOfRecipes([]));
  dispatch(setDietaryGoals([]));
  if (kind === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_COOK) withdrawReadyToEatCode(store);
}
