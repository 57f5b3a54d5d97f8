import type { RootState } from '../contract';
import { fetchUserFor } from './actions';

/** The user record for where the boxes go; without an address, for where the visitor is. */
export function fetchUserAtHome({ userReducer: { address }, locationReducer }: RootState) {
  const postalCode = address?.id ? address.postalCode : locationReducer.location?.postal;
  return fetchUserFor(postalCode);
}
