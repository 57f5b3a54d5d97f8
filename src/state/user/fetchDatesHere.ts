import type { RootState } from '../contract';
import { fetchUserDeliveryDate } from './actions';

/**
 * The delivery dates and the weeks for where the app serves. A customer without an address would otherwise
 * get the dates and the kitchen of the default place.
 */
export const fetchDatesHere = ({ locationReducer }: RootState) =>
  fetchUserDeliveryDate({ params: { postal_code: locationReducer.location?.postal } });
