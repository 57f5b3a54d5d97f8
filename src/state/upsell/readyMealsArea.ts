import { itemsOf } from '@/services/content';
import type { RootState } from '../contract';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from './constants';

/** The provinces where ready-to-eat meals are sold. Undefined until the content has loaded. */
export const selectReadyToEatProvinces = ({ cmsReducer }: RootState) =>
  itemsOf(cmsReducer.planL1CategoryCollection?.planL1CategoryCollection).find(
    ({ code }) => code === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT,
  )?.provinces;

/** Whether they are sold where the customer lives. True while that is unknown. */
export function selectAreReadyMealsSold(state: RootState): boolean {
  const { address, user } = state.userReducer;
  const province = address?.provinceCode || user?.province_code;
  const provinces = selectReadyToEatProvinces(state);
  return !provinces || !province || provinces.some((code) => code === province);
}
