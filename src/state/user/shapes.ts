import { shape } from '@/utilities/shapes';

const { absent, either, id, listOf, optional, record, text } = shape;

export const addressShape = record({ id, address_line_1: text, postal_code: text });

export const userCartsShape = listOf(record({ delivery_date: text }));

const lists = {
  addresses: optional(listOf(record())),
  subscriptions: optional(listOf(record())),
  carts: optional(userCartsShape),
  available_delivery_days: optional(listOf(text)),
};

/** A customer has a number. A guest's is null, or the record at least tells the province. */
export const userShape = either(
  record({ id, ...lists }),
  record({ id: (value) => value === null, ...lists }),
  record({ id: absent, province_code: text, ...lists }),
);
