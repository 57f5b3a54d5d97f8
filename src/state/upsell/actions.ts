/*
 * Builds the actions that read plan prices, the subscription cancelled last and the delivery
 * frequencies. A fetching action sends nothing itself: its `fetch` describes the request, the
 * shape expected of the reply, and the creators that turn a reply or a failure into the next
 * action. For plan prices, `nextActionParams` carries the asker's context past the request, so
 * that it ends up beside the prices in `upsell/PLANS_SET`.
 */
import { config } from '@/services/config';
import type { Collection, PlanCard } from '@/services/content';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import { SUBSCRIPTION_TYPES } from '../delivery/subscriber';
import type { SubscriptionModel, SubscriptionProduct } from '../user/types';

declare module '../contract' {
  // Merged into the contract's `Actions`, so that `ActionOf` can look a payload up by its type.
  // The strings are matched literally and can mislead: `upsell/PLANS_FETCHING` belongs to the past
  // subscription, while the plans use `upsell/PLAN_PRICES_FETCHING`.
  interface Actions {
    'upsell/PLAN_PRICES_FETCHING': Fetching;
    'upsell/PLANS_SET': { data: PlanPrices } & PlanPricesContext;
    'upsell/PLANS_ERROR': { error: Failure };
    'upsell/PLANS_FETCHING': Fetching;
    'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': { pastSubscriptionInfo: SubscriptionModel | null };
    'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR': { error: Failure };
    'upsell/UPSELL_FREQUENCY_FETCHING': Fetching;
    'upsell/SET_UPSELL_FREQUENCY': { availableFrequencies: unknown };
    'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR': { error: Failure };
  }
}

/** The service's plans by their type: "classic", "family" … */
export type PlanPrices = Readonly<Record<string, readonly unknown[]>>;

/** What the plans are put together from, beside their prices. */
interface PlanPricesContext {
  /** Who asked. */
  source?: string;
  /**
   * Not sent to the service, only handed on to `setPlanPrices`.
   */
  cmsPlans?: Collection<PlanCard>;
  currentPlan?: SubscriptionProduct;
}

/** The plans at the prices of a province, less what the coupon takes off. */
export const fetchPlanPrices = ({
  provinceCode,
  couponCode,
  source = '',
  cmsPlans = {},
  currentPlan,
}: PlanPricesContext & {
  /**
   * Becomes `province_code` in the request.
   */
  provinceCode?: string;
  /**
   * An empty code is sent as undefined, just like a missing one.
   */
  couponCode?: string;
}): ActionOf<'upsell/PLAN_PRICES_FETCHING'> => ({
  type: 'upsell/PLAN_PRICES_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/plan`,
    params: { province_code: provinceCode, coupon_code: couponCode || undefined },
    expects: shape.recordOf(shape.listOf(shape.record())),
    nextAction: setPlanPrices,
    nextActionParams: { source, cmsPlans, currentPlan } satisfies PlanPricesContext,
    errorAction: setPlanPricesError,
  },
});

/**
 * The second argument has no default, so a direct caller must pass a context, if only an empty
 * one. The fields are copied by name: a new field of the context has to be added here too, or it
 * is lost.
 */
export const setPlanPrices = (
  data: PlanPrices,
  { source, cmsPlans, currentPlan }: PlanPricesContext,
): ActionOf<'upsell/PLANS_SET'> => ({
  type: 'upsell/PLANS_SET',
  data,
  source,
  cmsPlans,
  currentPlan,
});

/**
 * Keeps the failure alone. The source and the plans of the request do not come along.
 */
export const setPlanPricesError = (error: Failure): ActionOf<'upsell/PLANS_ERROR'> => ({
  type: 'upsell/PLANS_ERROR',
  error,
});

/** The weekly subscription that the customer cancelled last. */
export const fetchPastSubscriptionInfo = (userId: number): ActionOf<'upsell/PLANS_FETCHING'> => ({
  type: 'upsell/PLANS_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/subscription/last-cancelled`,
    params: { subscription_type: SUBSCRIPTION_TYPES.SCHEDULED },
    expects: shape.optional(shape.record({ id: shape.id })),
    nextAction: setPastSubscriptionInfo,
    errorAction: setPastSubscriptionInfoError,
  },
});

/**
 * Null is a valid answer, for a customer without such a subscription, and differs from a failure,
 * which goes to `setPastSubscriptionInfoError`.
 */
export const setPastSubscriptionInfo = (
  pastSubscriptionInfo: SubscriptionModel | null,
): ActionOf<'upsell/UPSELL_PAST_SUBSCRIPTION_INFO'> => ({
  type: 'upsell/UPSELL_PAST_SUBSCRIPTION_INFO',
  pastSubscriptionInfo,
});

export const setPastSubscriptionInfoError = (
  error: Failure,
): ActionOf<'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR'> => ({
  type: 'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR',
  error,
});

/** How often a subscription can deliver. */
export const fetchSubcriptionFrequencies = (): ActionOf<'upsell/UPSELL_FREQUENCY_FETCHING'> => ({
  type: 'upsell/UPSELL_FREQUENCY_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/subscription/frequency`,
    expects: shape.anything,
    nextAction: setSubscriptionFrequency,
    errorAction: setSubscriptionFrequencyError,
  },
});

/**
 * The request accepts a reply of whatever shape, hence `unknown`: code that reads the frequencies
 * has to check them first.
 */
export const setSubscriptionFrequency = (
  availableFrequencies: unknown,
): ActionOf<'upsell/SET_UPSELL_FREQUENCY'> => ({
  type: 'upsell/SET_UPSELL_FREQUENCY',
  availableFrequencies,
});

/**
 * The doubled ending is part of the type. A handler that matches another spelling would not see
 * this failure.
 */
export const setSubscriptionFrequencyError = (
  error: Failure,
): ActionOf<'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR'> => ({
  type: 'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR',
  error,
});
