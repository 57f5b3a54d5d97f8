import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import type { SubscriptionModel } from '../user/types';
import { NO_ANSWERS, type SelectedOptions } from './answers';
import { assembleCatalogue } from './catalogue/assemble';
import {
  removePreviousPlanOnNewSelection,
  selectPlan,
  selectRecipe,
  selectServing,
  sizesOf,
} from './catalogue/choices';
import { formatAPIResponse } from './catalogue/formatAPIResponse';
import { sortPlansByHighestWeight } from './catalogue/recommended';
import { planTypeOf } from './constants';
import type { UpsellStep } from './steps';
import { formatFlexSubscriptionData } from './subscription';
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
  /** Prices were asked for since and did not come, whatever has been selected meanwhile. */
  arePricesOverdue?: boolean;
  /** The reply that they were made of. */
  data?: PlanPrices;
  /** The plan that the customer looks at. Its `state` is that of the prices. */
  selectedPlan?: SelectedPlan;
  /** The tags of the plans that the customer has chosen, the latest first. None is a mere suggestion. */
  chosenPlans: readonly string[];
  flex?: FlexRecord;
  /** An attempt to subscribe is under way, from whichever screen. */
  isSubscribing?: boolean;
  /** An attempt ended without our knowing whether the service created the subscription. */
  isCreationInDoubt?: boolean;
  /** The weekly subscription that the customer cancelled last. */
  pastSubscriptionInfo: SubscriptionModel | null;
  oneClickReactivated: boolean;
  /** The step that the sign-up funnel shows. */
  currentStep?: UpsellStep;
  selectedOptions: SelectedOptions;
  recommendedPlans?: { state: RequestState; plan?: PlanPrices; askedFor?: RecommendationQuery };
  availableFrequencies?: unknown;
  /** Of the search for that subscription, or of the recommended plans. */
  state?: RequestState;
  error: Failure | null;
}

const { DEFAULT, ERROR, FETCHING, SUCCESS } = STATES;

const initialState: UpsellState = {
  plans: [],
  chosenPlans: [],
  pastSubscriptionInfo: null,
  oneClickReactivated: false,
  selectedOptions: NO_ANSWERS,
  error: null,
};

const selecting = (
  state: UpsellState,
  selectedPlan: SelectedPlan,
  progress: RequestState = SUCCESS,
): UpsellState => ({ ...state, selectedPlan: { ...selectedPlan, state: progress } });

/** Another plan neither ends a request for prices nor makes good one that failed. */
const reselecting = (state: UpsellState, selectedPlan: SelectedPlan): UpsellState =>
  selecting(state, selectedPlan, state.selectedPlan?.state);

/** What is selected now is the customer's own choice. */
function asChosen(state: UpsellState): UpsellState {
  const tag = state.selectedPlan?.plan?.planTag;
  if (!tag) return state;
  return { ...state, chosenPlans: [tag, ...state.chosenPlans.filter((other) => other !== tag)] };
}

const withSelection = (
  state: UpsellState,
  fields: Pick<SelectedPlan, 'plan' | 'state'>,
): UpsellState => ({ ...state, selectedPlan: { ...state.selectedPlan, ...fields } });

const withFlex = (state: UpsellState, fields: FlexRecord): UpsellState => ({
  ...state,
  flex: { ...state.flex, ...fields },
});

const flexFetching = (state: UpsellState) => withFlex(state, { state: FETCHING, error: undefined });

const flexSaved = (state: UpsellState, { flex }: { flex: SubscriptionModel }) =>
  withFlex(state, { ...formatFlexSubscriptionData(flex), state: SUCCESS, error: undefined });

const answering = (
  state: UpsellState,
  question: keyof SelectedOptions,
  codes: readonly string[],
): UpsellState => ({ ...state, selectedOptions: { ...state.selectedOptions, [question]: codes } });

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
  'upsell/PLAN_PRICES_FETCHING': (state) => withSelection(state, { state: FETCHING }),
  'upsell/PLANS_SET': (state, { data: reply, ...query }) => {
    const { provinceCode, postalCode, couponCode, cmsPlans, currentPlan } = query;
    // What a guest looked at, or what was subscribed to before, gives way to the plan in force.
    const isOtherPlan = !!currentPlan && currentPlan.id !== state.pricedFor?.currentPlan?.id;
    const { data, plans, selectedPlan } = assembleCatalogue(reply, {
      cmsPlans,
      currentPlan,
      pastSubscriptionInfo: state.pastSubscriptionInfo,
      earlierSelection: isOtherPlan ? undefined : state.selectedPlan,
    });
    const pricedFor = { provinceCode, postalCode, couponCode, cmsPlans, currentPlan };
    return selecting({ ...state, data, plans, pricedFor, arePricesOverdue: false }, selectedPlan);
  },
  'upsell/PLANS_ERROR': (state, { error }) =>
    withSelection({ ...state, error, arePricesOverdue: true }, { state: ERROR }),

  'upsell/UPSELL_PLAN_SELECT_PLAN': (state, { code }) =>
    asChosen(selecting(state, selectPlan(state.plans, code))),
  'upsell/UPSELL_PLAN_SELECT_RECIPE': (state, { quantity }) =>
    asChosen(withSelection(state, { plan: selectRecipe(sizesOf(state.selectedPlan), quantity) })),
  'upsell/UPSELL_PLAN_SELECT_SERVING': (state, { quantity }) => {
    const recipes = state.selectedPlan?.plan?.numberOfRecipes;
    const plan = selectServing(sizesOf(state.selectedPlan), recipes, quantity);
    return asChosen(withSelection(state, { plan }));
  },
  'upsell/UPSELL_PLAN_UPDATE_SELECTED_PLAN': (
    state,
    { selectedPlan, isGetToKnowYou, isChosen },
  ) => {
    const selected = (isGetToKnowYou ? selecting : reselecting)(
      { ...state, plans: removePreviousPlanOnNewSelection(state.data, state.plans) },
      isGetToKnowYou
        ? { ...selectedPlan, plan: sizesOf(selectedPlan)[0] ?? formatAPIResponse() }
        : (selectedPlan ?? {}),
    );
    return isChosen ? asChosen(selected) : selected;
  },

  'upsell/CREATE_FLEX_SUBSCRIPTION_FETCHING': flexFetching,
  'upsell/SET_SUBSCRIBING': (state, { isSubscribing }) => ({ ...state, isSubscribing }),
  'upsell/FLEX_SUBSCRIPTION_SET': (state, action) =>
    flexSaved({ ...state, isCreationInDoubt: false }, action),
  'upsell/UPDATE_FLEX_SUBSCRIPTION_FETCHING': (state) =>
    withFlex(state, { updateState: FETCHING, error: undefined }),
  'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': (state, { flex, planTag }) =>
    selecting(
      withFlex(state, { ...formatFlexSubscriptionData(flex), updateState: SUCCESS }),
      selectPlan(state.plans, planTypeOf(planTag), planTag),
    ),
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

  'upsell/PLANS_FETCHING': (state) => ({ ...state, state: FETCHING }),
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': (state, { pastSubscriptionInfo }) => ({
    ...state,
    state: SUCCESS,
    pastSubscriptionInfo,
  }),
  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR': (state, { error }) => ({
    ...state,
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
  'upsell/CLEAR_SELECTED_PLAN_OPTIONS': (state) => ({ ...state, selectedOptions: NO_ANSWERS }),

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
    isFlexSubscriber(user) && state.chosenPlans.length > 0 ? { ...state, chosenPlans: [] } : state,

  'upsell/CLEAR': (state) => ({
    ...initialState,
    isSubscribing: state.isSubscribing,
    isCreationInDoubt: state.isCreationInDoubt,
    pastSubscriptionInfo: state.pastSubscriptionInfo,
    plans: state.plans,
    pricedFor: state.pricedFor,
    arePricesOverdue: state.arePricesOverdue,
    selectedPlan: { ...state.selectedPlan },
  }),
  // The prices of the plans too: the customer's coupon is taken off.
  'login/CLEAR': () => initialState,
});
