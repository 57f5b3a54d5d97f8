import { dayOf, type Day } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import { perCustomer, type World } from '../../world.ts';
import type { Bill, Terms } from '../pricing/bill.ts';
import type { Line, PricedLine } from './line.ts';

/** What a box costs, and why. */
export type Quote = { lines: PricedLine[]; terms: Terms; bill: Bill };

/** A box as it was packed and charged. Nothing that changes later changes it. */
export type Order = Quote & { placedOn: Day; sentTo: string; isRefunded: boolean };

/** What a customer gets on one delivery day. A module that needs more adds a field. */
export type Box = {
  /** The app calls it the identifier of the cart, and later the number of the order. */
  id: number;
  /** The day that the plan names. It stays the name of the week when the box is moved. */
  day: Day;
  arrivesOn: Day;
  lines: Line[];
  isSkipped: boolean;
  /** It can be neither skipped nor emptied. */
  isPromised: boolean;
  /** The kitchen is closed, so it stays skipped. */
  isCalledOff: boolean;
  order?: Order;
};

export type OrderedBox = Box & { order: Order };

/** Every box that was ever shown, skipped or sent. */
export const boxesOf = perCustomer((): Box[] => []);

/** The oldest first. */
export const ordersOf = (world: World, customer: Customer): OrderedBox[] =>
  boxesOf(world, customer)
    .filter((box): box is OrderedBox => box.order !== undefined)
    .sort((one, other) => one.day.localeCompare(other.day));

const HOUR = 60 * 60_000;

/** The van leaves at six in the evening before the delivery. */
export const hasLeft = (world: World, { arrivesOn }: Box): boolean =>
  dayOf(new Date(world.now().getTime() + 6 * HOUR)) >= arrivesOn;

/** An order is on its way from its cut-off to the end of the day on which it arrives. */
export function orderStatusOf(world: World, box: OrderedBox) {
  if (box.order.isRefunded) return 'REFUNDED';
  if (world.habits.has('lateOrders') && !hasLeft(world, box)) return 'SCHEDULED';
  return box.arrivesOn >= dayOf(world.now()) ? 'ENROUTE' : 'DELIVERED';
}
