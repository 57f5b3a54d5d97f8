import type { Customer } from '../../customers.ts';
import type { World } from '../../world.ts';
import { homeOf } from '../account/addresses.ts';
import { creditOf } from '../account/credit.ts';
import { billFor, MINIMUM, type Terms } from '../pricing/bill.ts';
import type { Box, Quote } from './box.ts';
import { discountAfter } from './discount.ts';
import { chargeOf, priced } from './line.ts';
import { openBoxes, marketFor } from './open.ts';

export type Benefits = Pick<Terms, 'credit' | 'discount'>;

/** Products that can't be had any more stay in the box for all to see, but are not charged. */
export function quoteWith(world: World, customer: Customer, box: Box, benefits: Benefits): Quote {
  const market = marketFor(world, customer, box.day);
  const lines = box.lines.map((line) => priced(line, market));
  const terms: Terms = {
    plan: market.plan,
    provinceCode: market.provinceCode,
    postalCode: homeOf(world, customer)?.postal_code ?? '',
    ...benefits,
  };
  const charges = lines.filter(({ isAvailable }) => isAvailable).map(chargeOf);
  return { lines, terms, bill: billFor(charges, terms) };
}

export const reachesMinimum = ({ bill }: Quote): boolean => bill.subtotal >= MINIMUM;

/** What a box costs if the weeks before it go out as they are: they have the credit and coupon first. */
export function quoteFor(world: World, customer: Customer, box: Box): Quote {
  if (box.order) return box.order;
  const before = openBoxes(world, customer).filter(
    ({ day, isSkipped }) => day < box.day && !isSkipped,
  );
  let credit = creditOf(world, customer).cents;
  let sent = 0;
  for (const earlier of before) {
    const discount = discountAfter(world, customer, sent);
    const quote = quoteWith(world, customer, earlier, { credit, discount });
    if (!reachesMinimum(quote)) continue;
    credit -= quote.bill.credit;
    sent += 1;
  }
  const discount = discountAfter(world, customer, sent);
  return quoteWith(world, customer, box, { credit, discount });
}
