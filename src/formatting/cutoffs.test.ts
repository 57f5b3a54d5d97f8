/*
 * Checks the texts and days of order cut-offs in English and French, on phones in seven Canadian
 * zones. The cut-off is one instant, the last minute of a day in New York, and each zone shows it
 * by its own clock.
 */
import { parseISO } from 'date-fns/parseISO';
import { onPhoneIn, setPhoneZone } from '@/testing/phoneForTests';

/**
 * Passed on as a function, so that onPhoneIn decides when the module is loaded for its language.
 */
const load = () => jest.requireActual<typeof import('./cutoffs')>('./cutoffs');
const english = onPhoneIn('en', load);
const french = onPhoneIn('fr', load);

// 11:59 p.m. in Toronto is 8:59 p.m. in Vancouver, but already 12:59 a.m. in Halifax, so the last
// two rows show 2 May. Regina keeps standard time all year, hence CST in May.
describe.each([
  { zone: 'America/Vancouver', en: 'May 01, 8:59 p.m. PDT', fr: '01 mai, 8h59 p.m. HAP' },
  { zone: 'America/Edmonton', en: 'May 01, 9:59 p.m. MDT', fr: '01 mai, 9h59 p.m. HAR' },
  { zone: 'America/Regina', en: 'May 01, 9:59 p.m. CST', fr: '01 mai, 9h59 p.m. HNC' },
  { zone: 'America/Winnipeg', en: 'May 01, 10:59 p.m. CDT', fr: '01 mai, 10h59 p.m. HAC' },
  { zone: 'America/Toronto', en: 'May 01, 11:59 p.m. EDT', fr: '01 mai, 11h59 p.m. HAE' },
  { zone: 'America/Halifax', en: 'May 02, 12:59 a.m. ADT', fr: '02 mai, 12h59 AM HAA' },
  { zone: 'America/St_Johns', en: 'May 02, 1:29 a.m. NDT', fr: '02 mai, 1h29 AM HAT' },
])('on a phone in $zone', ({ zone, en, fr }) => {
  beforeAll(() => setPhoneZone(zone));

  test('the first of May ends when it ends in New York', () => {
    expect(english.getUserFriendlyCutoff('2024-05-01')).toBe(en);
    expect(english.getUserFriendlyCutoff('2024-05-01 00:00:00')).toBe(en);
    // A Date stands for the end of the day before it: local midnight of 2 May is the cut-off of 1
    // May.
    expect(english.getUserFriendlyCutoff(parseISO('2024-05-02'))).toBe(en);
    expect(french.getUserFriendlyCutoff('2024-05-01')).toBe(fr);
  });

  test('the same cut-off can be shown for another zone', () => {
    expect(english.getCutoffWithTimezone('2024-05-01', 'America/Toronto')).toBe(
      'May 01, 11:59 p.m. EDT',
    );
  });

  // The clocks change at two in the morning of these days.
  test.each([
    { day: '2024-03-09', shown: 'Mar 09, 11:59 p.m. EST' },
    { day: '2024-03-10', shown: 'Mar 10, 11:59 p.m. EDT' },
    { day: '2024-11-02', shown: 'Nov 02, 11:59 p.m. EDT' },
    { day: '2024-11-03', shown: 'Nov 03, 11:59 p.m. EST' },
    { day: '2024-12-31', shown: 'Dec 31, 11:59 p.m. EST' },
  ])('$day is over at $shown', ({ day, shown }) => {
    // The zone's name must fit the end of the day, not its start: 10 March begins in EST and is
    // over in EDT.
    expect(english.getCutoffWithTimezone(day, 'America/Toronto')).toBe(shown);
  });

  // Deliveries from Sunday to Wednesday go back to the Thursday before, those from Thursday to
  // Saturday to the Sunday before. The last row crosses a change of the clocks and must still land
  // on midnight.
  test.each([
    { delivery: '2024-05-05', cutoffDay: '2024-05-02' },
    { delivery: '2024-05-06', cutoffDay: '2024-05-02' },
    { delivery: '2024-05-08', cutoffDay: '2024-05-02' },
    { delivery: '2024-05-09', cutoffDay: '2024-05-05' },
    { delivery: '2024-05-11', cutoffDay: '2024-05-05' },
    { delivery: '2024-03-13', cutoffDay: '2024-03-07' },
  ])(
    'a skipped delivery of $delivery has the cut-off day $cutoffDay',
    ({ delivery, cutoffDay }) => {
      expect(english.getSkippedCartCutoff(parseISO(delivery))).toEqual(parseISO(cutoffDay));
    },
  );
});

test('the parts of a cut-off can be chosen', () => {
  setPhoneZone('America/Toronto');
  // The pairs are withoutDay and noTime, in the order of the rows expected below; each of those
  // rows holds the English text and then the French.
  const shown = [
    [false, false],
    [true, false],
    [false, true],
    [true, true],
  ].map(([withoutDay, noTime]) =>
    [english, french].map(({ getFormattedDayAndDate }) =>
      getFormattedDayAndDate('2024-05-01', undefined, withoutDay, noTime),
    ),
  );
  expect(shown).toEqual([
    ['Wednesday\nMay 1, 11:59 p.m.', 'mercredi\n01 mai, 11 h 59 p.m.'],
    ['May 1, 11:59 p.m.', '01 mai, 11 h 59 p.m.'],
    ['Wednesday, May 1', 'mercredi 01 mai'],
    ['May 1', '01 mai'],
  ]);
});

// The last value has the form of a date, but February 2024 has only 29 days.
test.each(['', null, undefined, 'soon', '2024-02-30'])('%p is no cut-off', (cutoff) => {
  expect(english.getUserFriendlyCutoff(cutoff)).toBe('');
  expect(english.getFormattedDayAndDate(cutoff)).toBe('');
});

test('a zone that the phone does not know gives no cut-off', () => {
  // The unknown zone must end in an empty text and not in an exception.
  expect(english.getCutoffWithTimezone('2024-05-01', 'Mars/Olympus')).toBe('');
});
