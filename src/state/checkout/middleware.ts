import { goToMain } from '@/navigation/goToMain';
import { navigationRef } from '@/navigation/navigationRef';
import { readSelectedCart } from '../cart/readSelectedCart';
import { reactAfter } from '../contract';
import { fetchUpcomingDeliveries } from '../delivery/actions';
import { fetchUserDeliveryDate } from '../user/actions';

export const checkoutMiddleware = reactAfter({
  'checkout/SET': ({ deliveryDate }, { dispatch, getState }) => {
    goToMain();
    // Going home closes the checkout page, which therefore can't open the confirmation itself.
    if (navigationRef.isReady()) navigationRef.navigate('ConfirmationModal', { deliveryDate });
    dispatch(fetchUserDeliveryDate());
    const userId = getState().userReducer.user?.id;
    if (userId) dispatch(fetchUpcomingDeliveries({ userId }));
  },

  // The service may have refused because the cart is not what we hold.
  'checkout/ERROR': (_, store) => readSelectedCart(store),
});
