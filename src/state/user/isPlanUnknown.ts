import { isFresh } from '@/utilities/isFresh';
import type { RootState } from '../contract';
import { LONGEST_RECORD_LAG } from '../lags';
import { isCustomerMissing } from './isCustomerMissing';

/** Nobody can say yet that they have no plan: their record has not come, or is older than their plan. */
export const isPlanUnknown = (state: RootState): boolean =>
  isCustomerMissing(state) || !!state.userReducer.isPlanAwaited;

/** They have just signed up or subscribed. The record that the service gives may be from before that. */
export const hasJustJoined = ({ joinedAt }: RootState['userReducer']): boolean =>
  isFresh(joinedAt, LONGEST_RECORD_LAG);

/** They have just subscribed, and their record doesn't tell of it yet. */
export const hasUnlistedPlan = (user: RootState['userReducer']): boolean =>
  !!user.isPlanAwaited && hasJustJoined(user);
