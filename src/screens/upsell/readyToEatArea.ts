import type { RootState } from '@/state/contract';
import { L1_PLAN_CATEGORIES } from '@/state/upsell/constants';
import type { PlanFamily } from '@/state/upsell/types';

export const selectReadyToEatFamily = ({ upsellReducer }: RootState): PlanFamily | undefined =>
  upsellReducer.plans.find(({ code }) => code === L1_PLAN_CATEGORIES.HEATNEAT);

/** Our price list is for a province where ready-to-eat meals aren't sold. */
const selectLacksReadyMeals = (state: RootState): boolean =>
  selectReadyToEatFamily(state)?.plans.length === 0;

/** A postal code has been confirmed, and the province is still the same. */
export const selectIsReadyToEatConfirmed = (state: RootState): boolean =>
  !!state.deliveryReducer.heatEatAvailable && !selectLacksReadyMeals(state);
