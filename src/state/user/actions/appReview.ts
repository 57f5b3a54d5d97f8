/*
 * Builds three plain actions for the user slice, one without data and two that carry a counter.
 * The counters are passed as whole values, so a caller does the counting and sends the result.
 */
import type { ActionOf } from '../../contract';

declare module '../../contract' {
  interface Actions {
    'user/USER_APP_REVIEW': {};
    'user/SET_CART_COUNTER': { cartCounter: number };
    'user/SET_SKIP_UNSKIP_COUNTER': { skipUnskipCounter: number };
  }
}

export const setUserAppReview = (): ActionOf<'user/USER_APP_REVIEW'> => ({
  type: 'user/USER_APP_REVIEW',
});

export const setCartCounter = (cartCounter: number): ActionOf<'user/SET_CART_COUNTER'> => ({
  type: 'user/SET_CART_COUNTER',
  cartCounter,
});

export const setSkipUnskipCounter = (
  skipUnskipCounter: number,
): ActionOf<'user/SET_SKIP_UNSKIP_COUNTER'> => ({
  type: 'user/SET_SKIP_UNSKIP_COUNTER',
  skipUnskipCounter,
});
