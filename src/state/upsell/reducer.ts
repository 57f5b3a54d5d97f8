import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import type { SubscriptionModel } from '../user/types';
import { NO_ANSWERS, weeklyMealCount, type SelectedOptions } from './answers';
import { assembleCatalogue } from './catalogue/assemble';
import { sortPlansByHighestWeight } from './catalogue/recommended';
import { removePreviousPlanOnNewSelection, selectPlan, sizesOf } from './catalogue/sizes';
import {
  NO_CHOICES,
  withChoices,
  withLatestPlan,
  type ChoicesByPurchase,
  type Purchase,
} from './choices';
import type { UpsellStep } from './steps';
import { formatFlexSubscriptionData } from './formatSubscription';
import type {
  FlexSubscription,
  PlanFamily,
  PlanPrices,
  PlanPricesQuery,
  RecommendationQuery,
  SelectedPlan,
} from './types';

declare module '../contract' {
  interface RootState {
    upsellReducer: UpsellState;
  }
}

interface FlexRecord extends FlexSubscription {
  /** Of a new subscription, a new day or a new schedule; "ERROR" also of a change of plan. */
  state?: RequestState;
  /** Of a change of plan. */
  updateState?: RequestState;
  error?: Failure;
}

interface UpsellState {
  /** The plans on offer; empty until their prices are known. */
  plans: readonly PlanFamily[];
  /** What `plans` were priced and put together for. */
  pricedFor?: PlanPricesQuery;
  pricedAt?: number;
  /** A request for prices is on its way. */
  arePricesRequested?: boolean;
  /** The reply that they were made of. */
  data?: PlanPrices;
  /**
   * The plan that the price list suggests. Its `state` is that of the prices: "FETCHING" while they are awaited,
   * also before they are asked for. For the plan on a page, use `selectSelectedPlan`.
   */
  selectedPlan?: SelectedPlan;
  /** What was pressed in each purchase. */
  choices: ChoicesByPurchase;
  /** A first date that the customer went on with, and that had become unavailable. The page says so. */
  lostDates: Readonly<Partial<Record<Purchase, string>>>;
  flex?: FlexRecord;
  /** An attempt to subscribe is under way, from whichever screen. */
  isSubscribing?: boolean;
  /** The last attempt may have created a subscription, but its answer was lost. */
  isCreationInDoubt?: boolean;
  /** The weekly subscription that the customer cancelled last. */
  pastSubscriptionInfo: SubscriptionModel | null;
  /**
   * True during the first request for it, unless we saw it end, and false once that is answered. Absent before, and
   * after a failure.
   */
  isPastAwaited?: boolean;
  oneClickReactivated: boolean;
  /** The step that the sign-up funnel shows. */
  currentStep?: UpsellStep;
  /** The answers about the kind of plans that the visitor is looking at. */
  selectedOptions: SelectedOptions;
  /** The answers about the other kind, kept in case the visitor switches back. */
  otherAnswers: SelectedOptions;
  /** The chosen number of ready meals a week, by the number that the answers suggested at the time. */
  chosenMeals: Readonly<Partial<Record<number, readonly string[]>>>;
  recommendedPlans?: { state: RequestState; plan?: PlanPrices; askedFor?: RecommendationQuery };
  /** Kept as it comes. Every subscription is weekly so far, so no page offers another frequency yet. */
  availableFrequencies?: unknown;
  /** Of the request for the past subscription, or for the recommended plans. */
  state?: RequestState;
  error: Failure | null;
}

const { DEFAULT, ERROR, FETCHING, SUCCESS } = STATES;

const UNANSWERED = {
  selectedOptions: NO_ANSWERS,
  otherAnswers: NO_ANSWERS,
  chosenMeals: {},
} satisfies Partial<UpsellState>;

const initialState: UpsellState = {
  ...UNANSWERED,
  plans: [],
  choices: { signup: NO_CHOICES, reactivation: NO_CHOICES },
  lostDates: {},
  pastSubscriptionInfo: null,
  oneClickReactivated: false,
  error: null,
};

const withPrices = (state: UpsellState, progress?: RequestState): UpsellState => ({
  ...state,
  selectedPlan: { ...state.selectedPlan, state: progress },
});

/** Runs after the prices and after the past subscription, so that either may arrive first. */
const withCatalogue = (state: UpsellState): UpsellState =>
  state.data
    ? withPrices(
        {
          ...state,
          ...assembleCatalogue(state.data, {
            ...state.pricedFor,
            pastSubscriptionInfo: state.pastSubscriptionInfo,
          }),
        },
        state.selectedPlan?.state,
      )
    : state;

const withoutChoices = (state: UpsellState, purchase: Purchase): UpsellState =>
  state.choices[purchase] === NO_CHOICES && !state.lostDates[purchase]
    ? state
    : {
        ...state,
        choices: { ...state.choices, [purchase]: NO_CHOICES },
        lostDates: { ...state.lostDates, [purchase]: undefined },
      };

/** The search has ended, with or without a result. */
const found = (state: UpsellState): UpsellState => ({
  ...state,
  isPastAwaited: state.isPastAwaited && false,
});

const withFlex = (state: UpsellState, fields: FlexRecord): UpsellState => ({
  ...state,
  flex: { ...state.flex, ...fields },
});

const flexFetching = (state: UpsellState) => withFlex(state, { state: FETCHING, error: undefined });

const flexSaved = (state: UpsellState, { flex }: { flex: SubscriptionModel }) =>
  withFlex(state, { ...formatFlexSubscriptionData(flex), state: SUCCESS, error: undefined });

const pressedRecipes = ({ missedRecipes, numberOfRecipes }: SelectedOptions) =>
  missedRecipes.length > 0 ? missedRecipes : numberOfRecipes;

const withRecipes = (
  state: UpsellState,
  numberOfRecipes: readonly string[],
  missedRecipes: readonly string[] = [],
): UpsellState => ({
  ...state,
  selectedOptions: { ...state.selectedOptions, numberOfRecipes, missedRecipes },
});

/**
 * When the answers suggest another number of ready meals, the number that was chosen before no longer counts.
 * It returns with the answers that it was chosen for.
 */
function answering(
  state: UpsellState,
  question: keyof SelectedOptions,
  codes: readonly string[],
): UpsellState {
  const { selectedOptions: before } = withRecipes(state, pressedRecipes(state.selectedOptions));
  const answers = { ...before, [question]: codes };
  const [suggested = 0, suggestedBefore = 0] = [answers, before].map(weeklyMealCount);
  if (suggested === suggestedBefore) return { ...state, selectedOptions: answers };
  const chosenMeals = { ...state.chosenMeals, [suggestedBefore]: before.numberOfRecipes };
  const numberOfRecipes = chosenMeals[suggested] ?? [];
  return { ...state, chosenMeals, selectedOptions: { ...answers, numberOfRecipes } };
}

const toggles =
  (question: keyof SelectedOptions) =>
  (state: UpsellState, { selectedCode }: { selectedCode: string }) => {
    const codes = state.selectedOptions[question];
    const others = codes.filter((code) => code !== selectedCode);
    return answering(
      state,
      question,
      codes.includes(selectedCode) ? others : [...codes, selectedCode],
    );
  };

const replaces =
  (question: keyof SelectedOptions) =>
  (state: UpsellState, { selectedCode }: { selectedCode: readonly string[] }) =>
    answering(state, question, selectedCode);

/** Ignores the answer to an earlier question, which can arrive last. */
const recommending =
  <Answer extends { askedFor?: RecommendationQuery }>(
    take: (state: UpsellState, answer: Answer) => UpsellState,
  ) =>
  (state: UpsellState, answer: Answer): UpsellState =>
    answer.askedFor && answer.askedFor !== state.recommendedPlans?.askedFor
      ? state
      : take(state, answer);

export const upsellReducer = createReducer<UpsellState>(initialState, {
  'upsell/PLAN_PRICES_FETCHING': (state, { isQuiet }) =>
    withPrices(
      { ...state, arePricesRequested: true },
      isQuiet ? state.selectedPlan?.state : FETCHING,
    ),
  'upsell/PLANS_SET': (state, { data: reply, ...query }) => {
    const { provinceCode, postalCode, couponCode, cmsPlans, currentPlan, day } = query;
    const pricedFor = { provinceCode, postalCode, couponCode, cmsPlans, currentPlan, day };
    const priced = { ...state, data: reply, pricedFor, pricedAt: Date.now() };
    return withPrices(withCatalogue({ ...priced, arePricesRequested: false }), SUCCESS);
  },
  'upsell/PLANS_ERROR': (state, { error, isQuiet }) =>
    withPrices(
      { ...state, error, arePricesRequested: false },
      isQuiet ? state.selectedPlan?.state : ERROR,
    ),
  // The new prices come once the customer's record has the new address: before that, the service may still answer
  // for the old one.
  'user/USER_ADDRESS_SAVE': (state, { address }) =>
    address.postal_code === state.pricedFor?.postalCode ? state : withPrices(state, FETCHING),

  'upsell/UPSELL_PLAN_SELECT_PLAN': (state, { code }) => {
    const { planTag } = selectPlan(state.plans, code).plan ?? {};
    return planTag
      ? { ...state, choices: withLatestPlan(state.choices, 'reactivation', planTag) }
      : state;
  },
  'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN': (state, { selectedPlan, isGetToKnowYou }) => {
    const purchase = isGetToKnowYou ? 'signup' : 'reactivation';
    const { planTag, numberOfRecipes } =
      (isGetToKnowYou ? sizesOf(selectedPlan)[0] : selectedPlan?.plan) ?? {};
    return {
      // A card is chosen with the number of recipes that it is shown for.
      ...(isGetToKnowYou && numberOfRecipes
        ? withRecipes(state, [String(numberOfRecipes)])
        : state),
      plans: removePreviousPlanOnNewSelection(state.data, state.plans),
      choices: planTag
        ? withLatestPlan(state.choices, purchase, planTag)
        : withChoices(state.choices, purchase, { plans: [] }),
    };
  },
  'upsell/SET_PARENT_PLAN': (state, { parentPlan }) => {
    const { parentPlan: before = parentPlan } = state.choices.signup;
    const chosen = { ...state, choices: withChoices(state.choices, 'signup', { parentPlan }) };
    return parentPlan === before
      ? chosen
      : { ...chosen, selectedOptions: state.otherAnswers, otherAnswers: state.selectedOptions };
  },
  'upsell/SET_FIRST_DATE': (state, { purchase, firstDate }) => ({
    ...state,
    choices: withChoices(state.choices, purchase, { firstDate }),
    lostDates: { ...state.lostDates, [purchase]: undefined },
  }),
  'upsell/SET_TYPED_CODE': (state, { purchase, typedCode }) => ({
    ...state,
    choices: withChoices(state.choices, purchase, { typedCode }),
  }),
  'upsell/FIRST_DATE_LOST': (state, { purchase, lostDate }) => ({
    ...state,
    lostDates: { ...state.lostDates, [purchase]: lostDate },
  }),

  'upsell/CREATE_FLEX_SUBSCRIPTION_FETCHING': flexFetching,
  'upsell/SET_SUBSCRIBING': (state, { isSubscribing }) => ({ ...state, isSubscribing }),
  'upsell/FLEX_SUBSCRIPTION_SET': (state, action) =>
    flexSaved({ ...state, isCreationInDoubt: false }, action),
  'upsell/UPDATE_FLEX_SUBSCRIPTION_FETCHING': (state) =>
    withFlex(state, { updateState: FETCHING, error: undefined }),
  'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': (state, { flex }) =>
    withFlex(state, { ...formatFlexSubscriptionData(flex), updateState: SUCCESS }),
  'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_DATE_FETCHING': flexFetching,
  'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET': flexSaved,
  'upsell/UPDATE_FLEX_DELIVERY_SCHEDULE_FETCHING': flexFetching,
  'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_SCHEDULE_SET': flexSaved,
  'upsell/FLEX_DELIVERY_SCHEDULE_ERROR': (state) =>
    withFlex(state, { state: ERROR, updateState: ERROR }),
  'upsell/FLEX_SUBSCRIPTION_ERROR': (state, { error, isInDoubt }) => ({
    ...state,
    flex: { error, state: ERROR },
    isCreationInDoubt: isInDoubt || state.isCreationInDoubt,
  }),
  'upsell/FLEX_SUBSCRIPTION_ERROR_CLEAR': (state) => withFlex(state, { error: undefined }),
  'upsell/FLEX_SUBSCRIPTION_CLEAR': (state) => withFlex(state, { state: DEFAULT }),
  'upsell/FLEX_SUBSCRIPTION_UPDATE_CLEAR': (state) =>
    withFlex(state, { state: DEFAULT, updateState: DEFAULT }),

  'upsell/SET_UPSELL_FREQUENCY': (state, { availableFrequencies }) => ({
    ...state,
    availableFrequencies,
  }),
  'upsell/UPSELL_SET_FREQUENCY_ERROR_ERROR': (state) => withFlex(state, { updateState: ERROR }),

  'upsell/PLANS_FETCHING': (state) => ({
    ...state,
    state: FETCHING,
    isPastAwaited: state.isPastAwaited ?? !state.pastSubscriptionInfo,
  }),
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': (state, { pastSubscriptionInfo }) => {
    const told = { ...found(state), state: SUCCESS, pastSubscriptionInfo };
    const isNews = pastSubscriptionInfo?.product?.id !== state.pastSubscriptionInfo?.product?.id;
    // A new list of plans makes the menu compute all of its prices again.
    return isNews ? withCatalogue(told) : told;
  },
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR': (state, { error }) => ({
    ...state,
    isPastAwaited: state.isPastAwaited && undefined,
    state: ERROR,
    error,
  }),
  'upsell/ONE_CLICK_REACTIVATION': (state, { oneClickReactivated }) => ({
    ...state,
    oneClickReactivated,
  }),

  'upsell/SET_CURRENT_STEP': (state, { step }) => ({ ...state, currentStep: step }),
  'upsell/UPDATE_SELECTED_OPTIONS': toggles('meal_preferences'),
  'upsell/UPDATE_DIETARY_PREFS': toggles('dietary_prefs'),
  'upsell/UPDATE_DIETARY_GOALS': toggles('goals'),
  'upsell/SET_DIETARY_GOALS': (state, { goals }) => answering(state, 'goals', goals),
  'upsell/UPDATE_NUMBER_OF_SERVINGS': replaces('numberOfServings'),
  'upsell/UPDATE_NUMBER_OF_RECIPES': (state, { selectedCode, isOfPlan }) =>
    withRecipes(state, selectedCode, isOfPlan ? pressedRecipes(state.selectedOptions) : []),
  'upsell/UPDATE_NUMBER_OF_MEALS_PER_DAY': replaces('numberOfMealsPerDay'),
  'upsell/UPDATE_NUMBER_OF_DAYS_PER_WEEK': replaces('numberOfDaysPerWeek'),
  'upsell/CLEAR_SELECTED_PLAN_OPTIONS': (state) => ({ ...state, ...UNANSWERED }),

  'upsell/FETCH_RECOMMENDED_PLANS_FETCHING': (state, { askedFor }) => ({
    ...state,
    recommendedPlans: { ...state.recommendedPlans, state: FETCHING, askedFor },
  }),
  'upsell/SET_RECOMMENDED_PLANS': recommending((state, { recommendedPlans }) => ({
    ...state,
    state: SUCCESS,
    recommendedPlans: {
      ...state.recommendedPlans,
      state: SUCCESS,
      plan: sortPlansByHighestWeight(recommendedPlans.plan),
    },
  })),
  'upsell/RECOMMENDED_PLANS_ERROR': recommending((state, { error }) => ({
    ...state,
    state: ERROR,
    error,
    recommendedPlans: { ...state.recommendedPlans, state: ERROR },
  })),

  // The choices have become a subscription. If it is cancelled, the reactivation starts from that one.
  'user/SET': (state, { user }) =>
    isFlexSubscriber(user) ? withoutChoices(state, 'reactivation') : state,

  'upsell/CLEAR': (state) => ({
    ...withoutChoices(state, 'signup'),
    ...UNANSWERED,
    currentStep: undefined,
    recommendedPlans: undefined,
    flex: undefined,
    availableFrequencies: undefined,
    oneClickReactivated: false,
    state: undefined,
    error: null,
  }),
  // The prices go too, because the customer's coupon is deducted from them.
  'login/CLEAR': () => initialState,
});
