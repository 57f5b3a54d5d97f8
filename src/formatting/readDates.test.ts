/*
 * Checks the two forgiving date readers and the strict validity test. The readers differ on a date
 * without a time, and the fixed Toronto zone makes that difference visible as four hours. Error
 * reporting is replaced by mocks, so the tests can tell when a report is made.
 */
import { crashReporter } from '@/services/crashReporter';
import { setPhoneZone } from '@/testing/phoneForTests';
import { isValidISODate, safeCreateDate, safeParseDate } from './readDates';

beforeEach(() => {
  setPhoneZone('America/Toronto');
  jest.spyOn(crashReporter, 'recordError').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test('a date without a time is local midnight to one reading and midnight in UTC to the other', () => {
  expect(safeParseDate('2024-05-07')?.toISOString()).toBe('2024-05-07T04:00:00.000Z');
  expect(safeCreateDate('2024-05-07')?.toISOString()).toBe('2024-05-07T00:00:00.000Z');
  // This form isn't ISO, so the first attempt fails and the engine's own `Date` reading, also
  // local, steps in.
  expect(safeParseDate('Tue May 07 2024')?.toISOString()).toBe('2024-05-07T04:00:00.000Z');
  expect(safeCreateDate('2024-05-07 00:00:00')?.toISOString()).toBe('2024-05-07T04:00:00.000Z');
  expect([safeParseDate(''), safeCreateDate(null)]).toEqual([undefined, undefined]);
  // Empty input returns undefined before any reading is tried, so it isn't reported.
  expect(crashReporter.recordError).not.toHaveBeenCalled();
});

test.each([
  ['safeParseDate', safeParseDate, 'Invalid date string: soon'],
  ['safeCreateDate', safeCreateDate, 'Invalid date value: soon'],
])('%s reports what it cannot read and gives the current moment', (source, read, message) => {
  // The substitute for an unreadable text is the current moment, which has to stand still to be
  // compared.
  jest.useFakeTimers({ now: new Date('2024-05-07T12:00:00Z') });
  expect(read('soon')?.toISOString()).toBe('2024-05-07T12:00:00.000Z');
  expect(crashReporter.recordError).toHaveBeenCalledWith(new Error(message), source);
  jest.useRealTimers();
});

// 2024 is a leap year, so 29 February exists; the 30th must be refused, not rolled over into
// March.
test('only real dates are valid', () => {
  expect(['2024-02-29', '2024-02-30', '', undefined].map(isValidISODate)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});
