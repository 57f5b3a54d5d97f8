/*
 * Follows a single order request from FETCHING to SUCCESS or ERROR, and back to DEFAULT on a
 * reset.
 */
import { getError, type ErrorInfo } from '../apiErrors';
import { createReducer, STATES, type Failure, type RequestState } from '../contract';

declare module '../contract' {
  interface RootState {
    checkoutReducer: CheckoutState;
  }
}

/** How the last order request ended. */
export interface CheckoutState {
  /**
   * Absent before the first order and after login/CLEAR.
   */
  state?: RequestState;
  deliveryDate?: string;
  orderId?: number | string;
  /**
   * Stays during a new attempt, because FETCHING keeps the other fields; a success or a reset
   * drops it.
   */
  errorInfo?: ErrorInfo | Failure;
}

export const checkoutReducer = createReducer<CheckoutState>(
  {},
  {
    'checkout/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
    'checkout/SET': (_, { deliveryDate, orderId }) => ({
      state: STATES.SUCCESS,
      deliveryDate,
      orderId,
    }),
    'checkout/ERROR': (state, { error }) => ({
      ...state,
      state: STATES.ERROR,
      errorInfo: getError(error),
    }),
    'checkout/RESET': () => ({ state: STATES.DEFAULT }),
    'login/CLEAR': () => ({}),
  },
);
