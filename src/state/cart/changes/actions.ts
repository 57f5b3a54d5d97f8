/*
 * Plain creators for the actions that carry a change to the cart through the store. A press or a
 * swap takes its `onOutcome` callback along in the action itself, so whoever asked hears the
 * result without watching the state. Pending changes and failures are filed by delivery date
 * instead.
 */
import type { ActionOf } from '../../contract';
import type { CartActionParams, CartEventDetails, CartSwap, OnOutcome } from '../changeTypes';
import type { PendingChanges } from '../types';

export interface Press {
  params: CartActionParams;
  details: CartEventDetails;
}

/**
 * Declaration merging adds these entries to the `Actions` of the contract. A key here and the
 * `type` its creator returns have to stay the same string.
 */
declare module '../../contract' {
  interface Actions {
    'cart/CHANGE_QUANTITY': Press & { onOutcome: OnOutcome };
    'cart/SEND_CHANGES': {};
    'cart/SWAP': CartSwap & { onOutcome: OnOutcome };
    'cart/SET_PENDING': { deliveryDate: string; pending: PendingChanges };
    /** What was shown has been taken back, and the customer told. */
    'cart/CHANGE_FAILED': { deliveryDate: string };
  }
}

/** Shows the new quantity at once. It goes to the service with the next `sendChanges`. */
export const changeQuantity = (
  press: Press,
  onOutcome: OnOutcome,
): ActionOf<'cart/CHANGE_QUANTITY'> => ({ type: 'cart/CHANGE_QUANTITY', ...press, onOutcome });

export const sendChanges = (): ActionOf<'cart/SEND_CHANGES'> => ({ type: 'cart/SEND_CHANGES' });

export const swapLine = (swap: CartSwap, onOutcome: OnOutcome): ActionOf<'cart/SWAP'> => ({
  type: 'cart/SWAP',
  ...swap,
  onOutcome,
});

export const setPending = (
  deliveryDate: string,
  pending: PendingChanges,
): ActionOf<'cart/SET_PENDING'> => ({ type: 'cart/SET_PENDING', deliveryDate, pending });

export const changeFailed = (deliveryDate: string): ActionOf<'cart/CHANGE_FAILED'> => ({
  type: 'cart/CHANGE_FAILED',
  deliveryDate,
});
