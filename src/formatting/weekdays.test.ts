/*
 * Checks weekday names in both languages and the search for the next date on a given weekday.
 * Names are read in one language and written in another, so the tests cover round trips, letter
 * case and words that are no weekday. The search runs in two time zones, as its result must be a
 * calendar day whatever the phone's offset.
 */
import { onPhoneIn, setPhoneZone } from '@/testing/phoneForTests';

const load = () => jest.requireActual<typeof import('./weekdays')>('./weekdays');
const english = onPhoneIn('en', load);
const french = onPhoneIn('fr', load);

test('a date has its weekday in the app language, or in the one asked for', () => {
  expect(english.getDay('2024-05-07')).toBe('Tuesday');
  expect(french.getDay('2024-05-07')).toBe('mardi');
  // The language asked for wins over the app language.
  expect(french.getDay('2024-05-07', 'en')).toBe('Tuesday');
  expect(english.getDay('one day')).toBe('');
});

test('every weekday can be said in the other language', () => {
  const inFrench = english.DAYS_WEEK.map((day) => english.getTranslatedDayOfWeek(day, 'en', 'fr'));
  expect(inFrench).toEqual([
    'dimanche',
    'lundi',
    'mardi',
    'mercredi',
    'jeudi',
    'vendredi',
    'samedi',
  ]);
  // Translating back must give the same seven names in the same order, Sunday first.
  expect(inFrench.map((day) => english.getEnglishDeliveryDay(day, 'fr'))).toEqual(
    english.DAYS_WEEK,
  );
});

// Letter case doesn't matter when a name is read, but the language does: "Mercredi" is no English
// weekday and gives an empty text.
test.each([
  ['WEDNESDAY', 'en', 'mercredi'],
  ['Mercredi', 'fr', 'mercredi'],
  ['Mercredi', 'en', ''],
  ['someday', 'en', ''],
  ['', 'en', ''],
] as const)('%p read in %s is %p in French', (name, from, expected) => {
  expect(english.getTranslatedDayOfWeek(name, from, 'fr')).toBe(expected);
});

test('a delivery day of the service has its label', () => {
  // The name is put in capitals before its label is looked up, so "tuesday" works as well.
  expect(english.getTranslatedDeliveryDay('tuesday')).toBe('Tuesday');
  expect(french.getTranslatedDeliveryDay('TUESDAY')).toBe('Mardi');
  expect(french.getTranslatedDeliveryDay('')).toBe('');
  expect(french.getTranslatedDeliveryDay('someday')).toBe('');
});

describe.each(['America/Vancouver', 'America/St_Johns'])('on a phone in %s', (zone) => {
  beforeAll(() => setPhoneZone(zone));

  // 7 May 2024 is itself a Tuesday, so the search stays there with 0 days ahead. From Wednesday
  // the 8th it takes (2 - 3 + 7) % 7 = 6 days, to the 14th. The Sunday case lands on the day the
  // clocks change.
  test.each([
    { day: 'Tuesday', from: '2024-05-07', en: 'Tuesday, May 7, 2024', fr: 'Mardi, 7 mai 2024' },
    { day: 'Tuesday', from: '2024-05-08', en: 'Tuesday, May 14, 2024', fr: 'Mardi, 14 mai 2024' },
    {
      day: 'Sunday',
      from: '2024-03-09',
      en: 'Sunday, March 10, 2024',
      fr: 'Dimanche, 10 mars 2024',
    },
    { day: 'Tuesday', from: '', en: '', fr: '' },
    { day: 'someday', from: '2024-05-08', en: '', fr: '' },
  ])('the next $day from $from on is $en', ({ day, from, en, fr }) => {
    expect(english.getNextDeliveryDayDescription(day, from, true)).toBe(en);
    expect(french.getNextDeliveryDayDescription(day, from, true)).toBe(fr);
  });
});

test('the next delivery day can be named in the app language, and shown without it', () => {
  // A weekday is tried in English first and then in the app language, so all three spellings find
  // the Tuesday two days after Sunday the 8th.
  for (const day of ['mardi', 'Tuesday', 'TUESDAY']) {
    expect(french.getNextDeliveryDayDescription(day, '2024-09-08')).toBe('Mardi, 10 sept. 2024');
  }
  expect(french.getNextDeliveryDayDescription('mardi', '2024-09-08', false, false)).toBe(
    '10 sept. 2024',
  );
});
