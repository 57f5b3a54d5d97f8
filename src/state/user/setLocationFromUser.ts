import type { Dispatch } from '../contract';
import { setLocation } from '../location/actions';
import type { ApiAddress } from './types';

/** Where the customer lives is where the app serves. Nothing changes without an address. */
export function setLocationFromUser(
  address: ApiAddress | undefined,
  dispatch: Dispatch,
  reFetchUser = false,
): void {
  if (!address) return;
  const { postal_code: postal, city, province_code: region_code, country_code } = address;
  dispatch(setLocation({ postal, city, region_code, country_code }, reFetchUser));
}
