/*
 * Answers three questions about a customer's boxes: what is to come, what is over, and which
 * orders used a coupon. Each route settles the customer with ownCustomer before it reads any
 * order. isComing splits the ordered boxes between the first two routes, so an order stands in one
 * list and not in the other, while boxes that are still open join only the upcoming list.
 */
import type { Context } from 'hono';

import { weekNumberOf } from '../../calendar.ts';
import type { Customer } from '../../customers.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { ownCustomer } from '../access.ts';
import { ordersOf, orderStatusOf, type Box, type OrderedBox } from '../boxes/box.ts';
import { ordersWith } from '../boxes/discount.ts';
import type { Line } from '../boxes/line.ts';
import { orderLineRecord, readerOf, type Reader } from '../boxes/lineRecord.ts';
import { openBoxes } from '../boxes/open.ts';
import { quoteFor, reachesMinimum } from '../boxes/quote.ts';
import { dollars } from '../pricing/money.ts';
import { invoiceAddress } from './invoice.ts';

const linesRecord = (lines: Line[], reader: Reader) => ({
  line_item_count: lines.length,
  line_items: lines.map((line) => orderLineRecord(line, reader)),
});

/**
 * One to four digits pass, so -1, 1.5 and an empty value are refused with 400, and the result lies
 * between 0 and 9999. The usual value is taken only when the parameter is absent.
 */
function countIn(c: Context, name: string, usual: number): number {
  const text = c.req.query(name) ?? String(usual);
  if (!/^\d{1,4}$/.test(text)) throw refusal(400);
  return Number(text);
}

/** Orders that are to come, on their way, or over. */
export const ordersModule: Module = (server, world) => {
  const isComing = (box: OrderedBox) =>
    ['SCHEDULED', 'ENROUTE'].includes(orderStatusOf(world, box));

  const placedRecord = (box: OrderedBox, reader: Reader) => ({
    order_id: box.id,
    delivery_date: box.arrivesOn,
    status: orderStatusOf(world, box),
    invoice_uri: invoiceAddress(box, reader),
    ...linesRecord(box.order.lines, reader),
  });

  function comingRecord(customer: Customer, box: Box, reader: Reader) {
    // A skipped box is CANCELLED below whatever it holds, so this choice counts only for the
    // others.
    const status = reachesMinimum(quoteFor(world, customer, box)) ? 'ACTIVE' : 'INCOMPLETE';
    return {
      order_id: box.id,
      // The app finds the week by it, so it stays the plan's day when the box is moved.
      delivery_date: box.day,
      status: box.isSkipped ? 'CANCELLED' : status,
      invoice_uri: '',
      ...linesRecord(box.lines, reader),
    };
  }

  server.get('/api/user/:userId/upcoming-deliveries', (c) => {
    const customer = ownCustomer(c, world);
    const ordered = ordersOf(world, customer).filter(isComing);
    return c.json([
      ...ordered.map((box) => placedRecord(box, readerOf(c))),
      ...openBoxes(world, customer).map((box) => comingRecord(customer, box, readerOf(c))),
    ]);
  });

  server.get('/api/order/user/:userId/history', (c) => {
    const customer = ownCustomer(c, world);
    // Pages count from 0: page 2 with a limit of 10 takes places 20 to 29 of the reversed list,
    // and a page past the end is an empty list. filter() has made a new array, so reverse() leaves
    // that of ordersOf alone.
    const [page, limit] = [countIn(c, 'page', 0), countIn(c, 'limit', 10)];
    return c.json(
      ordersOf(world, customer)
        .filter((box) => !isComing(box))
        .reverse()
        .slice(page * limit, (page + 1) * limit)
        .map((box) => placedRecord(box, readerOf(c))),
    );
  });

  server.get('/api/order/user/:userId/coupon/:couponId', (c) => {
    const couponId = Number(c.req.param('couponId'));
    // The price told here is that of the goods after the discount, without fees, taxes or credit.
    return c.json(
      ordersWith(world, ownCustomer(c, world), couponId).map(({ arrivesOn, order: { bill } }) => ({
        // A moment, which the app turns into a day: this one is the same day all over Canada.
        delivery_date: `${arrivesOn}T17:00:00.000Z`,
        coupon_id: couponId,
        week_number: weekNumberOf(arrivesOn),
        after_coupon_price: dollars(bill.subtotal - bill.discount),
      })),
    );
  });
};
