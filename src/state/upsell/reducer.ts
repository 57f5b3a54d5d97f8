import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import type { SubscriptionModel } from '../user/types';
import { NO_ANSWERS, weeklyMealCount, type SelectedOptions } from './answers';
import { assembleCatalogue } from './catalogue/assemble';
import {
  getSelectedPlan,
  removePreviousPlanOnNewSelection,
  selectPlan,
  selectRecipe,
  selectServing,
  sizesOf,
} from './catalogue/choices';
import { sortPlansByHighestWeight } from './catalogue/recommended';
import { NO_CHOICES, withChoices, withPlan, type ChoicesByPurchase } from './choices';
import { planTypeOf } from './constants';
import type { UpsellStep } from './steps';
import { formatFlexSubscriptionData } from './subscription';
import type {
  FlexSubscription,
  PlanFamily,
  PlanModel,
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
  /** Prices were asked for since and did not come, whatever has been selected meanwhile. */
  arePricesOverdue?: boolean;
  /** The reply that they were made of. */
  data?: PlanPrices;
  /**
   * What the price list suggests to who has neither chosen nor had a plan. Its `state` is that of the
   * prices. Which plan stands on a page, `selectSelectedPlan` tells.
   */
  selectedPlan?: SelectedPlan;
  /** What was pressed in each purchase. */
  choices: ChoicesByPurchase;
  flex?: FlexRecord;
  /** An attempt to subscribe is under way, from whichever screen. */
  isSubscribing?: boolean;
  /** An attempt ended without our knowing whether the service created the subscription. */
  isCreationInDoubt?: boolean;
  /** The weekly subscription that the customer cancelled last. */
  pastSubscriptionInfo: SubscriptionModel | null;
  /** It is being looked for, for the first time. Absent until then, and again when that has failed. */
  isPastAwaited?: boolean;
  oneClickReactivated: boolean;
  /** The step that the sign-up funnel shows. */
  currentStep?: UpsellStep;
  /** To the questions about the kind of plans that the visitor is looking at. */
  selectedOptions: SelectedOptions;
  /** To those about the other kind, for who comes back to it. */
  otherAnswers: SelectedOptions;
  /** The ready meals a week that were chosen, by the number that the answers came to then. */
  chosenMeals: Readonly<Partial<Record<number, readonly string[]>>>;
  recommendedPlans?: { state: RequestState; plan?: PlanPrices; askedFor?: RecommendationQuery };
  availableFrequencies?: unknown;
  /** Of the search for that subscription, or of the recommended plans. */
  state?: RequestState;
  error: Failure | null;
}

const { DEFAULT, ERROR, FETCHING, SUCCESS } = STATES;

const initialState: UpsellState = {
  plans: [],
  choices: { signup: NO_CHOICES, reactivation: NO_CHOICES },
  pastSubscriptionInfo: null,
  oneClickReactivated: false,
  selectedOptions: NO_ANSWERS,
  otherAnswers: NO_ANSWERS,
  chosenMeals: {},
  error: null,
};

const withPrices = (state: UpsellState, progress?: RequestState): UpsellState => ({
  ...state,
  selectedPlan: { ...state.selectedPlan, state: progress },
});

/** Their own plan is among them, whether the prices or the former subscription came first. */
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

/** The latest choice of a returning customer, else what is suggested. */
function ownPlan({ choices, plans, selectedPlan }: UpsellState): SelectedPlan | undefined {
  const [tag] = choices.reactivation.plans;
  return getSelectedPlan({ plans }, planTypeOf(tag), tag) ?? selectedPlan;
}

const choosing = (state: UpsellState, plan?: PlanModel): UpsellState =>
  plan?.planTag
    ? { ...state, choices: withPlan(state.choices, 'reactivation', plan.planTag) }
    : state;

/** Or there is none: either way nobody waits for it any longer. */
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

/**
 * Who answers otherwise how many ready meals they need has not chosen their number yet, unless they come back
 * to answers for which they had.
 */
function answering(
  state: UpsellState,
  question: keyof SelectedOptions,
  codes: readonly string[],
): UpsellState {
  const before = state.selectedOptions;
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

/** The answer to an earlier question can come last. */
const recommending =
  <Answer extends { askedFor?: RecommendationQuery }>(
    take: (state: UpsellState, answer: Answer) => UpsellState,
  ) =>
  (state: UpsellState, answer: Answer): UpsellState =>
    answer.askedFor && answer.askedFor !== state.recommendedPlans?.askedFor
      ? state
      : take(state, answer);

export const upsellReducer = createReducer<UpsellState>(initialState, {
  'upsell/PLAN_PRICES_FETCHING': (state) => withPrices(state, FETCHING),
  'upsell/PLANS_SET': (state, { data: reply, ...query }) => {
    const { provinceCode, postalCode, couponCode, cmsPlans, currentPlan, day } = query;
    const pricedFor = { provinceCode, postalCode, couponCode, cmsPlans, currentPlan, day };
    const priced = { ...state, data: reply, pricedFor, arePricesOverdue: false };
    return withPrices(withCatalogue(priced), SUCCESS);
  },
  'upsell/PLANS_ERROR': (state, { error }) =>
    withPrices({ ...state, error, arePricesOverdue: true }, ERROR),

  'upsell/UPSELL_PLAN_SELECT_PLAN': (state, { code }) =>
    choosing(state, selectPlan(state.plans, code).plan),
  'upsell/UPSELL_PLAN_SELECT_RECIPE': (state, { quantity }) => {
    const own = ownPlan(state);
    return choosing(state, selectRecipe(sizesOf(own), quantity, own?.plan?.numberOfServings));
  },
  'upsell/UPSELL_PLAN_SELECT_SERVING': (state, { quantity }) => {
    const own = ownPlan(state);
    return choosing(state, selectServing(sizesOf(own), own?.plan?.numberOfRecipes, quantity));
  },
  'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN': (state, { selectedPlan, isGetToKnowYou }) => {
    const purchase = isGetToKnowYou ? 'signup' : 'reactivation';
    const { planTag } = (isGetToKnowYou ? sizesOf(selectedPlan)[0] : selectedPlan?.plan) ?? {};
    return {
      ...state,
      plans: removePreviousPlanOnNewSelection(state.data, state.plans),
      choices: planTag
        ? withPlan(state.choices, purchase, planTag)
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
    choices: withChoices(state.choices, purchase, { firstDate, lostDate: undefined }),
  }),
  'upsell/FIRST_DATE_LOST': (state, { purchase, lostDate }) => ({
    ...state,
    choices: withChoices(state.choices, purchase, { lostDate }),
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
    isPastAwaited: state.isPastAwaited ?? true,
  }),
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': (state, { pastSubscriptionInfo }) => {
    const told = { ...found(state), state: SUCCESS, pastSubscriptionInfo };
    const isNews = pastSubscriptionInfo?.product?.id !== state.pastSubscriptionInfo?.product?.id;
    // Every price on the menu is worked out again when the plans are another list.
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
  'upsell/UPDATE_NUMBER_OF_RECIPES': replaces('numberOfRecipes'),
  'upsell/UPDATE_NUMBER_OF_MEALS_PER_DAY': replaces('numberOfMealsPerDay'),
  'upsell/UPDATE_NUMBER_OF_DAYS_PER_WEEK': replaces('numberOfDaysPerWeek'),
  'upsell/CLEAR_SELECTED_PLAN_OPTIONS': (state) => ({
    ...state,
    selectedOptions: NO_ANSWERS,
    otherAnswers: NO_ANSWERS,
    chosenMeals: {},
  }),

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

  // What was chosen has become a subscription. Whoever cancels it comes back to that one.
  'user/SET': (state, { user }) =>
    isFlexSubscriber(user) && state.choices.reactivation !== NO_CHOICES
      ? { ...state, choices: { ...state.choices, reactivation: NO_CHOICES } }
      : state,

  // What was pressed in the sign-up goes with it, and nothing else that anybody has chosen.
  'upsell/CLEAR': (state) => ({
    ...initialState,
    isSubscribing: state.isSubscribing,
    isCreationInDoubt: state.isCreationInDoubt,
    pastSubscriptionInfo: state.pastSubscriptionInfo,
    isPastAwaited: state.isPastAwaited,
    choices: { ...state.choices, signup: NO_CHOICES },
    data: state.data,
    plans: state.plans,
    pricedFor: state.pricedFor,
    arePricesOverdue: state.arePricesOverdue,
    selectedPlan: state.selectedPlan,
  }),
  // The prices of the plans too: the customer's coupon is taken off.
  'login/CLEAR': () => initialState,
});
