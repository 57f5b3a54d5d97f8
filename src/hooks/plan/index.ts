/*
 * Reads from the store what the customer's subscription, plan, address and account say about
 * prices and access. Each hook wraps one selector, so its component follows the store by itself.
 * The plan tag falls through three sources: the subscription that getFlexSubscription picks, then
 * the first of any state whose product has a tag, then getUserPlanInfo.
 */
import { getFlexSubscription, getUserPlanInfo } from '@/state/delivery/subscriber';
import { selectProvinceCode } from '@/state/location/selectors';
import { selectUserPortionSize } from '@/state/products/pricing';
import type { SubscriptionModel } from '@/state/user/types';
import { useAppSelector } from '../store';

/**
 * Undefined when there is none, which is what useHasScheduledSubscription tests for.
 */
export const useScheduledSubscription = (): SubscriptionModel | undefined =>
  useAppSelector((state) => getFlexSubscription(state.userReducer.user));

/** Only these customers are shown prices. */
export const useHasScheduledSubscription = (): boolean =>
  useAppSelector((state) => getFlexSubscription(state.userReducer.user) !== undefined);

export const useUserPortionSize = (): number => useAppSelector(selectUserPortionSize);

/** The plan whose prices apply: "family_4_4". */
export const usePlanInfo = (): string =>
  useAppSelector(
    ({ userReducer: { user } }) =>
      getFlexSubscription(user)?.product?.plan_tag ??
      user?.subscriptions?.find(({ product }) => product?.plan_tag)?.product?.plan_tag ??
      getUserPlanInfo(user),
  );

export const useCurrentAddressProvinceCode = (): string => useAppSelector(selectProvinceCode);

/** False only for guests, whose record has the id null. */
export const useHasActiveAccount = (): boolean =>
  useAppSelector((state) => state.userReducer.user?.id !== null);
