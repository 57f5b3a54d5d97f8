import type { RootState } from '../contract';
import { fetchUserDeliveryDate } from './actions';

/**
 * Leads to a read of all that may have changed elsewhere: weeks, carts, orders, credit, card and prices. It asks for
 * where the app serves: a customer without an address would otherwise get the dates and the kitchen of the default place.
 */
export const fetchLatest = ({ locationReducer }: RootState) =>
  fetchUserDeliveryDate({ params: { postal_code: locationReducer.location?.postal } });
