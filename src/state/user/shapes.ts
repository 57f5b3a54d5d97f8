import { shape } from '@/utilities/shapes';
import { brokenEntries, brokenEntriesIn, nullsIn } from '../readable';

const { absent, either, id, listOf, optional, record, text } = shape;

export const addressShape = record({ id, address_line_1: text, postal_code: text });

const aCart = record({ delivery_date: text });
const brokenCarts = brokenEntries(aCart, 'Weeks');

export const userCarts = { leavesOut: brokenCarts, expects: listOf(aCart) };

const lists = {
  addresses: optional(listOf(record())),
  subscriptions: optional(listOf(record())),
  carts: optional(userCarts.expects),
  available_delivery_days: optional(listOf(text)),
};

/** A customer has a number. A guest's is null, or the record at least tells the province. */
export const userShape = either(
  record({ id, ...lists }),
  record({ id: (value) => value === null, ...lists }),
  record({ id: absent, province_code: text, ...lists }),
);

const withoutNulls = nullsIn(
  ['available_delivery_days', 'facility.facilityTypes'],
  'Parts of a customer',
);
const withoutBroken = brokenEntriesIn({
  carts: brokenCarts,
  addresses: brokenEntries(record(), 'Addresses'),
});

/** The subscriptions stay whole: the app would offer to buy one again that it can't see. */
export const userRecord = {
  leavesOut: (reply: unknown) => withoutBroken(withoutNulls(reply)),
  expects: userShape,
};
