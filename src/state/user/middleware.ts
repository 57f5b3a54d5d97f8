import translate from '@/i18n';
import { openPrompt } from '@/navigation/navigationRef';
import { reportAs } from '@/services/crashReporter/reportAs';
import { identity } from '@/services/identity';
import { toast } from '@/services/toast';
import { deleteCart, fetchCart } from '../cart/actions';
import { unlessJustRead } from '../ask';
import { reactAfter, type StoreAccess } from '../contract';
import { fetchDefaultCoupon } from '../coupon/actions';
import { setCartId } from '../delivery/actions';
import { CART_TYPES } from '../delivery/cartTypes';
import { getFacilityLabel } from '../delivery/getFacilityLabel';
import { getFlexSubscription, isFlexSubscriber } from '../delivery/subscriber';
import { fetchUserCard } from '../payment/actions';
import { USUAL_RECORD_LAG } from '../lags';
import { fetchPastSubscriptionInfo } from '../upsell/actions';
import { checkPrices, keepPricesCurrent } from '../upsell/keepPricesCurrent';
import { fetchStoreCredit, fetchUser, takeUser } from './actions';
import { getLatestUserAddress } from './address';
import { fetchUserAtHome } from './fetchUserAtHome';
import { isCustomerMissing } from './isCustomerMissing';
import { hasJustJoined, isPlanUnknown } from './isPlanUnknown';
import { mustChangeDeliveryDay } from './mustChangeDeliveryDay';
import { checkAndPromptForNotificationPermission } from './notifications/promptForNotifications';
import { ADDRESS_FIELDS, CONTACT_FIELDS, toOurs } from './profileFields';
import { requestWhatUserNeeds } from './requestWhatUserNeeds';
import { setLocationFromUser } from './setLocationFromUser';
import type { ApiUser } from './types';

const refreshIdToken = () => identity.getIdToken(true).catch(reportAs('identity-token'));

/** No screen says so by itself: without a record a customer looks like one who has nothing. */
const tellIfCustomerIsMissing = (_: unknown, { getState }: StoreAccess): void => {
  if (isCustomerMissing(getState())) toast.show({ type: 'error' });
};

/** The screens go on showing the subscription as it was, as if the change had failed. */
const tellIfRecordIsOutdated = ({ getState }: StoreAccess): void => {
  const { isOutdated, isAnonymous } = getState().userReducer;
  if (!isOutdated) return;
  // A guest has typed a postal code, and has no account that could be out of date.
  const text = isAnonymous ? undefined : translate('failure.savedButNotShown');
  toast.show({ type: 'error', position: 'top', text });
};

/** What the customer can change without our hearing of it: on the web site, or in the support chat. */
function detailsOf(user: ApiUser = {}): string {
  const { delivery_day, product } = getFlexSubscription(user) ?? {};
  return JSON.stringify([
    isFlexSubscriber(user) && `${delivery_day} ${product?.id}`,
    toOurs(CONTACT_FIELDS, user),
    toOurs(ADDRESS_FIELDS, getLatestUserAddress(user.addresses) ?? {}),
  ]);
}

const fetchUserHere = ({ dispatch, getState }: StoreAccess): void =>
  dispatch(fetchUser({ params: { postal_code: getState().locationReducer.location?.postal } }));

export const userMiddleware = reactAfter({
  'user/SET': ({ user }, store) => {
    const { getState, dispatch } = store;
    if (isPlanUnknown(getState()) && hasJustJoined(getState().userReducer)) {
      // All else follows with the record that tells of them, or of their plan. That can take a minute, and the pages
      // have words for it: the request layer would only hold an older record back, and not for so long.
      setTimeout(() => {
        if (isPlanUnknown(getState())) dispatch(fetchUserAtHome(getState()));
      }, USUAL_RECORD_LAG);
      return;
    }
    if (mustChangeDeliveryDay(user)) openPrompt('DeliveryDateModal');
    setLocationFromUser(store);
    const { user: stored = user, isAnonymous } = getState().userReducer;
    requestWhatUserNeeds(stored, store);
    if (isAnonymous) return;
    checkAndPromptForNotificationPermission(isFlexSubscriber(user)).catch(
      reportAs('notification-permission'),
    );
  },

  'user/ERROR': (action, store) => {
    if (action.hasFailedBefore) return;
    tellIfCustomerIsMissing(action, store);
    tellIfRecordIsOutdated(store);
    // After a move, the prices wait for the new record. Nobody could buy if they waited for ever.
    if (store.getState().userReducer.isOutdated) keepPricesCurrent(store);
  },
  'signup/SET_USER_CREATED_ERROR': tellIfCustomerIsMissing,

  // The dates come with the whole record. A failed load may have left that out, or it has changed since.
  'user/SET_DELIVERY_DATES': ({ user }, store) => {
    const { dispatch } = store;
    const state = store.getState();
    const isOutdated =
      state.userReducer.isOutdated || detailsOf(user) !== detailsOf(state.userReducer.user);
    if (user.id && (isCustomerMissing(state) || isOutdated)) dispatch(takeUser(user));
    // A friend's first order raises it at any time, and a box that has closed has taken its share.
    if (user.id) dispatch(unlessJustRead(fetchStoreCredit(user.id)));
    // An expired card may have been replaced on the web site.
    if (user.id && isFlexSubscriber(user)) dispatch(unlessJustRead(fetchUserCard(user.id)));
    if (user.id && !isFlexSubscriber(user)) {
      // What is offered to somebody who has left hangs on both, and right after a cancellation both may be late.
      dispatch(unlessJustRead(fetchPastSubscriptionInfo(user.id)));
      // No button waits for this one: the offer is mostly what it was.
      dispatch(unlessJustRead({ ...fetchDefaultCoupon(CART_TYPES.CURATED), question: undefined }));
    }
    checkPrices(store);
  },

  // Only a renewed token says that the new customer has a record.
  'signup/SET_USER_CREATED': (_, store) => {
    void refreshIdToken().then(() => fetchUserHere(store));
  },

  // Delivery days and facility are those of the new address, so that is what the user is read for.
  'user/USER_ADDRESS_SAVE': (_, store) => {
    setLocationFromUser(store, true);
    // The prices come with the record, unless an incomplete address leads to none.
    if (!store.getState().userReducer.isOutdated) keepPricesCurrent(store);
  },

  'user/SET_USER_CARTS': ({ userCarts: { carts, deliveryDate } }, { dispatch, getState }) => {
    const { userReducer, deliveryReducer } = getState();
    if (userReducer.isAnonymous || !deliveryDate) return;
    const cart = carts.find(({ delivery_date }) => delivery_date.includes(deliveryDate));
    if (!cart?.id) {
      dispatch(deleteCart(cart?.delivery_date));
      return;
    }
    const cartId = Number.parseInt(String(cart.id), 10);
    dispatch(setCartId(cartId));
    // The carts are read again because a week has changed: what the cache holds is the old cart.
    const { deliveryDate: selected, userDeliveryDates } = deliveryReducer;
    const facility = getFacilityLabel(selected, userDeliveryDates);
    const request = { cartId, deliveryDate: cart.delivery_date, facility };
    dispatch(fetchCart(request, { isPassThrough: true }));
  },

  'user/SET_CANCEL_USER_SUBSCRIPTION': (_, store) => {
    fetchUserHere(store);
    const userId = store.getState().userReducer.user?.id;
    if (userId) store.dispatch(fetchPastSubscriptionInfo(userId));
  },
});
