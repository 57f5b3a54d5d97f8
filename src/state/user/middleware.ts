import { navigationRef } from '../../navigation/navigationRef';
import { crashReporter } from '../../services/crashReporter';
import { identity } from '../../services/identity';
import { deleteCart, fetchCart } from '../cart/actions';
import { reactAfter, type StoreAccess } from '../contract';
import { setCartId } from '../delivery/actions';
import { getFacilityLabel } from '../delivery/getFacilityLabel';
import { getFlexSubscription, isFlexSubscriber } from '../delivery/subscriber';
import { toError } from '../toError';
import { fetchPastSubscriptionInfo } from '../upsell/actions';
import { fetchUser } from './actions';
import { getLatestUserAddress } from './address';
import { checkAndPromptForNotificationPermission } from './promptForNotifications';
import { requestWhatUserNeeds } from './requestWhatUserNeeds';
import { setLocationFromAddress } from './setLocationFromAddress';
import type { ApiUser } from './types';

const reportAs = (name: string) => (error: unknown) =>
  crashReporter.recordError(toError(error), name);

/** After a move, the day of the subscription may not be offered any more: the customer picks another. */
function checkDeliveryDay(user: ApiUser): void {
  const subscription = getFlexSubscription(user);
  if (!subscription?.id) return;
  const isOffered = user.available_delivery_days?.some((day) => day === subscription.delivery_day);
  if (!isOffered && navigationRef.isReady()) navigationRef.navigate('DeliveryDateModal');
}

const fetchUserHere = ({ dispatch, getState }: StoreAccess): void =>
  dispatch(fetchUser({ params: { postal_code: getState().locationReducer.location?.postal } }));

export const userMiddleware = reactAfter({
  'user/SET': ({ user }, store) => {
    checkDeliveryDay(user);
    setLocationFromAddress(getLatestUserAddress(user.addresses), store.dispatch);
    const { user: stored = user, isAnonymous } = store.getState().userReducer;
    requestWhatUserNeeds(stored, store);
    if (isAnonymous) return;
    checkAndPromptForNotificationPermission(isFlexSubscriber(user)).catch(
      reportAs('notification-permission'),
    );
  },

  // Only a renewed token says that the new customer has a record.
  'signup/SET_USER_CREATED': (_, store) => {
    void identity
      .getIdToken(true)
      .catch(reportAs('identity-token'))
      .then(() => fetchUserHere(store));
  },

  // Delivery days and facility are those of the new address, so that is what the user is read for.
  'user/USER_ADDRESS_SAVE': ({ address }, { dispatch }) =>
    setLocationFromAddress(address, dispatch, true),

  'user/SET_USER_CARTS': ({ userCarts: { carts, deliveryDate } }, { dispatch, getState }) => {
    const { userReducer, deliveryReducer } = getState();
    if (userReducer.isAnonymous) return;
    const cart = carts.find(({ delivery_date }) => delivery_date.includes(deliveryDate));
    if (!cart?.id) {
      dispatch(deleteCart(cart?.delivery_date));
      return;
    }
    const cartId = Number.parseInt(String(cart.id), 10);
    dispatch(setCartId(cartId));
    dispatch(
      fetchCart({
        cartId,
        deliveryDate: cart.delivery_date,
        facility: getFacilityLabel(deliveryReducer.deliveryDate, deliveryReducer.userDeliveryDates),
        postalCode: userReducer.user?.default_postal_code,
      }),
    );
  },

  'user/SET_CANCEL_USER_SUBSCRIPTION': (_, store) => {
    fetchUserHere(store);
    const userId = store.getState().userReducer.user?.id;
    if (userId) store.dispatch(fetchPastSubscriptionInfo(userId));
  },
});
