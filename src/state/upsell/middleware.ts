import translate from '@/i18n';
import { goToMain } from '@/navigation/navigationRef';
import { dynamicPageQuery, reactivationContentQuery } from '@/services/content';
import { toast } from '@/services/toast';
import { fetchContentfulContent } from '../cms/actions';
import { CMS_CONTENT_TYPES } from '../cms/contentTypes';
import { requestUpsellFragment } from '../cms/upsellFragment';
import { reactAfter, type AppMiddleware, type StoreAccess } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { expiryClearAll } from '../expiry/actions';
import { setDeliveryDay } from '../user/actions';
import { fetchUserAtHome } from '../user/fetchUserAtHome';
import type { SubscriptionModel } from '../user/types';
import { setSelectedPlan } from './actions';
import { getSelectedPlan } from './catalogue/choices';
import { catchUpOnPrices } from './keepPricesCurrent';
import { selectReturnPlan } from './returnPlan';
import { selectIsEligibleForReactivation, selectIsInFunnel } from './selectors';
import type { PlanPricesQuery } from './types';

const UPSELL_CONTENT_CODES = { UPSELL: 'upsell', REACTIVATION: 'reactivation' } as const;

const REACTIVATION_PAGE = 'app-reactivation-screen';

const refreshUser = ({ dispatch, getState }: StoreAccess): void =>
  dispatch(fetchUserAtHome(getState()));

function selectPlanOf({ product }: SubscriptionModel, { dispatch, getState }: StoreAccess): void {
  const selection = getSelectedPlan(getState().upsellReducer, product?.code, product?.plan_tag);
  if (selection) dispatch(setSelectedPlan(selection));
}

function showSubscription({ flex }: { flex: SubscriptionModel }, store: StoreAccess): void {
  refreshUser(store);
  selectPlanOf(flex, store);
}

/**
 * Follows every answer that the plan of a former subscriber depends on, so their order does not matter.
 * The sign-up has a selection of its own.
 */
function keepReturnPlanSelected({ dispatch, getState }: StoreAccess): void {
  const state = getState();
  const { selectedPlan } = state.upsellReducer;
  if (!selectIsEligibleForReactivation(state) || selectIsInFunnel(state)) return;
  const wanted = selectReturnPlan(state);
  if (wanted && wanted.plan?.planTag !== selectedPlan?.plan?.planTag) {
    dispatch(setSelectedPlan(wanted));
  }
}

function offerReactivation(store: StoreAccess, isNews: boolean): void {
  keepReturnPlanSelected(store);
  const { dispatch, getState } = store;
  // A day that they chose in an earlier run belonged to a plan that is not chosen any more.
  if (isNews && !selectIsInFunnel(getState())) dispatch(setDeliveryDay());
  const { REACTIVATION, TRUSTPILOT_REVIEWS } = CMS_CONTENT_TYPES;
  requestUpsellFragment(dispatch, UPSELL_CONTENT_CODES.REACTIVATION);
  dispatch(fetchContentfulContent(reactivationContentQuery, REACTIVATION));
  dispatch(fetchContentfulContent(dynamicPageQuery(REACTIVATION_PAGE), TRUSTPILOT_REVIEWS));
}

function followPrices(ended: PlanPricesQuery, store: StoreAccess): void {
  catchUpOnPrices(ended, store);
  keepReturnPlanSelected(store);
}

const reactions = reactAfter({
  'upsell/PLANS_SET': followPrices,
  'upsell/PLANS_ERROR': followPrices,

  'cms/contentful_content/SET': ({ contentType }, store) => {
    if (contentType === CMS_CONTENT_TYPES.PLAN_L1_CATEGORY_COLLECTION) {
      keepReturnPlanSelected(store);
    }
  },

  // What a former subscriber looked at in the funnel is not what they are offered afterwards.
  'upsell/CLEAR': (_, store) => {
    if (!selectIsEligibleForReactivation(store.getState())) return;
    keepReturnPlanSelected(store);
    store.dispatch(setDeliveryDay());
  },

  'upsell/FLEX_SUBSCRIPTION_SET': showSubscription,
  'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': showSubscription,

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
});

const invitation: AppMiddleware = (store) => (next) => (action) => {
  if (action.type !== 'upsell/UPSELL_PAST_SUBSCRIPTION_INFO') return next(action);
  const isNews = !store.getState().upsellReducer.pastSubscriptionInfo;
  next(action);
  if (isFlexSubscriber(store.getState().userReducer.user)) return;
  if (action.pastSubscriptionInfo) offerReactivation(store, isNews);
  else requestUpsellFragment(store.dispatch, UPSELL_CONTENT_CODES.UPSELL);
};

export const upsellMiddleware: AppMiddleware = (store) => (next) =>
  invitation(store)(reactions(store)(next));
