/*
 * Checks that subscribe sends one creation request despite double presses and lost answers, and
 * that the request carries the date on display. The first group runs subscribe against scripted
 * replies and counts the POST calls. The second sends nothing: it fills a store and compares
 * selectFirstDate with selectSubscriptionBody.
 */
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { mockApi, type Reply } from '@/testing/mockApi';
import { setAvailableCycleDates, setUser } from '../user/actions';
import { setFirstDate, setPastSubscriptionInfo } from './actions';
import { selectFirstDate, weekdayOf } from './firstDate';
import { subscribe } from './subscribe';
import { selectSubscriptionBody } from './subscriptionBody';

const CREATE = 'POST /subscription';
const ann = aUser({ addresses: [anAddress()] });

/**
 * The replies to the creation and to the lookups of the user record are scripted separately, since
 * a lost creation is settled by reading the record.
 */
function annSubscribes(creations: Reply[], records: Reply[] = []) {
  const asked = mockApi({ [CREATE]: creations, 'GET /user': records });
  const store = aStore(fetchMiddleware);
  store.dispatch(setUser(ann));
  return {
    press: () => subscribe(store, { body: selectSubscriptionBody(store.getState(), 'signup') }),
    created: () => asked.filter(({ call }) => call === CREATE).length,
  };
}

describe('one subscription is created', () => {
  test('by two presses at once', async () => {
    const { press, created } = annSubscribes([{ body: { id: 90 } }]);
    // The first press sets isSubscribing before it waits for anything, so the second finds it set
    // and returns undefined.
    expect(await Promise.all([press(), press()])).toEqual(['subscribed', undefined]);
    expect(created()).toBe(1);
  });

  // After a lost answer the record is read at once and, if it shows nothing, again after a pause.
  // With two empty records the first press fails; the second press reads the record before
  // sending, finds the subscription and reports 'subscribed'. A record that can't be read ends the
  // press as 'failed' without that pause.
  test.each<[string, Reply[], (string | undefined)[]]>([
    ['was created', [{ body: aSubscriber() }], ['subscribed']],
    ['shows a moment later', [{ body: ann }, { body: aSubscriber() }], ['subscribed']],
    [
      'was created late, and she presses again',
      [{ body: ann }, { body: ann }, { body: aSubscriber() }],
      ['failed', 'subscribed'],
    ],
    ['can’t be looked up, and she presses again', [400], ['failed', 'failed']],
  ])('when its answer was lost and it %s', async (_, records, outcomes) => {
    const { press, created } = annSubscribes(['lost'], records);
    // One press at a time: a press during another would return undefined instead of settling the
    // doubt.
    for (const outcome of outcomes) expect(await press()).toBe(outcome);
    expect(created()).toBe(1);
  });
});

/**
 * Tuesday is neither of the dates below, so the former weekday can't be met.
 */
const FORMERLY_ON_TUESDAY = { id: 80, state: 'CANCELLED', delivery_day: 'TUESDAY' };
const [THURSDAY, FRIDAY] = ['2060-05-13', '2060-05-14'];

test.each([
  ['the one that was pressed', [setFirstDate('signup', FRIDAY)], FRIDAY],
  ['the nearest, for one that is gone', [setFirstDate('signup', '2060-05-10')], THURSDAY],
  ['the first, where the former weekday isn’t offered', [], THURSDAY],
])('the date and weekday bought are those in sight: %s', (_, pressed, date) => {
  const { dispatch, getState } = aStore();
  const dates = [THURSDAY, FRIDAY].map((delivery_date) => ({ delivery_date }));
  const { postal_code: postalCode = '' } = anAddress();
  [
    setUser(ann),
    setPastSubscriptionInfo(FORMERLY_ON_TUESDAY),
    setAvailableCycleDates(dates, { postalCode }),
    ...pressed,
  ].forEach(dispatch);
  expect(selectFirstDate(getState(), 'signup').date).toBe(date);
  // The weekday must come from the date itself; sending the former TUESDAY with a Thursday date
  // would contradict it.
  expect(selectSubscriptionBody(getState(), 'signup')).toMatchObject({
    initial_cycle_date: date,
    delivery_day: weekdayOf(date),
  });
});
