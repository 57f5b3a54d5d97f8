import { fetchUserAtHome } from '@/state/upsell/fetchUserAtHome';
import { useAppStore } from './store';

/** Reads the customer's record again, and with it everything that depends on it. */
export function useReloadUser(): () => void {
  const store = useAppStore();
  return () => store.dispatch(fetchUserAtHome(store.getState()));
}
