/*
 * Reshapes a subscription record for the app and writes the translated texts of a subscription's
 * card. The two functions are independent of each other and keep no state.
 */
import { inCents } from '@/formatting/money';
import translate from '@/i18n';
import type { SubscriptionModel } from '../user/types';
import { isReadyToEatPlan } from './constants';
import { servingPricesOf, servingsPerWeek } from './servingPrice';
import type { FlexSubscription, PlanModel } from './types';

/**
 * No field gets a default, so one that is absent from the record is undefined here too.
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

const TEXTS = 'flexSubscriptionDetails.subscription.card.value';

/** The texts of a subscription's card. Ready-to-eat meals have no servings to choose. */
export function formatFlexProductDetails(plan: Partial<PlanModel> = {}): {
  recipesPerWeek: string;
  servings?: string;
  totalCostPerWeek: string;
} {
  // Takes text as well as numbers: "3" gives 3. A missing or unreadable count becomes 0, so the
  // card never shows NaN.
  const recipesPerWeek = Math.trunc(Number(plan.numberOfRecipes)) || 0;
  const servings = Math.trunc(Number(plan.numberOfServings)) || 0;
  // Back from cents to whole units: 5994 becomes 59.94. The text further down needs both this
  // price and the servings to be above 0, since it also names a price per serving.
  const week = inCents(plan.pricing?.basePrice) / 100;
  return {
    recipesPerWeek: translate(`${TEXTS}.recipesPerWeek`, { recipesPerWeek }),
    ...(!isReadyToEatPlan(plan.planTag) && {
      servings: translate(`${TEXTS}.servings`, { servings }),
    }),
    // An unknown price must not look like a free box.
    totalCostPerWeek:
      week > 0 && servingsPerWeek(plan) > 0
        ? translate(`${TEXTS}.totalCostPerWeek`, {
            totalCostPerWeek: week.toFixed(2),
            totalCostPerServing: servingPricesOf(plan).regular.toFixed(2),
          })
        : translate(`${TEXTS}.notAvailable`),
  };
}
