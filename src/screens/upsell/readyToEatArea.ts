import type { RootState } from '@/state/contract';
import { L1_PLAN_CATEGORIES } from '@/state/upsell/constants';
import type { PlanFamily } from '@/state/upsell/types';

export const selectReadyToEatFamily = ({ upsellReducer }: RootState): PlanFamily | undefined =>
  upsellReducer.plans.find(({ code }) => code === L1_PLAN_CATEGORIES.HEATNEAT);

/** The price list that we hold is that of a province where they don't go. */
const selectLacksReadyMeals = (state: RootState): boolean =>
  selectReadyToEatFamily(state)?.plans.length === 0;

/** A postal code has been confirmed, and nobody has moved to another province since. */
export const selectIsReadyToEatConfirmed = (state: RootState): boolean =>
  !!state.deliveryReducer.heatEatAvailable && !selectLacksReadyMeals(state);
