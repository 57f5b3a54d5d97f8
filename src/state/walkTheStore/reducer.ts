import type { CartQuantities } from '../cart/types';
import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    walkTheStoreReducer: WalkTheStoreState;
  }
}

interface WalkTheStoreState {
  /** The customer has left the week's summary to browse the whole catalogue. */
  isWalkTheStoreMode: boolean;
  /** What was in the box when the last visit began. */
  cartItems?: CartQuantities;
}

const NO_VISIT: WalkTheStoreState = { isWalkTheStoreMode: false };

export const walkTheStoreReducer = createReducer(NO_VISIT, {
  'walkTheStore/SET_WALK_THE_STORE_MODE_ENABLED': (_state, { cartItems }) => ({
    isWalkTheStoreMode: true,
    cartItems,
  }),
  'walkTheStore/SET_WALK_THE_STORE_MODE_DISABLED': (state) => ({
    ...state,
    isWalkTheStoreMode: false,
  }),
  'login/CLEAR': () => NO_VISIT,
});
