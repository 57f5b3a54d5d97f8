/*
 * Checks the clock helpers with the phone set to different zones, among them one with a half-hour
 * offset and one in the southern hemisphere.
 */
import {
  getDateInUTC,
  getDateMsInUTC,
  getTimeDifferenceInHours,
  getTimeDifferenceInMs,
  getTomorrowsISODate,
  getZonedDateByUTCTimeStamp,
  offsetTimezone,
} from './clock';
import { setPhoneZone } from '@/testing/phoneForTests';
import { getUTCToZoneTime, getZoneToUTCTime } from './zones';

// Without this the fixed time of one test would carry over into the next.
afterEach(() => jest.useRealTimers());

test.each(['America/Vancouver', 'America/St_Johns', 'Australia/Sydney'])(
  'in %s the clock of the phone can be read as UTC, and UTC as the phone’s',
  (zone) => {
    setPhoneZone(zone);
    const date = new Date(2024, 4, 7, 14, 5, 30, 250);
    expect(getDateMsInUTC(date)).toBe(Date.UTC(2024, 4, 7, 14, 5, 30, 250));
    expect(getDateInUTC(date)).toBe(Date.UTC(2024, 4, 7, 14, 5));
    expect([getUTCToZoneTime(date), getZoneToUTCTime(date)]).toEqual([date, date]);
    // The string is read as midnight in UTC, moved to local midnight of 7 May, and then set back
    // one day.
    expect(offsetTimezone('2024-05-07')).toEqual(new Date(2024, 4, 6));
    // The clocks change on one of these days.
    expect(offsetTimezone('2024-03-11')).toEqual(new Date(2024, 2, 10));
    expect(offsetTimezone('2024-10-07')).toEqual(new Date(2024, 9, 6));
  },
);

test('tomorrow is the same time of day, also when the clocks change overnight', () => {
  setPhoneZone('America/Toronto');
  jest.useFakeTimers({ now: new Date(2024, 2, 9, 18) });
  // 18:00 on 9 March is 23:00 in UTC, but 18:00 the next day is 22:00: only 23 hours lie between
  // them.
  expect(getTomorrowsISODate()).toBe('2024-03-10T22:00:00.000Z');
  expect(getZonedDateByUTCTimeStamp('14:30:00Z').toISOString()).toBe('2024-03-09T14:30:00.000Z');
});

test('a difference counts full hours', () => {
  const noon = new Date('2024-05-07T12:00:00Z');
  const later = new Date('2024-05-07T14:59:59Z');
  expect(getTimeDifferenceInHours(later, noon)).toBe(2);
  // Rounding goes towards zero: minus 2.9997 hours gives -2, not -3.
  expect(getTimeDifferenceInHours(noon, later)).toBe(-2);
  expect(getTimeDifferenceInMs(later, noon)).toBe(10_799_000);
});
