import type { RootState } from '../contract';
import type { Purchase } from './choices';
import { selectOwnPlan } from './ownPlan';
import { selectSignupPlan } from './signupPlan';
import type { SelectedPlan } from './types';

/**
 * The plan that stands on the pages of a purchase, at today's prices. It is worked out each time from what
 * was pressed there, what is sold at the address and the earlier subscription: nobody sets it.
 */
export const selectSelectedPlan = (
  state: RootState,
  purchase: Purchase = 'reactivation',
): SelectedPlan => (purchase === 'signup' ? selectSignupPlan(state) : selectOwnPlan(state));
