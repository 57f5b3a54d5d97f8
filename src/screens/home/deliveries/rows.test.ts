/*
 * Checks which orders become rows of the deliveries list and which card of My Menu each row points
 * to, then which search category a plan code leads to. The row cases go through the real carousel
 * selector, so they also guard the agreement between its entries and `rowsOf`.
 */
import { selectDeliveryDatesWithPastOrders } from '@/state/delivery/carousel/carouselWeeks';
import type { OrderModel } from '@/state/delivery/orders';
import { aStore } from '@/testing/aStore';
import { anOrder, aWeek } from '@/testing/aWeek';
import { previewCategoryOf } from './formatPlanCode';
import { rowsOf } from './rows';

/**
 * The day isn't padded, so it needs two digits to make a valid date.
 */
const may = (day: number) => `2024-05-${day}`;
const week = (day: number, status = 'ACTIVE') => aWeek({ deliveryDate: may(day), status });
const order = (id: number, day: number, status = 'ACTIVE'): OrderModel =>
  anOrder({ order_id: id, delivery_date: may(day), status });

// A row reads: its order, and its card in My Menu (where the past orders are card 0).
test.each([
  [
    'follow the weeks, behind what is on its way',
    [week(20), week(27)],
    [order(3, 27), order(2, 20, 'scheduled'), order(1, 13, 'ENROUTE'), order(9, 30)],
    ['1 1', '2 2', '3 3'],
  ],
  ['keep their card behind a week without an order', [week(20), week(27)], [order(3, 27)], ['3 2']],
  [
    'show a week whose box has left once',
    [week(20), week(27)],
    [order(2, 20, 'ENROUTE'), order(3, 27)],
    ['2 1', '3 2'],
  ],
  [
    'show each of two boxes that arrive on one day',
    [],
    [order(1, 13, 'ENROUTE'), order(2, 13, 'ENROUTE')],
    ['1 1', '2 2'],
  ],
])('The rows %s', (_, userDeliveryDates, orders, expected) => {
  // The same orders go into the store and into `rowsOf`, which looks them up again by date. In the
  // second case the 20th has no order: it still takes card 1, so order 3 of the 27th reads '3 2'.
  const entries = selectDeliveryDatesWithPastOrders({
    ...aStore().getState(),
    deliveryReducer: { userDeliveryDates, upcomingDeliveries: { orders, state: 'SUCCESS' } },
  });
  expect(rowsOf(entries, orders).map((row) => `${row.order.order_id} ${row.boxIndex}`)).toEqual(
    expected,
  );
});

// Without a code the default plan counts, whereas a code that has no category gives undefined.
test.each([
  [undefined, '3MKPlanClassic'],
  ['family', '3MKPlanFamily'],
  ['zipora', '3MKPlanEasyPrep'],
  ['vegetarian', '3MKVeggie'],
  ['heatneat', '3MKReadyToEat'],
  ['keto', undefined],
])('The skipped week of the plan %s is previewed from %s', (code, category) => {
  expect(previewCategoryOf(code)).toBe(category);
});
