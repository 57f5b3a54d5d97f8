import type { StoreAccess } from '../contract';
import { getFacilityLabel } from '../delivery/getFacilityLabel';
import { fetchCart } from './actions';
import { selectCartIdToRead } from './selectors';

/** Reads the cart of the selected date, however fresh the one that we hold. */
export function readSelectedCart({ dispatch, getState }: StoreAccess): void {
  const state = getState();
  const { deliveryDate, userDeliveryDates } = state.deliveryReducer;
  const cartId = deliveryDate && selectCartIdToRead(state, deliveryDate);
  if (!cartId) return;
  const facility = getFacilityLabel(deliveryDate, userDeliveryDates);
  dispatch(fetchCart({ cartId, deliveryDate, facility }, { isPassThrough: true }));
}
