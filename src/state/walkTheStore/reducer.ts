import type { CartQuantities } from '../cart/types';
import { createReducer } from '../contract';
import { ACTIONS } from './actions';

declare module '../contract' {
  interface RootState {
    walkTheStoreReducer: WalkTheStoreState;
  }
}

export interface WalkTheStoreState {
  /** The customer has left the week's summary to browse the whole catalogue. */
  isWalkTheStoreMode: boolean;
  /** What was in the box when the last visit began. */
  cartItems?: CartQuantities;
}

const NO_VISIT: WalkTheStoreState = { isWalkTheStoreMode: false };

export const walkTheStoreReducer = createReducer(NO_VISIT, {
  [ACTIONS.SET_ENABLED]: (_state, { cartItems }) => ({ isWalkTheStoreMode: true, cartItems }),
  [ACTIONS.SET_DISABLED]: (state) => ({ ...state, isWalkTheStoreMode: false }),
  'login/CLEAR': () => NO_VISIT,
});
