import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    checkoutReducer: CheckoutState;
  }
}

/** Nothing writes this slice yet. */
export type CheckoutState = Readonly<Record<string, never>>;

export const checkoutReducer = createReducer<CheckoutState>({}, {});
