import { createReducer, type RequestState } from '../contract';
import type { CartModel } from './types';

declare module '../contract' {
  interface RootState {
    cartReducer: CartsState;
  }
}

/** What is known of the cart of one delivery date. */
export interface CartOfDate {
  cart?: CartModel;
  /** One entry a product line, with the state of its last change. */
  items?: Readonly<Record<string, { state?: RequestState }>>;
  cartCount?: number;
}

/** By delivery date, "yyyy-MM-dd". */
export type CartsState = Readonly<Record<string, CartOfDate>>;

export const cartReducer = createReducer<CartsState>(
  {},
  {
    'cart/DELETE_CART': (state, { deliveryDate }) => {
      const deleted = Object.keys(state).find(
        (date) => deliveryDate && date.includes(deliveryDate),
      );
      return deleted
        ? Object.fromEntries(Object.entries(state).filter(([date]) => date !== deleted))
        : state;
    },
    'cart/CLEAR': () => ({}),
  },
);
