/*
 * Checks what `withoutPastWeeks` leaves of the saved weeks, orders and customer record when the
 * app is opened on a given day. `openedOn` sets the clock, builds the saved slices and returns the
 * parts to compare; the case of the unlisted week builds its own. The clock has to be set first,
 * because the function under test reads today's date itself.
 */
import { rootReducer } from '@/store/rootReducer';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aWeek } from '@/testing/aWeek';
import { withoutPastWeeks } from './withoutPastWeeks';

afterEach(() => jest.useRealTimers());

/** What a customer finds who had three weeks and an order when she closed the app on May 1. */
function openedOn(today: string, selectedDate = '2024-05-06') {
  // A time without a zone is read as local, so the local date is `today` wherever the test runs. A
  // bare date would mean midnight UTC, which is still the day before in the west.
  jest.useFakeTimers({ now: new Date(`${today}T12:00:00`) });
  const { userReducer } = rootReducer(undefined, { type: 'expiry/REHYDRATE' });
  const dates = ['2024-05-06', '2024-05-13', '2024-05-20'];
  // The saved cart is 506 while the weeks carry 513, so the id in the result tells whether the
  // selection was kept or made anew.
  const restored = withoutPastWeeks({
    userReducer: { ...userReducer, user: aSubscriber(), storeCredit: '12.50' },
    deliveryReducer: {
      deliveryDate: selectedDate,
      cartId: 506,
      userDeliveryDates: dates.map((deliveryDate) => aWeek({ deliveryDate, id: 513 })),
      upcomingDeliveries: { state: 'SUCCESS', orders: [anOrder({ delivery_date: '2024-05-03' })] },
    },
  });
  const { deliveryDate, cartId, userDeliveryDates, upcomingDeliveries } =
    restored.deliveryReducer ?? {};
  return {
    selected: [deliveryDate, cartId],
    weeks: userDeliveryDates?.length,
    orders: upcomingDeliveries?.orders?.length,
    restored,
  };
}

// A date equal to today still counts as to come: on May 6 all three weeks stay and only the order
// of May 3 goes. On May 7 the first week goes too, and May 13 is selected with its id 513.
test.each([
  ['2024-05-03', ['2024-05-06', 506], 3, 1],
  ['2024-05-06', ['2024-05-06', 506], 3, 0],
  ['2024-05-07', ['2024-05-13', 513], 2, 0],
])('the app opened on %s shows what is still to come', (today, selected, weeks, orders) => {
  expect(openedOn(today)).toMatchObject({ selected, weeks, orders });
});

test('a customer who had chosen a later week begins with the first, as she will once her record has come', () => {
  expect(openedOn('2024-05-03', '2024-05-20').selected).toEqual(['2024-05-06', 513]);
});

test('a week that was over, and had only stayed for the page that was open, has gone with it', () => {
  jest.useFakeTimers({ now: new Date('2024-05-03T12:00:00') });
  // May 6 is still ahead on May 3, so it is `isUnlisted` alone that drops this week.
  const closed = aWeek({ deliveryDate: '2024-05-06', isUnlisted: true });
  const next = aWeek({ deliveryDate: '2024-05-13' });
  const { deliveryReducer } = withoutPastWeeks({
    deliveryReducer: {
      deliveryDate: closed.deliveryDate,
      userDeliveryDates: [closed, next],
    },
  });
  expect(deliveryReducer).toMatchObject({
    deliveryDate: next.deliveryDate,
    userDeliveryDates: [next],
  });
});

test('after a month nothing is left of the weeks, nor of the record that they came with', () => {
  const { deliveryReducer, userReducer } = openedOn('2024-06-01').restored;
  expect(deliveryReducer).toEqual({});
  expect(userReducer).toMatchObject({ user: undefined, storeCredit: '12.50' });
});
