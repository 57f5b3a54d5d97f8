/*
 * Keeps what is known of the cart of each delivery day and settles which answer counts when
 * several arrive out of order. Answers carry the moment they were asked for, and an entry
 * remembers those of its last good read and last failure, so the comparisons need numbers from one
 * rising counter. A change the service has made waits in accepted until a read asked for later
 * brings it. The handlers built on ofItsDate set readState and leave the busy and failed marks to
 * withMarks.
 */
import { formatObjectSnakeCaseToCamelCase } from '@/utilities/records';
import { createReducer, STATES } from '../contract';
import { forgetPast } from '../forgetPast';
import { dayOf } from './actions';
import type { LineChangeParams } from './changeTypes';
import { withMarks } from './marks';
import { itemAfter } from './quantities';
import type { ApiCart, CartDateEntry } from './types';

declare module '../contract' {
  interface RootState {
    cartReducer: CartsState;
  }
}

/** By delivery date, "yyyy-MM-dd". */
export type CartsState = Readonly<Record<string, CartDateEntry>>;

/** Changes the entry of the action's date by the fields that `change` gives. */
const ofItsDate =
  <Action extends { deliveryDate: string }>(
    change: (entry: CartDateEntry, action: Action) => CartDateEntry,
  ) =>
  (state: CartsState, action: Action): CartsState => {
    const date = dayOf(action.deliveryDate);
    const entry = state[date] ?? {};
    // The marks come last, from the merged entry. A field given as undefined overwrites the old
    // one, which is how a good read clears error and refusals.
    return { ...state, [date]: withMarks({ ...entry, ...change(entry, action) }) };
  };

/**
 * A missing record counts as an empty one.
 */
const keep = <Value>(
  record: Readonly<Record<string, Value>> = {},
  isKept: (value: Value, key: string) => boolean,
) => Object.fromEntries(Object.entries(record).filter(([key, value]) => isKept(value, key)));

/** An overtaken answer says nothing new. It only ends the wait. */
const overtaken = ({ error }: CartDateEntry): CartDateEntry => ({
  readState: error ? STATES.ERROR : STATES.DEFAULT,
});

function read(
  entry: CartDateEntry,
  { cart, askedAt }: { cart: ApiCart; askedAt: number; deliveryDate: string },
): CartDateEntry {
  if (askedAt < (entry.readAt ?? 0)) return overtaken(entry);
  // With a change accepted at 7, an answer asked for at 5 may lack it, so the change stays; one
  // asked for at 8 takes its place.
  const accepted = keep(entry.accepted, ({ acceptedAt }) => acceptedAt > askedAt);
  // A later read has failed, and may have had a change to bring.
  const isBehind = askedAt < (entry.failedAt ?? 0);
  return {
    cart: {
      ...cart,
      items: cart.items ?? [],
      summary: formatObjectSnakeCaseToCamelCase(cart.summary ?? {}),
    },
    cartCount: cart.item_count ?? 0,
    readAt: askedAt,
    readState: isBehind ? STATES.ERROR : STATES.DEFAULT,
    error: isBehind ? entry.error : undefined,
    accepted,
    refusals: undefined,
  };
}

/**
 * A removal is kept as an item of quantity 0, not left out, since the line of the last read would
 * show again otherwise. Accepted changes go by SKU, refusals by product id.
 */
const accept = ofItsDate<{ deliveryDate: string; params: LineChangeParams; acceptedAt: number }>(
  (entry, { params, acceptedAt }) => ({
    accepted: {
      ...entry.accepted,
      [params.product_sku]: { item: itemAfter(params), acceptedAt },
    },
    refusals: keep(entry.refusals, (_error, id) => id !== String(params.product_id)),
  }),
);

export const cartReducer = createReducer<CartsState>(
  {},
  {
    'cart/FETCHING': ofItsDate(() => ({ readState: STATES.FETCHING })),
    'cart/SET': ofItsDate(read),
    'cart/SET_CART_ITEM_SUCCESS': ofItsDate(read),
    'cart/ERROR': ofItsDate((entry, { error, askedAt }) =>
      askedAt < (entry.readAt ?? 0)
        ? overtaken(entry)
        : { readState: STATES.ERROR, error, failedAt: Math.max(askedAt, entry.failedAt ?? 0) },
    ),
    'cart/SET_PENDING': ofItsDate((_entry, { pending }) => ({ pending })),
    'cart/ADD_TO_CART_FETCHING': (state, { payload: { params }, removedAt }) =>
      removedAt
        ? accept(state, {
            deliveryDate: params.deliveryDate,
            params: { ...params, quantity: 0 },
            acceptedAt: removedAt,
          })
        : state,
    'cart/UPDATE_CART_SUCCESS': accept,
    'cart/SET_CART_ITEM_ERROR': ofItsDate((entry, { params, error }) => ({
      refusals: { ...entry.refusals, [params.product_id]: error },
    })),
    'cart/DELETE_CART': (state, { deliveryDate }) => {
      const deleted = Object.keys(state).find(
        (date) => deliveryDate && date.includes(deliveryDate),
      );
      // Without a match the same object goes back, so nothing looks changed.
      return deleted ? keep(state, (_entry, date) => date !== deleted) : state;
    },
    // The cart of the skipped week says nothing of the box that there is again. That is read with the weeks.
    'delivery/UNSKIP_WEEK_SUCCESS': (state, { params }) => ({
      ...state,
      [params.delivery_date]: {},
    }),
    'delivery/WEEKS_OVER': forgetPast,
    'cart/CLEAR': () => ({}),
    'login/CLEAR': () => ({}),
  },
);
