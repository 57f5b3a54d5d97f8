import translate from '@/i18n';
import { goToMain } from '@/navigation/navigationRef';
import { dynamicPageQuery, itemsOf, reactivationContentQuery } from '@/services/content';
import { toast } from '@/services/toast';
import { fetchContentfulContent } from '../cms/actions';
import { CMS_CONTENT_TYPES } from '../cms/contentTypes';
import { requestUpsellFragment } from '../cms/upsellFragment';
import { reactAfter, type AppMiddleware, type RootState, type StoreAccess } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { expiryClearAll } from '../expiry/actions';
import { setDeliveryDay } from '../user/actions';
import { fetchUserAtHome } from '../user/fetchUserAtHome';
import type { SubscriptionModel } from '../user/types';
import { setSelectedPlan } from './actions';
import { getSelectedPlan } from './catalogue/choices';
import { isReadyToEatPlan } from './constants';
import { catchUpOnPrices } from './keepPricesCurrent';
import { selectIsEligibleForReactivation, selectIsInFunnel } from './selectors';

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

const isProvinceListed = ({ cmsReducer, userReducer }: RootState): boolean =>
  itemsOf(cmsReducer.planL1CategoryCollection?.planL1CategoryCollection).some(({ provinces }) =>
    provinces?.some((code) => code === userReducer.user?.province_code),
  );

/**
 * A former subscriber is offered the plan they had, unless we no longer bring it where they live.
 * That subscription is read with every user record, as after a move: what was chosen since stays.
 */
function selectFormerPlan(cancelled: SubscriptionModel, isNews: boolean, store: StoreAccess): void {
  const { dispatch, getState } = store;
  const { plans, selectedPlan } = getState().upsellReducer;
  const code = isNews ? cancelled.product?.code : selectedPlan?.code;
  if (isReadyToEatPlan(code) && !isProvinceListed(getState())) {
    const [family] = plans;
    dispatch(setSelectedPlan(family && { ...family, plan: family.plans[0] }));
  } else if (isNews) {
    selectPlanOf(cancelled, store);
  }
}

function offerReactivation(
  cancelled: SubscriptionModel,
  isNews: boolean,
  store: StoreAccess,
): void {
  const { dispatch, getState } = store;
  if (!selectIsInFunnel(getState())) selectFormerPlan(cancelled, isNews, store);
  const { REACTIVATION, TRUSTPILOT_REVIEWS } = CMS_CONTENT_TYPES;
  requestUpsellFragment(dispatch, UPSELL_CONTENT_CODES.REACTIVATION);
  dispatch(fetchContentfulContent(reactivationContentQuery, REACTIVATION));
  dispatch(fetchContentfulContent(dynamicPageQuery(REACTIVATION_PAGE), TRUSTPILOT_REVIEWS));
}

const reactions = reactAfter({
  'upsell/PLANS_SET': catchUpOnPrices,
  'upsell/PLANS_ERROR': catchUpOnPrices,

  // What a former subscriber looked at in the funnel is not what they are offered afterwards.
  'upsell/CLEAR': (_, store) => {
    const cancelled = store.getState().upsellReducer.pastSubscriptionInfo;
    if (cancelled && selectIsEligibleForReactivation(store.getState())) {
      selectFormerPlan(cancelled, true, store);
      store.dispatch(setDeliveryDay());
    }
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
  const known = store.getState().upsellReducer.pastSubscriptionInfo;
  next(action);
  if (isFlexSubscriber(store.getState().userReducer.user)) return;
  const cancelled = action.pastSubscriptionInfo;
  if (cancelled) offerReactivation(cancelled, !known || known.id !== cancelled.id, store);
  else requestUpsellFragment(store.dispatch, UPSELL_CONTENT_CODES.UPSELL);
};

export const upsellMiddleware: AppMiddleware = (store) => (next) =>
  invitation(store)(reactions(store)(next));
