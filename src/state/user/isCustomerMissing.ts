import type { RootState } from '../contract';

/** Somebody signed in, but the service has not given us their record. */
export const isCustomerMissing = ({ userReducer: { isAnonymous, user } }: RootState): boolean =>
  isAnonymous === false && !user?.id;
