import type { RootState } from '../contract';
import { isCustomerMissing } from './isCustomerMissing';

/** Nobody can say yet that they have no plan: their record has not come, or is older than their plan. */
export const isPlanUnknown = (state: RootState): boolean =>
  isCustomerMissing(state) || !!state.userReducer.isPlanAwaited;
