/*
 * Turns a quoted box into the order that is kept on it, with the address written out as text.
 */
import { addDays, cutOffOf } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import { homeOf, type Address } from '../account/addresses.ts';
import type { Box, Order, Quote } from './box.ts';

function inOneLine({ city, province_code, postal_code, ...home }: Address): string {
  // A six-character code gets its space, "H4T0A1" becoming "H4T 0A1"; other forms stay as they
  // are.
  const postalCode = postal_code.replace(/^(\w{3})(\w{3})$/, '$1 $2');
  return [home.address_line_1, home.address_line_2, city, `${province_code} ${postalCode}`]
    .filter(Boolean)
    .join(', ');
}

/** What a box becomes in the night after its cut-off. */
export function orderFrom(world: World, customer: Customer, box: Box, quote: Quote): Order {
  const home = homeOf(world, customer);
  // Dropping lines leaves the bill right, because quoteWith charged only the available ones. A
  // cut-off on 6 May gives an order placed on 7 May.
  return {
    ...quote,
    lines: quote.lines.filter(({ isAvailable }) => isAvailable),
    placedOn: addDays(cutOffOf(box.day), 1),
    sentTo: home ? inOneLine(home) : '',
    isRefunded: false,
  };
}
