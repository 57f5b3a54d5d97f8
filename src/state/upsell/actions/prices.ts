import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';
import type { PlanPrices, PlanPricesQuery, RecommendationPricing } from '../types';

interface PlanPricesRequest extends PlanPricesQuery {
  /** Who asked. */
  source?: string;
}

interface RecommendedPlansReply {
  plan?: PlanPrices | null;
}

declare module '../../contract' {
  interface Actions {
    'upsell/PLAN_PRICES_FETCHING': Fetching;
    'upsell/PLANS_SET': { data: PlanPrices } & PlanPricesRequest;
    'upsell/PLANS_ERROR': { error: Failure } & PlanPricesRequest;
    'upsell/FETCH_RECOMMENDED_PLANS_FETCHING': Fetching & { pricedFor: RecommendationPricing };
    'upsell/SET_RECOMMENDED_PLANS': { recommendedPlans: RecommendedPlansReply };
    'upsell/RECOMMENDED_PLANS_ERROR': { error: Failure };
  }
}

const plansByType = shape.recordOf(
  shape.optional(shape.listOf(shape.record({ id: shape.id, plan_tag: shape.text }))),
);

/** The plans at the prices of a province, less what the coupon takes off. */
export const fetchPlanPrices = ({
  source = '',
  ...query
}: PlanPricesRequest): ActionOf<'upsell/PLAN_PRICES_FETCHING'> => ({
  type: 'upsell/PLAN_PRICES_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/plan`,
    params: { province_code: query.provinceCode, coupon_code: query.couponCode || undefined },
    expects: plansByType,
    nextAction: setPlanPrices,
    nextActionParams: { source, ...query } satisfies PlanPricesRequest,
    errorAction: setPlanPricesError,
  },
});

export const setPlanPrices = (
  data: PlanPrices,
  request: PlanPricesRequest = {},
): ActionOf<'upsell/PLANS_SET'> => ({ type: 'upsell/PLANS_SET', data, ...request });

export const setPlanPricesError = (
  error: Failure,
  request: PlanPricesRequest = {},
): ActionOf<'upsell/PLANS_ERROR'> => ({ type: 'upsell/PLANS_ERROR', error, ...request });

/** The plans that suit the answers of the questionnaire. */
export const fetchRecommendedPlans = ({
  province,
  postalCode,
  coupon,
  preferences,
}: RecommendationPricing & {
  /** Answer codes, separated by commas. */
  preferences?: string;
}): ActionOf<'upsell/FETCH_RECOMMENDED_PLANS_FETCHING'> => ({
  type: 'upsell/FETCH_RECOMMENDED_PLANS_FETCHING',
  pricedFor: { province, postalCode, coupon },
  fetch: {
    url: `${config.apiBaseUrl}/v2/plan/recommended`,
    params: {
      locale: getLanguageCode(),
      province_code: province,
      coupon_code: coupon,
      preferences,
    },
    expects: shape.record({ plan: shape.optional(shape.record()) }),
    nextAction: setRecommendedPlans,
    errorAction: setRecommendedPlansError,
  },
});

export const setRecommendedPlans = (
  recommendedPlans: RecommendedPlansReply,
): ActionOf<'upsell/SET_RECOMMENDED_PLANS'> => ({
  type: 'upsell/SET_RECOMMENDED_PLANS',
  recommendedPlans,
});

export const setRecommendedPlansError = (
  error: Failure,
): ActionOf<'upsell/RECOMMENDED_PLANS_ERROR'> => ({
  type: 'upsell/RECOMMENDED_PLANS_ERROR',
  error,
});
