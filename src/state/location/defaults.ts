import type { LocationModel } from './types';

/** Where an app is served that has not been told where it is. */
export const DEFAULT_LOCATION: LocationModel = {
  postal: 'H4T 0A1',
  city: 'Montreal',
  region_code: 'QC',
  country_code: 'CA',
};

/** Asked for when no location is known at all. On purpose another code than the default location's. */
export const DEFAULT_POSTAL_CODE = 'H4T 1E5';

/** First half of a postal code: enough where only the area counts. */
export const FSA = 'H4T';
