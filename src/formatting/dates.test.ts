/*
 * Checks how delivery dates are worded for customers and how their keys are built, in both app
 * languages. The first block repeats its cases in three Canadian time zones with the clock fixed
 * late on 6 May 2024, so a slip between local and UTC days shows up. The last tests need neither a
 * zone nor a fixed clock.
 */
import { onPhoneIn, setPhoneZone } from '@/testing/phoneForTests';

const load = () => jest.requireActual<typeof import('./dates')>('./dates');
const english = onPhoneIn('en', load);
const french = onPhoneIn('fr', load);

/**
 * All three zones are behind UTC, so midnight in UTC still falls on the evening before there.
 */
const ZONES = ['America/Vancouver', 'America/Toronto', 'America/St_Johns'];

describe.each(ZONES)('on a phone in %s', (zone) => {
  beforeEach(() => {
    setPhoneZone(zone);
    // Late in the evening, when it is already tomorrow in UTC.
    jest.useFakeTimers({ now: new Date(2024, 4, 6, 23, 30) });
  });
  afterEach(() => jest.useRealTimers());

  test.each([
    { date: '2024-05-06', en: 'Today', fr: "Aujourd'hui" },
    { date: '2024-05-07', en: 'Tomorrow', fr: 'Demain' },
    { date: '2024-05-07 00:00:00', en: 'Tomorrow', fr: 'Demain' },
    { date: '2024-05-08', en: 'Wed., May. 8', fr: 'mer. 8 mai' },
    { date: '2024-12-31', en: 'Tue., Dec. 31', fr: 'mar. 31 déc.' },
  ])('$date is $en, in French $fr', ({ date, en, fr }) => {
    expect(english.getUserFriendlyDate(date)).toBe(en);
    expect(french.getUserFriendlyDate(date)).toBe(fr);
  });

  // Turning off `showToday` affects today alone: the 7th still reads "Tomorrow".
  test('a caller can have today as a date, and weekdays in full', () => {
    expect(english.getUserFriendlyDate('2024-05-06', false)).toBe('Mon., May. 6');
    expect(english.getUserFriendlyDate('2024-05-07', false)).toBe('Tomorrow');
    expect(english.getUserFriendlyDate('2024-05-08', true, true)).toBe('Wednesday, May 8');
    expect(french.getUserFriendlyDate('2024-05-08', true, true)).toBe('mercredi 8 mai');
  });

  test('a delivery date keeps its calendar day', () => {
    expect(english.getISOFormattedDate('2024-05-07 00:00:00')).toBe('2024-05-07');
    expect(english.getFormattedDeliveryDate('2024-05-07')).toBe('Tuesday, May 7, 2024');
    expect(french.getFormattedDeliveryDate('2024-05-07')).toBe('mardi 7 mai 2024');
  });

  // Clocks go forward on 10 March 2024. Taking 24 hours from midnight on the 11th would land at
  // 23:00 on the 9th, so the step has to be a calendar day.
  test('the day before keeps the time of day when the clocks change', () => {
    expect(english.getPreviousDate('2024-03-11')).toBe('2024-03-10');
    expect(english.getPreviousDateWithTimezone('2024-03-10T18:30')).toBe('2024-03-09 18:30');
  });
});

// "2024-13-45" has the shape of a date but no such month, so it must end up as empty as plain
// words do.
test.each(['', null, undefined, 'soon', '2024-13-45'])('%p is written as nothing', (text) => {
  expect([
    english.getUserFriendlyDate(text),
    english.getUserFriendlyDate(text, true, true),
    english.getISOFormattedDate(text),
    english.getFormattedDeliveryDate(text),
    english.getPreviousDate(text),
    english.getPreviousDateWithTimezone(text),
  ]).toEqual(['', '', '', '', '', '']);
});

test('a date-time can be cut at its "T"', () => {
  expect(english.getDateWithoutTime('2024-05-07T10:00:00')).toBe('2024-05-07');
  // Cutting an empty text leaves an empty text, which the function turns into null.
  expect(english.getDateWithoutTime('')).toBeNull();
});
