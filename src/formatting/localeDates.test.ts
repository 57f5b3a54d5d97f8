/*
 * Checks the date helpers whose callers pick the locale, together with the wording of durations.
 * The date cases run on phones behind and ahead of UTC, because some helpers start from midnight
 * in UTC and others from local midnight, and both must name the same day. The remaining cases
 * cover missing input and the limits between minutes and hours.
 */
import { getDurationInMinutes } from './durations';
import {
  dateFormatter,
  formatDate,
  formatDateToShortISO8601,
  getDateWithoutTime,
  getDay,
  getDayOfWeek,
  getMonth,
} from './localeDates';
import { setPhoneZone } from '@/testing/phoneForTests';

// Sydney is ahead of UTC and the other two are behind, so a shift in the wrong direction would
// show in one of them.
describe.each(['America/Vancouver', 'America/St_Johns', 'Australia/Sydney'])(
  'on a phone in %s',
  (zone) => {
    beforeAll(() => setPhoneZone(zone));

    test('the first of the month stays the first', () => {
      expect(dateFormatter('2024-10-01')).toBe('Tue, Oct 01');
      expect(dateFormatter(new Date('2024-10-01T00:00:00Z'), 'fr-CA')).toBe('mar. 01 oct.');
      expect(formatDate('2024-10-01', 'fr-CA', 'EEEE d MMMM')).toBe('mardi 1 octobre');
      // The French short month comes with a full stop, which `getMonth` strips.
      expect(getMonth('2024-10-01', 'fr-CA')).toBe('oct');
      expect(getDay('2024-10-01')).toBe(1);
      expect(getDayOfWeek('2024-10-01')).toBe('TUESDAY');
      expect(formatDateToShortISO8601(new Date(2024, 9, 1))).toBe('2024-10-01');
    });
  },
);

// Missing input gives undefined, not an empty text. The number 20240507 counts as missing too,
// since only a text can be cut.
test('nothing comes of nothing', () => {
  expect([
    dateFormatter(''),
    formatDate(undefined, 'en-CA', 'd'),
    formatDateToShortISO8601(),
    getMonth(''),
    getDay(null),
    getDayOfWeek(''),
    getDateWithoutTime(''),
    getDateWithoutTime(20240507),
  ]).toEqual(Array(8).fill(undefined));
});

test('a date and time can be cut at its blank', () => {
  expect(getDateWithoutTime('2024-05-07 00:00:00')).toBe('2024-05-07');
});

test.each([
  { minutes: 45, en: '45 minutes', fr: '45 minutes' },
  { minutes: 60, en: '60 minutes', fr: '60 minutes' },
  { minutes: 90, en: '1 hour and 30 minutes', fr: '1 heure et 30 minutes' },
  { minutes: 119.9, en: '2 hours', fr: '2 heures' },
  { minutes: 120, en: '2 hours', fr: '2 heures' },
  { minutes: 0, en: undefined, fr: undefined },
  { minutes: NaN, en: undefined, fr: undefined },
  { minutes: undefined, en: undefined, fr: undefined },
])('$minutes minutes are $en', ({ minutes, en, fr }) => {
  // Without a locale the wording is English.
  expect(getDurationInMinutes(minutes)).toBe(en);
  expect(getDurationInMinutes(minutes, 'fr-CA')).toBe(fr);
});
