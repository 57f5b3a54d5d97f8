import { itemsOf } from '@/services/content';
import type { RootState } from '@/state/contract';
import { L1_PLAN_CATEGORIES, L1_PLAN_CATEGORIES_CONTENTFUL } from '@/state/upsell/constants';
import type { PlanFamily } from '@/state/upsell/types';

export const selectReadyToEatFamily = ({ upsellReducer }: RootState): PlanFamily | undefined =>
  upsellReducer.plans.find(({ code }) => code === L1_PLAN_CATEGORIES.HEATNEAT);

/** Where ready-to-eat meals go. Nothing while the content service has not said. */
export const selectReadyToEatProvinces = ({ cmsReducer }: RootState) =>
  itemsOf(cmsReducer.planL1CategoryCollection?.planL1CategoryCollection).find(
    ({ code }) => code === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT,
  )?.provinces;

/** The price list that we hold is that of a province where they don't go. */
const selectLacksReadyMeals = (state: RootState): boolean =>
  selectReadyToEatFamily(state)?.plans.length === 0;

/** A postal code has been confirmed, and nobody has moved to another province since. */
export const selectIsReadyToEatConfirmed = (state: RootState): boolean =>
  !!state.deliveryReducer.heatEatAvailable && !selectLacksReadyMeals(state);
