import type { SubscriptionModel, UserModel } from '../user/types';

export const SUBSCRIPTION_TYPES = {
  /** The weekly subscription. */
  SCHEDULED: 'SCHEDULED',
  MEMBERSHIP: 'MEMBERSHIP',
} as const;

export const MEMBERSHIP_CODE = { FLEX: 'flex' } as const;

export const DEFAULT_PLAN = {
  DEFAULT_PLAN_ID: 1,
  DEFAULT_PLAN_FULL_NAME: 'family_4_4',
} as const;

export const isFlexSubscriber = (user?: UserModel): boolean =>
  !!user?.scheduled_subscription_ids?.length;

export const isActive = ({ state }: SubscriptionModel): boolean => state === 'ACTIVE';

/** The weekly subscription: the active one, if the record also lists cancelled ones. */
export function getFlexSubscription(user?: UserModel): SubscriptionModel | undefined {
  const scheduled = user?.subscriptions?.filter(
    ({ subscription_type }) => subscription_type === SUBSCRIPTION_TYPES.SCHEDULED,
  );
  return scheduled?.find(isActive) ?? scheduled?.[0];
}

/** A guest's record has the id null. A record without any id counts as a customer's. */
export const membershipCodeForUser = (user?: UserModel): 'flex' | 'guest' | 'unsubscribed' => {
  if (isFlexSubscriber(user)) return MEMBERSHIP_CODE.FLEX;
  return user?.id === null ? 'guest' : 'unsubscribed';
};

/** Plan and box size that the catalogue is asked for: "family_4_4". */
export const getUserPlanInfo = (user?: UserModel): string =>
  (isFlexSubscriber(user) && getFlexSubscription(user)?.product?.plan_tag) ||
  DEFAULT_PLAN.DEFAULT_PLAN_FULL_NAME;
