import { identity } from '@/services/identity';
import { loadCustomer } from '@/state/signup/loadCustomer';
import { fetchUserAtHome } from '@/state/user/fetchUserAtHome';
import { isCustomerMissing } from '@/state/user/isCustomerMissing';
import { useAppStore } from './store';

/** Reads the customer's record again, and with it everything that depends on it. */
export function useReloadUser(): () => void {
  const store = useAppStore();
  return () => {
    const customer = identity.currentUser();
    const isMissing = isCustomerMissing(store.getState());
    // A new customer's record may not even have been made.
    if (isMissing && customer && !customer.isAnonymous) void loadCustomer(store, customer);
    else store.dispatch(fetchUserAtHome(store.getState()));
  };
}
