/** Where the customer wants to be served. It outlives the sign-in that brought it. */
export interface LocationModel {
  postal: string;
  /** Absent for a postal code that was typed in. */
  city?: string;
  region_code: string;
  country_code: string;
}
