import { identity } from '@/services/identity';
import { loadCustomer } from '@/state/signup/loadCustomer';
import { fetchUserAtHome } from '@/state/upsell/fetchUserAtHome';
import { useAppStore } from './store';

/** Reads the customer's record again, and with it everything that depends on it. */
export function useReloadUser(): () => void {
  const store = useAppStore();
  return () => {
    const customer = identity.currentUser();
    const hasRecord = !!store.getState().userReducer.user?.id;
    // A new customer's record may not even have been made.
    if (customer && !customer.isAnonymous && !hasRecord) void loadCustomer(store, customer);
    else store.dispatch(fetchUserAtHome(store.getState()));
  };
}
