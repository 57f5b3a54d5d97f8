import translate from '@/i18n';

/** The two kinds of plans, as plan tags and the subscription editor name them. */
export const L1_PLAN_CATEGORIES = { HEATNEAT: 'heatneat', READY_TO_COOK: 'Ready-to-cook' } as const;

/** The same two, as the content service names them. */
export const L1_PLAN_CATEGORIES_CONTENTFUL = {
  READY_TO_EAT: 'Ready-to-eat',
  READY_TO_COOK: 'Ready-to-cook',
} as const;
export type ParentPlan =
  (typeof L1_PLAN_CATEGORIES_CONTENTFUL)[keyof typeof L1_PLAN_CATEGORIES_CONTENTFUL];

const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

export const PLANS_TO_PLAN_TYPE: Readonly<Partial<Record<string, ParentPlan>>> = {
  classic: READY_TO_COOK,
  vegetarian: READY_TO_COOK,
  zipora: READY_TO_COOK,
  lumora: READY_TO_COOK,
  family: READY_TO_COOK,
  value: READY_TO_COOK,
  heatneat: READY_TO_EAT,
};

/** The category of the weekly menu that holds a plan's meals. */
export const THREE_MK_PLAN_TYPES = {
  CLASSIC: '3MKPlanClassic',
  VEGETARIAN: '3MKPlanVegetarian',
  EASY_PREP: '3MKPlanEasyPrep',
  LUMORA: '3MKPlanLumora',
  FAMILY: '3MKPlanFamily',
  VALUE: '3MKPlanValue',
  HEAT_AND_EAT: '3MKReadyToEat',
  VEGGIE: '3MKVeggie',
} as const;

/** The meals that the sign-up funnel shows as a foretaste. */
export const L2_PLAN_CATEGORIES_V2_UPSELL = {
  [READY_TO_EAT]: THREE_MK_PLAN_TYPES.HEAT_AND_EAT,
  [READY_TO_COOK]: THREE_MK_PLAN_TYPES.CLASSIC,
} as const;

const FAMILY_TEXTS = [
  ['classic', 'classic'],
  ['vegetarian', 'vegetarian'],
  ['zipora', 'easyPrep'],
  ['lumora', 'lumora'],
  ['family', 'family'],
  ['value', 'value'],
  ['heatneat', 'heatneat'],
] as const;

/** What a family is called when neither its card nor its plans say. */
export const FALLBACK_PLAN_FAMILIES = FAMILY_TEXTS.map(([code, key]) => ({
  code,
  name: translate(`upsellScreen.plan.categories.${key}.title`),
  description: translate(`upsellScreen.plan.categories.${key}.description`),
}));

/** What is offered to somebody who has never had a plan. */
export const DEFAULT_PLAN_TYPE = 'classic';
export const DEFAULT_PLAN_TAG = 'classic_2_4';

/** Who is recommended this one is not shown the others. */
export const VEGETARIAN_PLAN_TYPE = 'vegetarian';

/** "classic" of "classic_2_4". */
export const planTypeOf = (planTag?: string): string | undefined =>
  planTag?.split('_')[0]?.toLowerCase() || undefined;

/** Takes a plan tag or the code of a plan type. */
export const isReadyToEatPlan = (tagOrCode?: string | null): boolean =>
  !!tagOrCode?.toLowerCase().includes(L1_PLAN_CATEGORIES.HEATNEAT);

/** For each place that offers plan sizes, the flag of `planConfig` that lets a size appear there. */
export const PLAN_SOURCES = {
  profile: 'showInProfile',
  reactivation: 'showInProfile',
  subscription: 'showInSubscriptionApp',
} as const;
export type PlanSource = (typeof PLAN_SOURCES)[keyof typeof PLAN_SOURCES];

/** The terms that a customer accepts with a weekly subscription. */
export const SCHEDULED_TERMS_ID = 'd3345060-01e2-44df-9ac9-15896ecfc180';

/** Days from one delivery to the next. */
export const SUBSCRIPTION_FREQUENCY_DAYS = { WEEKLY: 7, BIWEEKLY: 14, MONTHLY: 28 } as const;
