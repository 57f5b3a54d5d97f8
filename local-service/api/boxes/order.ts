import { addDays, cutOffOf } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import { homeOf } from '../account/addresses.ts';
import type { Box, Order, Quote } from './box.ts';

/** What a box becomes in the night after its cut-off. */
export function orderFrom(world: World, customer: Customer, box: Box, quote: Quote): Order {
  const home = homeOf(world, customer);
  return {
    ...quote,
    lines: quote.lines.filter(({ isAvailable }) => isAvailable),
    placedOn: addDays(cutOffOf(box.day), 1),
    sentTo: home
      ? `${home.address_line_1}, ${home.city}, ${home.province_code} ${home.postal_code}`
      : '',
    isRefunded: false,
  };
}
