import type { RootState } from '../contract';
import { getFlexSubscription, getUserPlanInfo } from '../delivery/subscriber';
import type { UserModel } from '../user/types';

export const DEFAULT_PROVINCE = 'QC';

/** What guests and people without a plan are shown. */
const DEFAULT_PORTION_SIZE = 4;

/** How many servings of each recipe the customer gets. */
export const selectUserPortionSize = (state: RootState): number =>
  getFlexSubscription(state.userReducer.user)?.product?.number_of_portions || DEFAULT_PORTION_SIZE;

/** What the prices of the catalogue depend on. */
export const pricingOf = (user: UserModel | undefined) => ({
  province: user?.province_code || DEFAULT_PROVINCE,
  plan: getUserPlanInfo(user),
  userPortionNumber: getFlexSubscription(user)?.product?.number_of_portions,
});
