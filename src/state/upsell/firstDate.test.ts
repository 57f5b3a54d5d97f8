/*
 * Checks which first delivery date a purchase gets, first as a plain calculation and then through
 * the store. Two tables feed one test: a row gives the wishes, the offer and the expected date,
 * and the table it stands in tells whether that date counts as what was wished. The last test
 * sends the same answers to fresh stores in several orders and expects one result.
 */
import { aStore } from '@/testing/aStore';
import { anAddress, aUser } from '@/testing/aUser';
import { setAvailableCycleDates, setEarliestUserDeliveryDate, setUser } from '../user/actions';
import { setPastSubscriptionInfo } from './actions';
import { firstDateOf, isAsWished, selectFirstDate } from './firstDate';

/**
 * A Monday. The constants below must fall on the weekdays they are named after, because
 * `firstDateOf` works out the weekday from the date itself.
 */
const NOW = '2026-05-04';
const [MONDAY, TUESDAY, NEXT_TUESDAY] = ['2026-05-11', '2026-05-12', '2026-05-19'];
const [SUNDAY, WEDNESDAY] = ['2026-05-10', '2026-05-13'];
const dates = (...days: string[]) => days.map((delivery_date) => ({ delivery_date }));
const OFFERED = dates(MONDAY, TUESDAY, NEXT_TUESDAY);
const formerDay = 'TUESDAY';

type Asked = Parameters<typeof firstDateOf>;
type Case = [string, Asked[0], Asked[1], string | undefined];

const suits: Case[] = [
  ['the first there is', {}, { cycles: OFFERED, earliest: SUNDAY }, MONDAY],
  ['the first on their former weekday', { formerDay }, { cycles: OFFERED }, TUESDAY],
  ['what they pressed', { pressed: NEXT_TUESDAY, formerDay }, { cycles: OFFERED }, NEXT_TUESDAY],
  ['never today', {}, { cycles: dates(NOW, MONDAY) }, MONDAY],
  ['the earliest, before the dates have come', {}, { earliest: SUNDAY }, SUNDAY],
  ['their weekday, before they have', { formerDay }, { earliest: SUNDAY }, TUESDAY],
  ['what they pressed, before they have', { pressed: WEDNESDAY }, { earliest: SUNDAY }, WEDNESDAY],
  [
    'another, once all that is known has passed',
    {},
    { cycles: dates(NOW), earliest: SUNDAY },
    SUNDAY,
  ],
];
/**
 * A date that was pressed passes its weekday on: 5 May, a Tuesday, has closed, so 12 May is
 * expected although Monday 11 May is a day nearer. An empty list of cycles means that nothing is
 * offered, so `earliest` doesn't step in.
 */
const suitsNot: Case[] = [
  [
    'the first, where their weekday is not served',
    { formerDay },
    { cycles: dates(MONDAY) },
    MONDAY,
  ],
  ['the nearest to what they pressed', { pressed: WEDNESDAY }, { cycles: OFFERED }, TUESDAY],
  [
    'the first, where another closed that nobody had pressed',
    { lost: SUNDAY },
    { cycles: OFFERED },
    MONDAY,
  ],
  ['the only one', { pressed: WEDNESDAY }, { cycles: dates(MONDAY) }, MONDAY],
  [
    'the weekday that they pressed, once its date has closed',
    { pressed: '2026-05-05', formerDay: 'MONDAY' },
    { cycles: OFFERED },
    TUESDAY,
  ],
  ['another than one that has passed', { pressed: NOW }, { earliest: SUNDAY }, SUNDAY],
  ['none, where none is offered', { pressed: MONDAY }, { cycles: [], earliest: SUNDAY }, undefined],
  ['none, where none is known', {}, { earliest: NOW }, undefined],
];

test.each([
  ...suits.map((each) => [...each, true] as const),
  ...suitsNot.map((each) => [...each, false] as const),
])('they are offered %s', (_, wishes, offer, date, isSuitable) => {
  const first = firstDateOf(wishes, offer, NOW);
  expect(first.date).toBe(date);
  expect(isAsWished(first)).toBe(isSuitable);
  // A lost date counts only where none was pressed. With neither, nothing can be missed.
  const wanted = wishes.pressed ?? wishes.lost;
  expect(first.missed).toBe(date === wanted ? undefined : wanted);
});

test('a former customer is offered her weekday, in whichever order the answers come', () => {
  // Noon without an offset is local time, so the selector's own `today` is 4 May in every time
  // zone.
  jest.useFakeTimers({ now: new Date(`${NOW}T12:00`) });
  const postalCode = 'M5V 2T6';
  // Neither earliest date is a Tuesday, and the first cycle is a Monday: only the former weekday
  // can lead to 12 May.
  const answers = [
    setUser(aUser({ addresses: [anAddress()], earliest_delivery_date: SUNDAY })),
    setAvailableCycleDates(OFFERED, { postalCode }),
    setPastSubscriptionInfo({ id: 9, state: 'CANCELLED', delivery_day: formerDay }),
    setEarliestUserDeliveryDate({ earliest_delivery_date: MONDAY }, { postalCode }),
  ];
  for (const [place, first] of answers.entries()) {
    const others = answers.filter((_, each) => each !== place);
    // Each answer comes first twice, followed by the others forwards and backwards: 8 of the 24
    // possible orders.
    for (const order of [others, [...others].reverse()]) {
      const { dispatch, getState } = aStore();
      for (const answer of [first, ...order]) dispatch(answer);
      expect(selectFirstDate(getState(), 'signup').date).toBe(TUESDAY);
      expect(selectFirstDate(getState(), 'reactivation').date).toBe(TUESDAY);
    }
  }
  jest.useRealTimers();
});
