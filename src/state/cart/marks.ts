import { STATES, type RequestState } from '../contract';
import type { CartDateEntry, CartLineEntry, CartQuantityItem } from './types';

/**
 * Works the busy and failed marks of an entry out from what is under way. None is ever set or
 * cleared by hand, so none can be left behind.
 */
export function withMarks(entry: CartDateEntry): CartDateEntry {
  const { cart, pending, accepted = {}, readState = STATES.DEFAULT, failedAt = 0 } = entry;
  // Once the read that should have shown a change has failed, nobody waits for it any more.
  const awaitingRead = Object.values(accepted).filter(({ acceptedAt }) => acceptedAt > failedAt);
  const changing = [
    ...awaitingRead.map(({ item }) => item),
    ...Object.values(pending?.wanted ?? {}),
  ];
  const isCartMarked = !cart || cart.summary?.state === readState;
  return {
    ...entry,
    cart: isCartMarked ? cart : { ...cart, summary: { ...cart.summary, state: readState } },
    items: linesOf(entry, changing),
    state: pending?.swapping.length ? STATES.FETCHING : readState,
    summary: { state: changing.length > 0 ? STATES.FETCHING : STATES.DEFAULT },
  };
}

function linesOf({ cart, refusals = {} }: CartDateEntry, changing: readonly CartQuantityItem[]) {
  const lines: Record<string, CartLineEntry> = {};
  const mark = (id: number | string, state: RequestState, more: Partial<CartLineEntry>) => {
    lines[id] = { ...lines[id], ...more, state };
  };
  for (const line of cart?.items ?? []) {
    mark(line.product.id, STATES.DEFAULT, { ...line, prelim_quantity: line.quantity });
  }
  for (const [id, error] of Object.entries(refusals)) mark(id, STATES.ERROR, { error });
  for (const { product, quantity } of changing) {
    mark(product.id, STATES.FETCHING, { prelim_quantity: quantity });
  }
  return lines;
}
