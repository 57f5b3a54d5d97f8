import { isCartEntityOf } from '../cart/actions';
import { readSelectedCart } from '../cart/readSelectedCart';
import { reactAfter } from '../contract';
import { expiryClear } from '../expiry/actions';
import { fetchStoreCredit } from '../user/actions';

export const giftCardMiddleware = reactAfter({
  'giftCard/SET': (_, store) => {
    const { userReducer, cartReducer, expiryReducer } = store.getState();
    if (userReducer.user?.id) store.dispatch(fetchStoreCredit(userReducer.user.id));
    // Credit that one box does not use up goes to the next: no week's total is fresh any more.
    for (const entityName of Object.keys(expiryReducer)) {
      const isCart = Object.keys(cartReducer).some((date) => isCartEntityOf(date, entityName));
      if (isCart) store.dispatch(expiryClear({ entityName }));
    }
    readSelectedCart(store);
  },
});
