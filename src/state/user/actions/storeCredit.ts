/*
 * Reads a customer's store credit and turns the answer into text for the state. `fetchStoreCredit`
 * completes the request from `creditOf` with the creators for success and failure.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';

declare module '../../contract' {
  interface Actions {
    'user/STORE_CREDIT/FETCHING': Fetching;
    'user/SET_STORE_CREDIT': { storeCredit: string };
    'user/SET_STORE_CREDIT_ERROR/ERROR': { error: Failure };
  }
}

export interface ApiCredit {
  /** Decimal dollars. */
  credit_amount: number | string;
}

/**
 * Holds no actions, so the same request can be spread into another one. `satisfies` checks `none`
 * against `ApiCredit` without widening its type.
 */
export const creditOf = (userId: number) => ({
  url: `${config.apiBaseUrl}/user/${userId}/credit`,
  none: { credit_amount: '0.00' } satisfies ApiCredit,
  expects: shape.record({ credit_amount: shape.amount }),
});

export const fetchStoreCredit = (userId: number): ActionOf<'user/STORE_CREDIT/FETCHING'> => ({
  type: 'user/STORE_CREDIT/FETCHING',
  fetch: {
    ...creditOf(userId),
    nextAction: setStoreCredit,
    errorAction: setStoreCreditError,
  },
});

/**
 * The amount may come as a number or a text and is kept as text without rounding or padding: 12.5
 * becomes "12.5", while "12.50" stays "12.50".
 */
export const setStoreCredit = ({
  credit_amount,
}: ApiCredit): ActionOf<'user/SET_STORE_CREDIT'> => ({
  type: 'user/SET_STORE_CREDIT',
  storeCredit: String(credit_amount),
});

export const setStoreCreditError = (
  error: Failure,
): ActionOf<'user/SET_STORE_CREDIT_ERROR/ERROR'> => ({
  type: 'user/SET_STORE_CREDIT_ERROR/ERROR',
  error,
});
