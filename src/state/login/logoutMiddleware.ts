/*
 * Empties the app of its customer whenever "login/CLEAR" is dispatched, whether by a sign-out or
 * because the service refused the identity. It clears slices, caches, cookies and screens, and
 * then signs out whoever is still there.
 */
import { crashReporter } from '@/services/crashReporter';
import { identity } from '@/services/identity';
import { searchCache } from '@/services/search';
import { toast } from '@/services/toast';
import { forgetCookies } from '@/services/webView/cookies';
import { closeCustomerScreens, forgetWaitingPrompts } from '@/navigation/navigationRef';
import { clearCart } from '../cart/actions';
import { clearCategories } from '../categories/actions';
import { reactAfter } from '../contract';
import { clearDeliveryDate } from '../delivery/actions';
import { expiryClearAll } from '../expiry/actions';
import { clearPayment } from '../payment/actions';
import { clearProducts } from '../products/actions';
import { clearRewards } from '../rewards/actions';
import { clearUser } from '../user/actions';
import { firebaseSignout } from './actions';
import { stopDeliveryDateRefresh } from './deliveryDateRefresh';
import { goHomeAtSignOut } from './goToNextScreen';

/** Slices without a clearing of their own empty themselves on "login/CLEAR". */
export const logoutMiddleware = reactAfter({
  'login/CLEAR': (_, store) => {
    const { dispatch } = store;
    // Nobody is signed in any more when customers leave by themselves: here the service refused them.
    if (identity.currentUser()) toast.show({ type: 'error' });
    dispatch(clearUser());
    dispatch(clearDeliveryDate());
    dispatch(clearCart());
    dispatch(clearProducts());
    dispatch(clearCategories());
    dispatch(clearPayment());
    dispatch(expiryClearAll());
    dispatch(clearRewards());
    searchCache.clear();
    // Otherwise the interval would go on reading delivery dates for somebody who has left.
    stopDeliveryDateRefresh();
    forgetCookies();
    forgetWaitingPrompts();
    closeCustomerScreens();
    goHomeAtSignOut(store);
    crashReporter.setUserId(undefined);
    // After a normal sign-out this finds no identity and stops. After a refusal it signs out and
    // dispatches "login/CLEAR" once more; that second round finds nobody, so the chain ends. With
    // isCleared it does not wait for a token.
    void firebaseSignout(dispatch, { isCleared: true });
  },
});
