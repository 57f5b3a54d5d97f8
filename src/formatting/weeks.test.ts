/*
 * Checks the numbering of weeks, the way back from a number to its dates, next week's limits and
 * the week label for analytics. Weeks run from Sunday to Saturday and are counted from 4 January
 * 2015, which begins week 0. Zones with and without clock changes must agree on the numbers.
 */
import { setPhoneZone } from '@/testing/phoneForTests';
import {
  getDateRangeFromWeekNumber,
  getISODateFromNextWeek,
  getWeekNumber,
  getWeekNumberFromDate,
  isNextWeek,
} from './weeks';

describe.each(['America/Vancouver', 'America/Toronto', 'America/St_Johns', 'UTC'])(
  'on a phone in %s',
  (zone) => {
    beforeAll(() => setPhoneZone(zone));

    // 10 March 2024 is 3353 days after the start, and 3353 / 7 = 479. By local midnight on the
    // 17th an hour has been lost in zones that change their clocks, so counting full weeks of
    // elapsed hours would still give 479. Missing or unreadable dates share the number 0 with the
    // first week.
    test.each([
      ['2015-01-03', -1],
      ['2015-01-04', 0],
      ['2015-01-10', 0],
      ['2015-01-11', 1],
      ['2024-03-09', 478],
      // The clocks change on this Sunday, and back on the third of November.
      ['2024-03-10', 479],
      ['2024-03-17', 480],
      ['2024-05-05', 487],
      ['2024-05-11 00:00:00', 487],
      ['2024-11-03', 513],
      ['2024-11-10', 514],
      ['', 0],
      [undefined, 0],
      ['no date', 0],
    ])('%p is in week %i', (date, week) => {
      expect(getWeekNumberFromDate(date)).toBe(week);
    });

    // A week before the first has no range: both ends are null.
    test.each([
      [-1, null, null],
      [0, '2015-01-04', '2015-01-10'],
      [479, '2024-03-10', '2024-03-16'],
      [487, '2024-05-05', '2024-05-11'],
    ])('week %i runs from %s to %s', (week, start, end) => {
      expect(getDateRangeFromWeekNumber(week)).toEqual({ start, end });
    });
  },
);

test('next week runs from its Sunday to its Saturday', () => {
  // 8 May 2024 is a Wednesday, so next week is the 12th to the 18th. Checking at 23:00 proves that
  // the whole last Saturday counts.
  jest.useFakeTimers({ now: new Date(2024, 4, 8, 15) });
  expect(getISODateFromNextWeek()).toEqual(new Date(2024, 4, 15));
  expect([11, 12, 18, 19].map((day) => isNextWeek(new Date(2024, 4, day, 23)))).toEqual([
    false,
    true,
    true,
    false,
  ]);
  jest.useRealTimers();
});

test('analytics names a week by its position, and an order of one day by its kind', () => {
  const userDeliveryDates = [{ deliveryDate: '2024-05-07' }, { deliveryDate: '2024-05-14' }];
  const label = (deliveryType: string, deliveryDate: string) =>
    getWeekNumber(() => ({ deliveryReducer: { deliveryType, deliveryDate, userDeliveryDates } }));
  expect(label('weekly', '2024-05-14')).toBe('Week-1');
  // Positions start at 0, and a date that isn't in the list has position -1, hence the double
  // hyphen.
  expect(label('weekly', '2024-06-01')).toBe('Week--1');
  expect(label('nextDay', '2024-05-14')).toBe('nextDay');
});
