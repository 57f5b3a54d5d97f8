import { isFresh } from '@/utilities/isFresh';
import type { RootState } from '../contract';
import { isCustomerMissing } from './isCustomerMissing';

/** Nobody can say yet that they have no plan: their record has not come, or is older than their plan. */
export const isPlanUnknown = (state: RootState): boolean =>
  isCustomerMissing(state) || !!state.userReducer.isPlanAwaited;

const MINUTE = 60_000;

/** They have just signed up or subscribed, and the record that the service gives may be from before that. */
export const mayRecordBeLate = ({ newSince }: RootState['userReducer']): boolean =>
  isFresh(newSince, MINUTE);
