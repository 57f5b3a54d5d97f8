import type { StoreAccess } from '../contract';
import { setLocation } from '../location/actions';

/** Where the customer lives is where the app serves. Nothing changes without an address. */
export function setLocationFromUser(
  { dispatch, getState }: StoreAccess,
  reFetchUser = false,
): void {
  const { address = {} } = getState().userReducer;
  const { postalCode: postal, city, provinceCode: region_code, countryCode } = address;
  if (!postal || !region_code || !countryCode) return;
  dispatch(setLocation({ postal, city, region_code, country_code: countryCode }, reFetchUser));
}
