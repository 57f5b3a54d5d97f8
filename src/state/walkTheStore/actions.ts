/*
 * Builds the two actions that begin and end a visit to the store, each with the box as it is at
 * that moment.
 */
import type { CartQuantities } from '../cart/types';
import type { ActionOf } from '../contract';

interface Snapshot {
  cartItems: CartQuantities;
}

declare module '../contract' {
  interface Actions {
    'walkTheStore/SET_WALK_THE_STORE_MODE_ENABLED': Snapshot;
    'walkTheStore/SET_WALK_THE_STORE_MODE_DISABLED': Snapshot;
  }
}

/** The customer sets out to change the week's meals, with this in the box. */
export const setWalkTheStoreModeEnabled = ({
  cartItems,
}: Snapshot): ActionOf<'walkTheStore/SET_WALK_THE_STORE_MODE_ENABLED'> => ({
  type: 'walkTheStore/SET_WALK_THE_STORE_MODE_ENABLED',
  cartItems,
});

/**
 * The reducer keeps the box from the start and ignores this one; walkTheStoreMiddleware compares
 * the two.
 */
export const setWalkTheStoreModeDisabled = ({
  cartItems,
}: Snapshot): ActionOf<'walkTheStore/SET_WALK_THE_STORE_MODE_DISABLED'> => ({
  type: 'walkTheStore/SET_WALK_THE_STORE_MODE_DISABLED',
  cartItems,
});
