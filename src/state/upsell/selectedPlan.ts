import type { RootState } from '../contract';
import type { Purchase } from './choices';
import { selectOwnPlan } from './ownPlan';
import { selectSignupPlan } from './signupPlan';
import type { SelectedPlan } from './types';

/**
 * The plan on the pages of a purchase, at today's prices. Nobody sets it: it follows from what was pressed
 * there, from what is sold at the address, and from the earlier subscription.
 */
export const selectSelectedPlan = (state: RootState, purchase: Purchase): SelectedPlan =>
  purchase === 'signup' ? selectSignupPlan(state) : selectOwnPlan(state);
