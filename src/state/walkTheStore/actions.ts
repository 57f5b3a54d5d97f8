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

export const ACTIONS = {
  SET_ENABLED: 'walkTheStore/SET_WALK_THE_STORE_MODE_ENABLED',
  SET_DISABLED: 'walkTheStore/SET_WALK_THE_STORE_MODE_DISABLED',
} as const;

/** The customer sets out to change the week's meals, with this in the box. */
export const setWalkTheStoreModeEnabled = ({
  cartItems,
}: Snapshot): ActionOf<typeof ACTIONS.SET_ENABLED> => ({ type: ACTIONS.SET_ENABLED, cartItems });

export const setWalkTheStoreModeDisabled = ({
  cartItems,
}: Snapshot): ActionOf<typeof ACTIONS.SET_DISABLED> => ({ type: ACTIONS.SET_DISABLED, cartItems });
