/*
 * Checks the order of the carousel's cards and which notice a card carries. The first test fills a
 * store step by step and reads the list after each step; the others call `withNotice` directly.
 */
import type { DeliveryNotice } from '@/services/content';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { setDeliveryDate, setDeliveryFromUser, setUpcomingDeliveries } from '../actions';
import { selectDeliveryDatesWithPastOrders } from './carouselWeeks';
import { withNotice } from './notices';

test('the carousel runs from the past over what is on its way to the weeks to come', () => {
  const { dispatch, getState } = aStore();
  const list = () => selectDeliveryDatesWithPastOrders(getState());
  const cards = () => list().map(({ deliveryDate, type }) => deliveryDate || type);
  expect(cards()).toEqual(['pastOrders', 'futureDelivery']);

  dispatch(setDeliveryFromUser(aSubscriber({ carts: [aUserCart('2024-05-13')] })));
  dispatch(
    setUpcomingDeliveries([
      anOrder({ delivery_date: '2024-05-13' }),
      anOrder({ delivery_date: '2024-05-06', status: 'ENROUTE' }),
    ]),
  );
  // The order of 2024-05-13 isn't on its way, so that date appears once, as a week.
  expect(cards()).toEqual(['pastOrders', '2024-05-06', '2024-05-13', 'futureDelivery']);

  const before = list();
  dispatch(setDeliveryDate('2024-05-13'));
  // `toBe` asks for the very same array: picking a date must not make the selector build a new
  // list.
  expect(list()).toBe(before);
});

/**
 * The zones differ on purpose to the test: the days count as written, so the notice runs from the
 * 23rd to the 30th, both included.
 */
const HOLIDAYS: DeliveryNotice = {
  message: 'Holidays',
  provinces: ['QC'],
  startDate: '2024-12-23T00:00:00.000Z',
  endDate: '2024-12-30T00:00:00.000-05:00',
};

// A missing end makes the notice last for its first day only, but an end that can't be read makes
// it hold on no day.
test.each<[string, DeliveryNotice, boolean]>([
  ['2024-12-22', {}, false],
  ['2024-12-23', {}, true],
  ['2024-12-30', {}, true],
  ['2024-12-31', {}, false],
  ['2024-12-23', { endDate: null }, true],
  ['2024-12-24', { endDate: null }, false],
  ['2024-12-23', { provinces: ['ON'] }, false],
  ['2024-12-23', { provinces: null }, false],
  ['2024-12-23', { startDate: 'soon' }, false],
  ['2024-12-23', { endDate: 'later' }, false],
  ['', { startDate: null, endDate: null }, false],
])('in Québec, "%s" under a notice with %j carries it: %s', (deliveryDate, fields, isCarried) => {
  const { message, startDate } = withNotice({ deliveryDate }, [{ ...HOLIDAYS, ...fields }], 'QC');
  expect([message, startDate]).toEqual(isCarried ? ['Holidays', '2024-12-23'] : [undefined, null]);
});

// Both notices cover the 24th, so their place in the list decides.
test('of two notices the first one holds', () => {
  const notices = [HOLIDAYS, { ...HOLIDAYS, message: 'Storm' }];
  expect(withNotice({ deliveryDate: '2024-12-24' }, notices, 'QC').message).toBe('Holidays');
});
