/** A token with any of these belongs to somebody who has a user record, whatever the values are. */
const ACCOUNT_CLAIMS = ['vx3_migrated', 'vx2_user_id', 'vx_user_id'];

export const isKnownCustomer = (claims: Readonly<Record<string, unknown>>): boolean =>
  ACCOUNT_CLAIMS.some((claim) => claim in claims);
