/*
 * Checks the moves through the funnel as a table of journeys, plus the progress that the header
 * derives from them. `at` builds a place, `shown` reduces it to a short name, and `walk` repeats a
 * move until nothing changes, so that a whole route can be compared as one string. The routes
 * depend on the kind of plan, on whether the visitor is a guest, and on the last question
 * remembered in `signupStep`.
 */
import type { ParentPlan } from '@/state/upsell/constants';
import type { UpsellStep } from '@/state/upsell/steps';
import { getProgress, getUpsellStepCompleted } from '../header/progress';
import {
  canGoBack,
  questionAhead,
  questionOf,
  showsMultiBoxPromo,
  stepAhead,
  stepBack,
  toQuestion,
  type Place,
  type Visitor,
} from './moves';
import { SIGNUP_STEP_ORDER } from './tables';

const KIT = 'Ready-to-cook';
const READY = 'Ready-to-eat';
const guest = { isGuest: true };
const customer = { isGuest: false };

/**
 * `question` is a position in `SIGNUP_STEP_ORDER`. The fallback covers a position outside the
 * list.
 */
const at = (step: UpsellStep, question: number, parentPlan: ParentPlan = KIT): Place => ({
  step,
  signupStep: SIGNUP_STEP_ORDER[question] ?? 'createAccount',
  parentPlan,
});

/** What shows: the number of a question, or the name of a step. */
const shown = (place: Place) =>
  place.step === 'myPlan' ? questionOf(place).slice(-1) : place.step;

/**
 * Ends when a move leads to the same name, as going back from 'subscribed' does, giving just
 * "subscribed". Two moves that led to and fro would never end, so a loop in the tables shows up as
 * a stack overflow.
 */
function walk(from: Place, move: (place: Place) => Place): string {
  const next = move(from);
  return shown(next) === shown(from) ? shown(from) : `${shown(from)} ${walk(next, move)}`;
}

// Ready-to-eat has one question fewer and ends at 5. A customer passes over createAccount, having
// an account already.
test.each<[string, ParentPlan, Visitor, string]>([
  ['a guest', KIT, guest, '0 1 2 3 4 5 6 createAccount delivery payment subscribed'],
  ['a customer', KIT, customer, '0 1 2 3 4 5 6 delivery payment subscribed'],
  ['a guest', READY, guest, '0 1 2 3 4 5 createAccount delivery payment subscribed'],
  ['a customer', READY, customer, '0 1 2 3 4 5 delivery payment subscribed'],
])('the way of %s to a plan that is %s', (_, parentPlan, visitor, way) => {
  // Questions and steps are advanced by different functions, so the walk has to switch once it
  // leaves 'myPlan'.
  const ahead = (place: Place) =>
    place.step === 'myPlan' ? questionAhead(place, visitor) : stepAhead(place, visitor);
  expect(walk(at('myPlan', 0, parentPlan), ahead)).toBe(way);
});

// The number in `at` matters even outside the questionnaire. With 7 the way back enters at
// question 6, with 6 it enters at 5, because question 6 was not asked. For ready-to-eat, 7 leads
// to 5.
test.each<[Place, Visitor, string]>([
  [at('payment', 7), customer, 'payment delivery 6 5 4 3 2 1 0'],
  [at('payment', 7), guest, 'payment delivery createAccount 6 5 4 3 2 1 0'],
  [at('payment', 7, READY), customer, 'payment delivery 5 4 3 2 1 0'],
  [at('createAccount', 7, READY), guest, 'createAccount 5 4 3 2 1 0'],
  // The vegetarian plan was the only one, or it was chosen among others.
  [at('payment', 6), customer, 'payment delivery 5 4 3 2 1 0'],
  [at('createAccount', 6), guest, 'createAccount 5 4 3 2 1 0'],
  [at('createAccount', 7), guest, 'createAccount 6 5 4 3 2 1 0'],
  [at('subscribed', 7), customer, 'subscribed'],
])('the way back from %j for %j', (from, visitor, way) => {
  expect(walk(from, (place) => stepBack(place, visitor))).toBe(way);
});

// `redirectToStep` outranks the usual way back. The expected places have no `params`, so the
// comparison also fails if the redirect is still set afterwards and would send the visitor there
// again.
test('a correction leads back to where it was asked for, and is over then', () => {
  const correcting = (step: UpsellStep, redirectToStep: UpsellStep) =>
    stepBack({ ...at(step, 7), params: { redirectToStep } }, customer);
  expect(correcting('delivery', 'payment')).toEqual(at('payment', 7));
  // Here the target is the step itself: the place stays the same and just the correction ends.
  expect(correcting('delivery', 'delivery')).toEqual(at('delivery', 7));
  expect(correcting('payment', 'payment')).toEqual(at('payment', 7));
});

test('nothing lies before the first question', () => {
  expect(canGoBack(at('myPlan', 0))).toBe(false);
});

// The expected place holds question 6 rather than 7. That is how the way back knows to skip the
// question about other plans.
test('a vegetarian is not asked to choose among other plans', () => {
  expect(questionAhead(at('myPlan', 5), guest, 'vegetarian')).toEqual(at('createAccount', 6));
  expect(questionAhead(at('myPlan', 5), guest, 'family')).toEqual(at('myPlan', 6));
});

// The visitor already counts as a customer while createAccount is still on screen. A customer's
// route leaves that step out, yet the move must find its successor.
test('after a slow sign-up the delivery step follows all the same', () => {
  expect(stepAhead(at('createAccount', 7), customer).step).toBe('delivery');
});

// 'createAccount' serves as the name of a question and of a step. For a customer the same request
// has to end at delivery.
test('the question after the last one leads out of the questionnaire', () => {
  expect(toQuestion(at('myPlan', 5, READY), 'createAccount', guest).step).toBe('createAccount');
  expect(toQuestion(at('myPlan', 5, READY), 'createAccount', customer).step).toBe('delivery');
});

// Position 7 lies past the questions of both kinds, and `questionOf` brings it back to the last
// one of each: 6 for kits and 5 for ready-to-eat.
test('a step that leads back to the questionnaire finds its last question', () => {
  expect([shown(at('myPlan', 7)), shown(at('myPlan', 7, READY))]).toEqual(['6', '5']);
});

// The rows stand on both sides of the limit: kits show the offer at question 5 but not at 4,
// ready-to-eat at 1 but not at 0.
test.each<[Place, boolean]>([
  [at('myPlan', 4), false],
  [at('myPlan', 5), true],
  [at('myPlan', 0, READY), false],
  [at('myPlan', 1, READY), true],
  [at('payment', 7), true],
])('the offer over several boxes at %j: %s', (place, isShown) => {
  expect(showsMultiBoxPromo(place)).toBe(isShown);
});

test('the indicator fills with the answers, and ticks off what lies behind', () => {
  // The first two positions both stand at 0, as nothing is answered before the second. From there
  // each question adds 10, up to 60 at the last position.
  expect(SIGNUP_STEP_ORDER.map((question) => getProgress('myPlan', question))).toEqual([
    0, 0, 10, 20, 30, 40, 50, 60,
  ]);
  // Outside 'myPlan' the first line is full, whichever question is remembered.
  expect(getProgress('createAccount', 'getting-to-know-you-step-6')).toBe(100);
  expect(getUpsellStepCompleted('delivery', 'myPlan', true)).toBe(true);
  // The current step isn't ticked off, just those before it.
  expect(getUpsellStepCompleted('delivery', 'delivery', true)).toBe(false);
});
