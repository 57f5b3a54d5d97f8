/*
 * Three purchases are described as data for the random walk: which questions and which text
 * patterns tell of one thing, what each thing follows from, and which buttons leave a page. After
 * each press the walk compares the answers and named groups on the page with what it remembers
 * under the same thing names. All three spread `COMMON`, two of them by way of `IN_THE_ACCOUNT`; a
 * key written after the spread replaces the shared one whole.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { pass } from './opening';
import { readPage, type Control } from './page';
import type { OneOf, Purchase } from './purchase';

/**
 * The page is read at the moment of choosing, so a dialog has to be open by then. With nothing to
 * choose it throws, which ends the walk.
 */
async function chooseFrom(oneOf: OneOf, isAnswer: (control: Control) => boolean) {
  const answer = oneOf(readPage().controls.filter(isAnswer));
  if (!answer) throw new Error('Nothing is offered.');
  await fireEvent.press(answer.element);
  return answer.name;
}

/** " Tuesday 12 May 2026 " is "May 12" on the pages. */
async function chooseDate(oneOf: OneOf) {
  // The spaces around the numbers are part of the match, and only days in May count.
  const name = await chooseFrom(oneOf, (control) => / \d+ May \d+ /.test(control.name));
  await fireEvent.press(screen.getByText('Select'));
  // The first run of digits is the day, so the result has the form that the `day` groups of
  // `signUp` and `reactivation` capture.
  return `May ${/\d+/.exec(name)}`;
}

const chooseWeekday = (oneOf: OneOf) =>
  chooseFrom(oneOf, ({ question }) => question === 'Delivery Day');

const COMMON = {
  steps: {
    'More meals': { thing: 'readyMeals', by: 1 },
    'Fewer meals': { thing: 'readyMeals', by: -1 },
  },
  lists: { 'Delivery Day': { thing: 'day', choose: chooseDate } },
  entries: { Quantity: ['40', '3', '12', '20'], 'Postal code': ['M5H2N2'] },
  pass,
};

/**
 * "Classic\n3 meals for 2 people per week" gives plan "Classic", meals "3" and people "2".
 */
const SIZE = /(?<plan>.+)\n(?<meals>\d+) meals for (?<people>\d+) people per week/;
const READY_MEALS = /(?<readyMeals>\d+) meals per week/;
const TOTAL = /First box total\n(?<total>.+)/;
/**
 * A total is remembered together with these five values, so one seen for 3 meals is never held
 * against one for 4.
 */
const PRICED = ['kind', 'plan', 'meals', 'people', 'readyMeals'];

export const signUp: Purchase = {
  ...COMMON,
  things: {
    'How do you like your dinners?': 'kind',
    'How many of you are there for dinner?': 'people',
    'How many evenings a week?': 'meals',
    "Choose the plan that's right for you": 'plan',
    'This many meals a week?': 'readyMeals',
    Quantity: 'readyMeals',
  },
  told: [
    SIZE,
    READY_MEALS,
    TOTAL,
    /(?<suggested>\d+), Suggested for you/,
    /Delivery Day\n\w+ \((?<day>\w+ \d+)\)/,
    /Delivery day\n\w+, (?<day>\w+ \d+),/,
  ],
  words: { Two: '2', Four: '4' },
  follows: {
    // Who eats no meat is offered one plan alone.
    plan: ['kind', 'How do you eat? Vegetarian', 'How do you eat? Fish, no meat'],
    suggested: ['Who eats with you?', 'Which meals can we cook for you?', 'On how many days?'],
    readyMeals: ['suggested'],
    'This many meals a week?': ['suggested', 'readyMeals'],
    total: PRICED,
  },
  // Other things count once they are pressed or gone on with.
  isGiven: (thing) => thing === 'total',
  farewells: [/doesn’t come with (\d+) meals a week/, /The (.+) plan doesn’t come in this size/],
  ways: { Continue: 'on', Back: 'back' },
  reach: 7,
};

const IN_THE_ACCOUNT = {
  ...COMMON,
  isGiven: () => true,
  reach: 2,
  farewells: [/doesn’t come as (\d+) meals for (\d+) people/, /The (.+) plan isn’t available/],
};

/**
 * `follows` has entries for questions as well as things, because the walk looks up the answers on
 * offer by question and the values by thing.
 */
export const reactivation: Purchase = {
  ...IN_THE_ACCOUNT,
  things: {
    // These two groups have no name.
    '': 'kind',
    ' (2)': 'plan',
    'How many meals would you like to receive each week?': 'meals',
    'How many servings would you like per meal?': 'people',
    Quantity: 'readyMeals',
  },
  told: [
    SIZE,
    READY_MEALS,
    TOTAL,
    /Delivery Day\n(?<weekday>\w+) \((?<day>\w+ \d+)\)/,
    /Delivery day:\n(?<weekday>\w+)/,
  ],
  follows: {
    plan: ['kind'],
    ' (2)': ['kind'],
    'How many meals would you like to receive each week?': ['kind', 'plan'],
    'How many servings would you like per meal?': ['kind', 'plan', 'meals'],
    weekday: ['day'],
    total: PRICED,
  },
  ways: {
    Open: 'on',
    'Edit: Your plan summary': 'on',
    'Edit: Delivery information': 'on',
    Update: 'on',
    Cancel: 'away',
    Close: 'away',
  },
};

/**
 * Here the page shows the day as a weekday alone, so `lists` is replaced by one that returns the
 * pressed name unchanged.
 */
export const planEditor: Purchase = {
  ...IN_THE_ACCOUNT,
  things: {
    'What meal types would you prefer?': 'kind',
    'Ready-to-cook': 'plan',
    'Number of recipes per week': 'meals',
    'Number of servings': 'people',
    Quantity: 'readyMeals',
  },
  told: [/Total cost per week\n(?<total>.+)/, /Delivery Day\n(?<day>\w+)\n/],
  follows: {
    'Ready-to-cook': ['kind'],
    'Number of recipes per week': ['kind', 'plan'],
    'Number of servings': ['kind', 'plan', 'meals'],
    total: PRICED,
  },
  ways: { Open: 'on', Save: 'on', Cancel: 'away', Back: 'away' },
  leave: {
    name: 'another tab',
    // Leaves without Save, so the walk goes back to what it knew when the page was opened.
    act: () => fireEvent.press(screen.getByText('HomeTab')),
    way: 'away',
  },
  confirming: 'Confirm',
  lists: { 'Delivery Day': { thing: 'day', choose: chooseWeekday } },
};
