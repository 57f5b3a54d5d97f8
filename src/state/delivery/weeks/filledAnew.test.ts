/*
 * Replays sequences of actions on a fresh store and checks which of the weeks listed at the end
 * are marked as filled anew. A mark comes from a changed subscription, or from a record without
 * one that replaces weeks with boxes. The marks are held by week number, so they outlast a new
 * delivery day.
 */
import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import type { AppAction } from '../../contract';
import { setSubscriptionUpdate } from '../../upsell/actions';
import { setUser } from '../../user/actions';
import type { ApiUser } from '../../user/types';
import { setDeliveryFromUser } from '../actions';
import { isFilledAnew } from './filledAnew';

const [MONDAY, NEXT_MONDAY, THURSDAY] = ['2024-05-06', '2024-05-13', '2024-05-09'];

const read = (user: ApiUser): AppAction[] => [setUser(user), setDeliveryFromUser(user)];
const boxesOn = (...dates: string[]) =>
  read(aSubscriber({ carts: dates.map((date) => aUserCart(date)) }));
const withoutPlan = read(aUser({ earliest_delivery_date: MONDAY }));
const anotherPlan = setSubscriptionUpdate({ state: 'ACTIVE' });

// Monday the 6th and Thursday the 9th share a week number, so a mark set for the Monday is found
// under the Thursday, while the 16th is a week later and has none. After the subscription ended,
// only the week that had a box before is marked.
test.each<[string, AppAction[], string[]]>([
  ['another plan', [...boxesOn(MONDAY, NEXT_MONDAY), anotherPlan], [MONDAY, NEXT_MONDAY]],
  [
    'another plan on another day',
    [...boxesOn(MONDAY), anotherPlan, ...boxesOn(THURSDAY, '2024-05-16')],
    [THURSDAY],
  ],
  ['another day alone', [...boxesOn(MONDAY), ...boxesOn(THURSDAY)], []],
  [
    'a subscription that ended and began again',
    [...boxesOn(MONDAY), ...withoutPlan, ...boxesOn(MONDAY, NEXT_MONDAY)],
    [MONDAY],
  ],
  ['a first subscription', [...withoutPlan, ...withoutPlan, ...boxesOn(MONDAY)], []],
])('%s is told in the weeks that had a box: %#', (_, actions, expected) => {
  const { dispatch, getState } = aStore();
  for (const action of actions) dispatch(action);
  const { userDeliveryDates = [], weeksFilledAnew } = getState().deliveryReducer;
  const dates = userDeliveryDates.map(({ deliveryDate }) => deliveryDate);
  expect(dates.filter((date) => isFilledAnew(weeksFilledAnew, date))).toEqual(expected);
});
