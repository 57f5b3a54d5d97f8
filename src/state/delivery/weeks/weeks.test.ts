/*
 * Pins down how the record of a user becomes delivery weeks, how a cart gives its week a status,
 * and how orders, future weeks and moved deliveries are picked out by date. The cases build their
 * input with the testing helpers and call the functions directly, without a store. One case stops
 * the clock and starts it again at its end, as its result depends on today's date.
 */
import { aSubscriber, aUser } from '@/testing/aUser';
import { anOrder, aUserCart, aWeek } from '@/testing/aWeek';
import { getUpdatedDeliveryDate } from '../dates';
import { getNextValidOrder } from '../orders';
import { getAllDeliveryDatesFromUser, getEarliestDeliveryDateFromFlexUser } from './fromUser';
import { groupAndFormatFutureDeliveriesByMonth, listFutureWeeks } from './futureDeliveries';
import { getDeliveryStatusFromCart, type CartOfWeek } from './updates';

describe('the weeks of a user', () => {
  // Two labels, so that a result shows whether the user's own facility or the promised one was
  // taken.
  const facilities = { facility_label: 'OWN', flex_delivery_promise: { facility_label: 'FLEX' } };
  const standard = aUserCart('2024-05-08', { id: 77, type: 'STANDARD' });

  test('are the weekly carts in the order of the record, served by the promised facility', () => {
    const carts = [aUserCart('2024-05-13'), standard, aUserCart('2024-05-06')];
    const user = aSubscriber({ ...facilities, carts });
    const { userDeliveryDates } = getAllDeliveryDatesFromUser(user);
    // The 13th stays before the 6th, and the standard cart between them is dropped.
    expect(userDeliveryDates).toMatchObject([
      { id: 513, deliveryDate: '2024-05-13', facility: { facility_label: 'FLEX' } },
      { id: 506, deliveryDate: '2024-05-06', weekStatus: 'DEFAULT' },
    ]);
    // "Earliest" means first in the record: here the 13th, although the 6th is the smaller date.
    expect(getEarliestDeliveryDateFromFlexUser(user)).toEqual(userDeliveryDates[0]);
  });

  test.each([
    [[standard], 77],
    [[], undefined],
  ])('are one on the earliest date where there is no weekly cart', (carts, id) => {
    // The week takes the id of the standard cart, 77, but not its date: the cart says the 8th, the
    // week gets the 9th.
    const user = aUser({ ...facilities, carts, earliest_delivery_date: '2024-05-09' });
    expect(getAllDeliveryDatesFromUser(user).userDeliveryDates).toMatchObject([
      { id, deliveryDate: '2024-05-09', status: 'ACTIVE', facility: { facility_label: 'OWN' } },
    ]);
    expect(getEarliestDeliveryDateFromFlexUser(user)).toBeUndefined();
  });
});

// Amounts are compared as numbers: as text, "100.00" would sort before "40.00" and count as too
// little. Exactly the minimum is enough. The cancelled standard cart is no skip, and without
// amounts it compares 0 with 0, so it is scheduled.
test.each<[CartOfWeek, string]>([
  [{}, 'skipped'],
  [{ type: 'CURATED', status: 'CANCELLED', item_count: 0 }, 'skipped'],
  [{ type: 'STANDARD', status: 'CANCELLED', item_count: 2 }, 'scheduled'],
  [{ status: 'ACTIVE', item_count: 0 }, 'incomplete'],
  [{ item_count: 1, subtotal: '9.50', requirements: { cart_minumum: '40.00' } }, 'incomplete'],
  [{ item_count: 1, subtotal: '100.00', requirements: { cart_minumum: '40.00' } }, 'scheduled'],
  [{ item_count: 1, subtotal: '40.00', requirements: { cart_minumum: '40.00' } }, 'scheduled'],
])('the cart %j makes its week "%s"', (cart, status) => {
  expect(getDeliveryStatusFromCart(cart)).toBe(status);
});

test('the next order is the one on its way today, else tomorrow', () => {
  // Ten in the evening of 6 May, local time (months count from 0). West of Greenwich the UTC date
  // may already be the 7th, so today must come from the local clock.
  jest.useFakeTimers({ now: new Date(2024, 4, 6, 22) });
  const sent = (day: string) => anOrder({ delivery_date: `2024-05-${day}`, status: 'ENROUTE' });
  const [today, tomorrow, later] = [sent('06'), sent('07'), sent('09')];
  const notSent = anOrder({ delivery_date: '2024-05-06' });
  expect(getNextValidOrder([tomorrow, today])).toBe(today);
  // An order for today that is not on its way doesn't count, and the 9th is too far off.
  expect(getNextValidOrder([notSent, later, tomorrow])).toBe(tomorrow);
  expect(getNextValidOrder([notSent, later])).toBeUndefined();
  jest.useRealTimers();
});

describe('the weeks to come', () => {
  // Writes each month as its title followed by day and status, such as "30 CANCELLED".
  const listed = (dates: string[], skipped: string[]) =>
    groupAndFormatFutureDeliveriesByMonth(
      listFutureWeeks(
        dates.map((deliveryDate) => aWeek({ deliveryDate, status: 'scheduled' })),
        skipped.map((delivery_date) => ({ delivery_date })),
      ),
    ).map(({ title, data }) => [
      title,
      ...data.map((row) => `${row.deliveryDate.slice(8)} ${row.status}`),
    ]);

  test('go on for four weeks over New Year, and a skip holds for its whole week', () => {
    // Four weeks follow the last listed one, the 23rd: 30, 6, 13 and 20. The skip on Wednesday 1
    // January cancels Monday the 30th, whereas the listed 16th stays active despite its skip.
    expect(listed(['2024-12-16', '2024-12-23'], ['2024-12-16', '2025-01-01 00:00:00'])).toEqual([
      ['December 2024', '16 ACTIVE', '23 ACTIVE', '30 CANCELLED'],
      ['January 2025', '06 ACTIVE', '13 ACTIVE', '20 ACTIVE'],
    ]);
  });

  test('a skipped Sunday leaves the Saturday before it alone', () => {
    // Weeks run from Sunday to Saturday: the 9th belongs with the 15th, not with the 8th.
    expect(listed(['2024-06-01'], ['2024-06-09'])).toEqual([
      ['June 2024', '01 ACTIVE', '08 ACTIVE', '15 CANCELLED', '22 ACTIVE', '29 ACTIVE'],
    ]);
  });

  test('are none without a readable week', () => expect(listed([''], [])).toEqual([]));
});

test('a moved delivery shows in dates, weeks and months, and the others stay as they are', () => {
  const carts = [
    { delivery_date: '2024-05-06', changed_delivery_date: '2024-05-07' },
    { delivery_date: '2024-05-13', changed_delivery_date: '' },
  ];
  const [moved, kept] = [{ deliveryDate: '2024-05-06' }, { deliveryDate: '2024-05-13' }];
  // An empty changed date, as on the second cart, means that the delivery was not moved.
  expect(getUpdatedDeliveryDate('2024-05-06', carts)).toBe('2024-05-07');
  expect(getUpdatedDeliveryDate('2024-05-13', carts)).toBe('2024-05-13');
  // `toBe` demands the very same object, not an equal copy.
  expect(getUpdatedDeliveryDate(kept, carts)).toBe(kept);
  expect(getUpdatedDeliveryDate([{ title: 'May', data: [moved, kept] }], carts)).toEqual([
    { title: 'May', data: [{ ...moved, newDate: '2024-05-07' }, kept] },
  ]);
});
