/*
 * Builds the actions that save a customer's delivery address and those that hold a billing
 * address. Adding and updating share one description of the answer, so both end in the same
 * success or error action and can be looked up in the user record in the same way.
 */
import { config } from '@/services/config';
import type { BillingAddress } from '@/services/payment';
import type { ActionOf, Failure } from '../../contract';
import { getLatestUserAddress, isSameAddress } from '../address';
import { inUserRecord } from '../inUserRecord';
import { addressShape } from '../shapes';
import type { AddressBody, ApiAddress } from '../types';

/**
 * Merges these actions into the shared contract, from which `ActionOf` takes the type that belongs
 * to a name.
 */
declare module '../../contract' {
  interface Actions {
    'user/USER_ADDRESS_SET/FETCHING': Fetching;
    'user/USER_ADDRESS_SAVE': { address: ApiAddress };
    'user/USER_ADDRESS_ERROR/ERROR': { error: Failure };
    'user/SET_BILLING_ADDRESS': { billingAddress?: BillingAddress };
    'user/CLEAR_BILLING_ADDRESS_FETCH_STATE': {};
  }
}

export type { BillingAddress };

/**
 * The part that both requests have in common; the caller adds the address, the verb and whether it
 * may be repeated.
 */
const saving = (address: AddressBody) => ({
  params: address,
  expects: addressShape,
  lookUp: inUserRecord(({ addresses }, saved: AddressBody = address) => {
    // Yields the held address itself rather than true, so that it can stand in for the answer. A
    // different or missing address gives a falsy value.
    const held = getLatestUserAddress(addresses);
    return held && isSameAddress(held, saved) && held;
  }),
  reachesFar: true,
  nextAction: saveUserAddress,
  errorAction: setUserAddressError,
});

/**
 * Marked as not idempotent, since posting twice could create two addresses; the patch below names
 * its address by id.
 */
export const addUserAddress = (
  address: AddressBody,
): ActionOf<'user/USER_ADDRESS_SET/FETCHING'> => ({
  type: 'user/USER_ADDRESS_SET/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/address`,
    verb: 'post',
    isIdempotent: false,
    ...saving(address),
  },
});

export const updateUserAddress = (
  addressId: number,
  address: AddressBody,
): ActionOf<'user/USER_ADDRESS_SET/FETCHING'> => ({
  type: 'user/USER_ADDRESS_SET/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/address/${addressId}`,
    verb: 'patch',
    ...saving(address),
  },
});

export function saveUserAddress(address: ApiAddress): ActionOf<'user/USER_ADDRESS_SAVE'> {
  return { type: 'user/USER_ADDRESS_SAVE', address };
}

export function setUserAddressError(error: Failure): ActionOf<'user/USER_ADDRESS_ERROR/ERROR'> {
  return { type: 'user/USER_ADDRESS_ERROR/ERROR', error };
}

export const setBillingAddress = (
  billingAddress?: BillingAddress,
): ActionOf<'user/SET_BILLING_ADDRESS'> => ({
  type: 'user/SET_BILLING_ADDRESS',
  billingAddress,
});

/** @public */
export const clearBillingAddressFetchState =
  (): ActionOf<'user/CLEAR_BILLING_ADDRESS_FETCH_STATE'> => ({
    type: 'user/CLEAR_BILLING_ADDRESS_FETCH_STATE',
  });
