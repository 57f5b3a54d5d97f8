import { itemsOf } from '@/services/content';
import type { RootState } from '../contract';
import { L1_PLAN_CATEGORIES_CONTENTFUL } from './constants';

/** Where ready-to-eat meals go. Nothing while the content service has not said. */
export const selectReadyToEatProvinces = ({ cmsReducer }: RootState) =>
  itemsOf(cmsReducer.planL1CategoryCollection?.planL1CategoryCollection).find(
    ({ code }) => code === L1_PLAN_CATEGORIES_CONTENTFUL.READY_TO_EAT,
  )?.provinces;

/** Whether they go to where the customer lives. What is not known yet speaks against nothing. */
export function selectAreReadyMealsSold(state: RootState): boolean {
  const { address, user } = state.userReducer;
  const province = address?.provinceCode || user?.province_code;
  const provinces = selectReadyToEatProvinces(state);
  return !provinces || !province || provinces.some((code) => code === province);
}
