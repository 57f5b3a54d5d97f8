import { getFlexSubscription, getUserPlanInfo } from '@/state/delivery/subscriber';
import { selectProvinceCode } from '@/state/location/selectors';
import type { SubscriptionModel } from '@/state/user/types';
import { useAppSelector } from '../store';

/** What guests and people without a plan are shown. */
const DEFAULT_PORTION_SIZE = 4;

export const useScheduledSubscription = (): SubscriptionModel | undefined =>
  useAppSelector((state) => getFlexSubscription(state.userReducer.user));

/** Only these customers are shown prices. */
export const useHasScheduledSubscription = (): boolean =>
  useAppSelector((state) => getFlexSubscription(state.userReducer.user) !== undefined);

/** How many servings of each recipe the customer gets. */
export const useUserPortionSize = (): number =>
  useAppSelector(
    (state) =>
      getFlexSubscription(state.userReducer.user)?.product?.number_of_portions ||
      DEFAULT_PORTION_SIZE,
  );

/** The plan whose prices apply: "family_4_4". */
export const usePlanInfo = (): string =>
  useAppSelector(
    ({ userReducer: { user } }) =>
      user?.subscriptions?.find(({ product }) => product?.plan_tag)?.product?.plan_tag ??
      getUserPlanInfo(user),
  );

export const useCurrentAddressProvinceCode = (): string => useAppSelector(selectProvinceCode);

/** False for a guest alone, whose record has an identifier that is null. */
export const useHasActiveAccount = (): boolean =>
  useAppSelector((state) => state.userReducer.user?.id !== null);
