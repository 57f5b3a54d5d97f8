/*
 * Runs the side effects of subscription and plan actions: it fetches the user again, catches up on
 * prices, loads offers and moves between screens. One middleware compares the user before and
 * after each action to notice the end of a subscription. The other is a table of reactions by
 * action type. The first feeds the second, because the past subscription that it dispatches leads
 * to the reaction that loads the reactivation offer.
 */
import translate from '@/i18n';
import { goToMain } from '@/navigation/goToMain';
import { dynamicPageQuery, reactivationContentQuery } from '@/services/content';
import { toast } from '@/services/toast';
import { fetchContentfulContent } from '../cms/actions';
import { CMS_CONTENT_TYPES } from '../cms/contentTypes';
import { requestUpsellFragment } from '../cms/upsellFragment';
import { reactAfter, type AppMiddleware, type StoreAccess } from '../contract';
import { getFlexSubscription, isFlexSubscriber } from '../delivery/subscriber';
import { expiryClearAll } from '../expiry/actions';
import { setDeliveryDay } from '../user/actions';
import { fetchUserAtHome } from '../user/fetchUserAtHome';
import { setPastSubscriptionInfo, setSelectedPlan } from './actions';
import { selectRecipe, selectServing, sizesOf } from './catalogue/sizes';
import { catchUpOnPrices } from './keepPricesCurrent';
import { selectOwnPlan } from './ownPlan';
import type { PlanModel } from './types';

const UPSELL_CONTENT_CODES = { UPSELL: 'upsell', REACTIVATION: 'reactivation' } as const;

const REACTIVATION_PAGE = 'app-reactivation-screen';

/**
 * Reads the state when it is called, so the request is built from what the store holds at that
 * moment.
 */
const refreshUser = ({ dispatch, getState }: StoreAccess): void =>
  dispatch(fetchUserAtHome(getState()));

function offerReactivation({ dispatch }: StoreAccess): void {
  const { REACTIVATION, TRUSTPILOT_REVIEWS } = CMS_CONTENT_TYPES;
  requestUpsellFragment(dispatch, UPSELL_CONTENT_CODES.REACTIVATION);
  dispatch(fetchContentfulContent(reactivationContentQuery, REACTIVATION));
  // Requested under another content type than the query above, so that the two answers are told
  // apart.
  dispatch(fetchContentfulContent(dynamicPageQuery(REACTIVATION_PAGE), TRUSTPILOT_REVIEWS));
}

/**
 * When a subscription ends, here or elsewhere, it becomes the past one at once. The service is asked too, but
 * until it answers the customer would be offered the plan and day of an older subscription.
 */
const followEnd: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    // Must be read before `next`, which may replace the user. Afterwards the ended subscription
    // could no longer be found there.
    const { user: before } = getState().userReducer;
    next(action);
    const { user } = getState().userReducer;
    // Goes on only if the same user had a flex subscription and now has none. The ids differ when
    // somebody signs out or another account takes over, and neither is the end of a subscription.
    if (!isFlexSubscriber(before) || isFlexSubscriber(user) || user?.id !== before?.id) return;
    dispatch(setPastSubscriptionInfo(getFlexSubscription(before)));
  };

/** Another size of the plan that the customer has, or would come back to. */
function chooseSize(
  { dispatch, getState }: StoreAccess,
  find: (sizes: readonly PlanModel[], own?: PlanModel) => PlanModel | undefined,
): void {
  const own = selectOwnPlan(getState());
  const plan = find(sizesOf(own), own.plan);
  // Where no size is found, nothing is dispatched and the selection stays as it was.
  if (plan) dispatch(setSelectedPlan({ code: own.code ?? '', plan }));
}

/**
 * The two size reactions change one count and pass on the other from the customer's own plan:
 * pressing 3 recipes with a plan for 2 servings looks for 3 and 2. Both ends of a price request go
 * to `catchUpOnPrices`, which compares the action's query with the one wanted now, so a failure
 * with unchanged inputs doesn't start a loop.
 */
const reactions = reactAfter({
  'upsell/UPSELL_PLAN_SELECT_RECIPE': ({ quantity }, store) =>
    chooseSize(store, (sizes, own) => selectRecipe(sizes, quantity, own?.numberOfServings)),
  'upsell/UPSELL_PLAN_SELECT_SERVING': ({ quantity }, store) =>
    chooseSize(store, (sizes, own) => selectServing(sizes, own?.numberOfRecipes, quantity)),

  'upsell/PLANS_SET': catchUpOnPrices,
  'upsell/PLANS_ERROR': catchUpOnPrices,

  'upsell/FLEX_SUBSCRIPTION_SET': (_, store) => refreshUser(store),
  'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': (_, store) => refreshUser(store),

  'upsell/UPSELL_SUBSCRIPTION_DELIVERY_DATE_SET': ({ flex }, { dispatch }) => {
    const { selectedDeliveryDate, weekday } = flex.selectedDeliveryDate;
    dispatch(setDeliveryDay(selectedDeliveryDate, weekday));
  },

  'upsell/UPSELL_UPDATE_SUBSCRIPTION_DELIVERY_SCHEDULE_SET': (_, store) => {
    refreshUser(store);
    goToMain();
    const text = translate('subscriptions.editPlanFrequency.frequencyUpdated');
    toast.show({ type: 'success', text });
  },

  'upsell/FLEX_SUBSCRIPTION_SUCCESS': (_, store) => {
    store.dispatch(expiryClearAll());
    refreshUser(store);
  },

  'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': ({ pastSubscriptionInfo }, store) => {
    // A running subscription rules out both offers. When `followEnd` reports an end, the new user
    // is already in the store, so this check lets it through.
    if (isFlexSubscriber(store.getState().userReducer.user)) return;
    if (pastSubscriptionInfo) offerReactivation(store);
    else requestUpsellFragment(store.dispatch, UPSELL_CONTENT_CODES.UPSELL);
  },
});

/**
 * `followEnd` sits inside `reactions`, right before the rest of the chain. What it dispatches
 * starts again at the top of the store's chain and so passes through `reactions` as well.
 */
export const upsellMiddleware: AppMiddleware = (store) => (next) =>
  reactions(store)(followEnd(store)(next));
