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

/** The category of the meals that the sign-up shows as a preview. */
export const L2_PLAN_CATEGORIES_V2_UPSELL = {
  [READY_TO_EAT]: THREE_MK_PLAN_TYPES.HEAT_AND_EAT,
  [READY_TO_COOK]: THREE_MK_PLAN_TYPES.CLASSIC,
} as const;

interface PlanRules {
  parent: ParentPlan;
  /** Where its name and description stand in the catalogue, below `upsellScreen.plan.categories`. */
  texts: string;
  category: keyof typeof THREE_MK_PLAN_TYPES;
  /** The category that Home shows for a skipped week, if that is another one. */
  previewCategory?: keyof typeof THREE_MK_PLAN_TYPES;
  /** The sub-category of the menu that its customers see first. */
  slug: string;
}

/** All that follows from the type of a plan, which begins its tag: whoever adds one fills in its row. */
const PLAN_TYPES = {
  classic: { parent: READY_TO_COOK, texts: 'classic', category: 'CLASSIC', slug: 'classic' },
  vegetarian: {
    parent: READY_TO_COOK,
    texts: 'vegetarian',
    category: 'VEGETARIAN',
    previewCategory: 'VEGGIE',
    slug: 'veggie',
  },
  zipora: { parent: READY_TO_COOK, texts: 'easyPrep', category: 'EASY_PREP', slug: 'easy-prep' },
  lumora: { parent: READY_TO_COOK, texts: 'lumora', category: 'LUMORA', slug: 'lumora' },
  family: { parent: READY_TO_COOK, texts: 'family', category: 'FAMILY', slug: 'family' },
  value: { parent: READY_TO_COOK, texts: 'value', category: 'VALUE', slug: 'value-plan' },
  heatneat: {
    parent: READY_TO_EAT,
    texts: 'heatneat',
    category: 'HEAT_AND_EAT',
    slug: 'heat-and-eat',
  },
} as const satisfies Readonly<Record<string, PlanRules>>;

/** The service may sell a type that the app has never heard of. */
export const PLAN_RULES: Readonly<Partial<Record<string, PlanRules>>> = PLAN_TYPES;

/** The same field of each type, by its code. */
export const byPlanType = <Field extends keyof PlanRules>(
  field: Field,
): Readonly<Partial<Record<string, PlanRules[Field]>>> =>
  Object.fromEntries(
    Object.entries<PlanRules>(PLAN_TYPES).map(([code, rules]) => [code, rules[field]]),
  );

export const PLANS_TO_PLAN_TYPE = byPlanType('parent');

/** Names for families that have none in the content or the price list. */
export const FALLBACK_PLAN_FAMILIES = Object.entries(PLAN_TYPES).map(([code, { texts }]) => ({
  code,
  name: translate(`upsellScreen.plan.categories.${texts}.title`),
  description: translate(`upsellScreen.plan.categories.${texts}.description`),
}));

/** What is offered to somebody who has never had a plan. */
export const DEFAULT_PLAN_TYPE = 'classic';
export const DEFAULT_PLAN_TAG = 'classic_2_4';

/** A visitor who is recommended this one is not shown the others. */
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
