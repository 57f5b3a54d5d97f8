/*
 * Turns a subscription as the service sends it into the app's field names, and a plan into the
 * texts of its card. It also tells whether a former customer may reactivate. The functions keep no
 * state and work only from their arguments and the translations.
 */
import translate from '@/i18n';
import type { SubscriptionModel } from '../user/types';
import { isReadyToEatPlan } from './constants';
import type { FlexSubscription, PlanModel } from './types';

/**
 * Values are copied unchanged, and absent ones stay undefined. A field that isn't listed here is
 * dropped, so a new one must be added here as well as to FlexSubscription.
 */
export const formatFlexSubscriptionData = (subscription: SubscriptionModel): FlexSubscription => ({
  addressId: subscription.address_id,
  cardId: subscription.card_id,
  couponCode: subscription.coupon_code,
  deliveryDay: subscription.delivery_day,
  planFrequencyId: subscription.plan_frequency_id,
  productId: subscription.product_id,
  sendNotification: subscription.send_notification,
  subscriptionType: subscription.subscription_type,
  termsId: subscription.terms_id,
  userId: subscription.user_id,
});

export const isEligibleForReactivation = (
  pastSubscriptionInfo: SubscriptionModel | null | undefined,
  hasActiveFlexSubscription: boolean,
): boolean => !!pastSubscriptionInfo && !hasActiveFlexSubscription;

const TEXTS = 'flexSubscriptionDetails.subscription.card.value';

/** Halves go up, also those that a computer holds as 4.99499…: hence the twelve digits. */
const toTheCent = (dollars: number): string =>
  (Math.round(Number((dollars * 100).toPrecision(12))) / 100).toFixed(2);

/** The texts of a subscription's card. Ready-to-eat meals have no servings to choose. */
export function formatFlexProductDetails(plan: Partial<PlanModel> = {}): {
  recipesPerWeek: string;
  servings?: string;
  totalCostPerWeek: string;
} {
  // A missing or unreadable count becomes 0, so the text never shows NaN.
  const recipesPerWeek = Math.trunc(Number(plan.numberOfRecipes)) || 0;
  const servings = Math.trunc(Number(plan.numberOfServings)) || 0;
  const portions = recipesPerWeek * servings;
  const week = Number(plan.pricing?.basePrice);
  // A named price wins; "0.00" counts as unnamed. Otherwise a week at 95.88 with 3 recipes of 4
  // servings gives 95.88 / 12 = 7.99. With no portions the result is unusable, but the check on
  // portions below keeps it out of the text.
  const serving = Number(plan.pricing?.pricePerPortion) || week / portions;
  return {
    recipesPerWeek: translate(`${TEXTS}.recipesPerWeek`, { recipesPerWeek }),
    ...(!isReadyToEatPlan(plan.planTag) && {
      servings: translate(`${TEXTS}.servings`, { servings }),
    }),
    // A price that we don't know must not read as a free box.
    totalCostPerWeek:
      week > 0 && portions > 0
        ? translate(`${TEXTS}.totalCostPerWeek`, {
            totalCostPerWeek: toTheCent(week),
            totalCostPerServing: toTheCent(serving),
          })
        : translate(`${TEXTS}.notAvailable`),
  };
}
