import { getFlexSubscription, getUserPlanInfo } from '../delivery/subscriber';
import type { UserModel } from '../user/types';

export const DEFAULT_PROVINCE = 'QC';

/** What the prices of the catalogue depend on. */
export const pricingOf = (user: UserModel | undefined) => ({
  province: user?.province_code || DEFAULT_PROVINCE,
  plan: getUserPlanInfo(user),
  userPortionNumber: getFlexSubscription(user)?.product?.number_of_portions,
});
