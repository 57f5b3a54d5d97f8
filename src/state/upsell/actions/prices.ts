/*
 * Builds the actions that ask for plan prices and for recommended plans, and those that carry the
 * replies. Each request passes its own question along in `nextActionParams`, so that a result can
 * be told from the result of another question. For prices the question is spread over the action
 * itself; for recommendations it stays whole under `askedFor`.
 */
import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { isRecord } from '@/utilities/records';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';
import { brokenEntries } from '../../readable';
import type { PlanPrices, PlanPricesQuery, RecommendationQuery } from '../types';

/**
 * Goes along with the request and comes back on `upsell/PLANS_SET`. `source` and `isQuiet` are for
 * the store alone; the request sends just the province and the coupon.
 */
interface PlanPricesRequest extends PlanPricesQuery {
  /** Who asked. */
  source?: string;
  /** The held prices stay on the page meanwhile, and after a failure. */
  isQuiet?: boolean;
}

/**
 * `plan` may be missing or null, which the expected shape allows as well, so readers must handle a
 * reply without plans.
 */
interface RecommendedPlansReply {
  plan?: PlanPrices | null;
}

/** The question that was answered. Answers to earlier questions are ignored. */
interface Recommended {
  /**
   * Missing when a setter is called without its second argument, whereas the fetching action
   * requires it.
   */
  askedFor?: RecommendationQuery;
}

declare module '../../contract' {
  interface Actions {
    'upsell/PLAN_PRICES_FETCHING': Fetching & { isQuiet?: boolean };
    'upsell/PLANS_SET': { data: PlanPrices } & PlanPricesRequest;
    'upsell/PLANS_ERROR': { error: Failure } & PlanPricesRequest;
    'upsell/FETCH_RECOMMENDED_PLANS_FETCHING': Fetching & { askedFor: RecommendationQuery };
    'upsell/SET_RECOMMENDED_PLANS': { recommendedPlans: RecommendedPlansReply } & Recommended;
    'upsell/RECOMMENDED_PLANS_ERROR': { error: Failure } & Recommended;
  }
}

/**
 * The least that a plan needs to be usable here: an id and a textual tag. Other fields are not
 * checked.
 */
const aPlan = shape.record({ id: shape.id, plan_tag: shape.text });
/**
 * A type may come without a list, so one empty type does not make the whole reply unfit.
 */
const plansByType = shape.recordOf(shape.optional(shape.listOf(aPlan)));
const brokenPlans = brokenEntries(aPlan, 'Plans');

/**
 * Works through the lists type by type and keeps the keys, so "classic" and "family" remain apart.
 * A reply that is not a record is returned as it came, for the check of the shape to judge.
 */
const withoutBrokenPlans = (reply: unknown): unknown =>
  isRecord(reply)
    ? Object.fromEntries(Object.entries(reply).map(([type, plans]) => [type, brokenPlans(plans)]))
    : reply;

/** The plans at the prices of a province, less what the coupon takes off. */
export const fetchPlanPrices = ({
  source = '',
  isQuiet,
  ...query
}: PlanPricesRequest): ActionOf<'upsell/PLAN_PRICES_FETCHING'> => ({
  type: 'upsell/PLAN_PRICES_FETCHING',
  isQuiet,
  fetch: {
    url: `${config.apiBaseUrl}/plan`,
    params: { province_code: query.provinceCode, coupon_code: query.couponCode || undefined },
    leavesOut: withoutBrokenPlans,
    expects: plansByType,
    nextAction: setPlanPrices,
    nextActionParams: { source, isQuiet, ...query } satisfies PlanPricesRequest,
    errorAction: setPlanPricesError,
  },
});

/**
 * `request` defaults to nothing, so prices can be set without a question. Its fields are spread
 * last: a field named `type` or `data` added to the request would overwrite the action's own.
 */
export const setPlanPrices = (
  data: PlanPrices,
  request: PlanPricesRequest = {},
): ActionOf<'upsell/PLANS_SET'> => ({ type: 'upsell/PLANS_SET', data, ...request });

/**
 * Takes the request too, because a handler needs `isQuiet` to know whether held prices stay on the
 * page after the failure.
 */
export const setPlanPricesError = (
  error: Failure,
  request: PlanPricesRequest = {},
): ActionOf<'upsell/PLANS_ERROR'> => ({ type: 'upsell/PLANS_ERROR', error, ...request });

/** The plans that suit the answers of the questionnaire. */
export const fetchRecommendedPlans = (
  askedFor: RecommendationQuery,
): ActionOf<'upsell/FETCH_RECOMMENDED_PLANS_FETCHING'> => ({
  type: 'upsell/FETCH_RECOMMENDED_PLANS_FETCHING',
  askedFor,
  fetch: {
    url: `${config.apiBaseUrl}/v2/plan/recommended`,
    params: {
      locale: getLanguageCode(),
      province_code: askedFor.province,
      coupon_code: askedFor.coupon,
      preferences: askedFor.preferences,
    },
    expects: shape.record({ plan: shape.optional(shape.record()) }),
    nextAction: setRecommendedPlans,
    nextActionParams: { askedFor } satisfies Recommended,
    errorAction: setRecommendedPlansError,
  },
});

export const setRecommendedPlans = (
  recommendedPlans: RecommendedPlansReply,
  { askedFor }: Recommended = {},
): ActionOf<'upsell/SET_RECOMMENDED_PLANS'> => ({
  type: 'upsell/SET_RECOMMENDED_PLANS',
  recommendedPlans,
  askedFor,
});

export const setRecommendedPlansError = (
  error: Failure,
  { askedFor }: Recommended = {},
): ActionOf<'upsell/RECOMMENDED_PLANS_ERROR'> => ({
  type: 'upsell/RECOMMENDED_PLANS_ERROR',
  error,
  askedFor,
});
