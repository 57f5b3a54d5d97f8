/*
 * Once a card is redeemed, reads the store credit again and invalidates all carts, as their totals
 * may have changed.
 */
import { invalidateAllCarts } from '../cart/invalidateAllCarts';
import { reactAfter } from '../contract';
import { fetchStoreCredit } from '../user/actions';

export const giftCardMiddleware = reactAfter({
  'giftCard/SET': (_, store) => {
    const userId = store.getState().userReducer.user?.id;
    if (userId) store.dispatch(fetchStoreCredit(userId));
    invalidateAllCarts(store);
  },
});
