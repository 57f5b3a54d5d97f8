/*
 * Drives the subscription hook against a store with the fetch and coupon middleware, while mockApi
 * answers the requests. annSubscribes renders the hook twice on one store, as two screens: what
 * the store holds shows in both, component state in just one. A test lists its replies beforehand,
 * presses, then compares outcomes, calls and bodies. The longest table guards the rule that a
 * lost, late or empty answer must not lead to a second subscription.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { toast } from '@/services/toast';
import type { AppAction } from '@/state/contract';
import { setCoupon, setCouponError } from '@/state/coupon/actions';
import { couponMiddleware } from '@/state/coupon/middleware';
import { setFirstDate, setPastSubscriptionInfo, setSelectedPlan } from '@/state/upsell/actions';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCoupon } from '@/testing/aCoupon';
import { aPlan, plansArrive } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import { PurchaseContext } from './purchase';
import { useFlexSubscription } from './useFlexSubscription';

jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));

/**
 * Method and path serve both as keys for the replies and as entries in the list of calls. The 7
 * and SAVE20 in CHECK have to match the user and the coupon that the builders give.
 */
const CREATE = 'POST /subscription';
const READ = 'GET /user';
const CHECK = 'GET /user/7/does-coupon-apply-acquisition/SAVE20';
const ann = aUser({ addresses: [anAddress()] });
const plan = aPlan('classic_2_3');
const CREATED = { body: { id: 90 } };
const WITHOUT = { body: ann };
const WITH = { body: aSubscriber() };
const CANCELLED = { id: 80, subscription_type: 'SCHEDULED', state: 'CANCELLED' };
const WITH_FORMER = { body: { ...ann, subscriptions: [CANCELLED] } };
/**
 * The cancelled one comes first, so a search that looks no further than the first subscription
 * would miss the new one.
 */
const WITH_BOTH = {
  body: aSubscriber({ subscriptions: [CANCELLED, ...(aSubscriber().subscriptions ?? [])] }),
};
const FORMER = { id: 80, state: 'CANCELLED', create_payload: { delivery_day: 'TUESDAY' } };

beforeEach(() => void jest.useFakeTimers());

/**
 * `before` is dispatched last, so it can replace the plan chosen here. When more requests come
 * than replies were listed, the last reply is given again.
 */
async function annSubscribes(replies: Record<string, Reply[]>, before: AppAction[] = []) {
  const asked = mockApi(replies);
  const store = aStore(fetchMiddleware, couponMiddleware);
  const onCouponFailure = jest.fn();
  const outcomes: string[] = [];
  const { result, unmount } = await renderHook(
    () => ({
      own: useFlexSubscription(onCouponFailure, 'applePay', (outcome) => outcomes.push(outcome)),
      other: useFlexSubscription(),
    }),
    {
      // The hook throws without a PurchaseContext, and a first date set by a test has to be for
      // this same purchase.
      wrapper: ({ children }) => (
        <Provider store={store}>
          <PurchaseContext value="reactivation">{children}</PurchaseContext>
        </Provider>
      ),
    },
  );
  const prices = plansArrive(['classic_2_3', 'heatneat_1_6']);
  const chosen = [setUser(ann), prices, setSelectedPlan({ plan })];
  await act(async () => [...chosen, ...before].forEach((action) => store.dispatch(action)));
  return {
    store,
    result,
    unmount,
    asked,
    onCouponFailure,
    outcomes,
    calls: () => asked.map(({ call }) => call),
    // Two seconds of fake time let the pauses between repeated reads pass within one press. The
    // result is the newest outcome that `own` has reported.
    async press() {
      await act(async () => {
        result.current.own.handleSubscriptionValidate();
        await jest.advanceTimersByTimeAsync(2_000);
      });
      return outcomes.at(-1);
    },
  };
}

// Both presses fall in one tick. The first holds the creation while its coupon is still being
// checked, so the second adds no request. The old coupon error in the store does not stop the
// check.
test('the coupon is checked, then one subscription is created, even after presses on two screens', async () => {
  const { result, asked, calls, store, outcomes } = await annSubscribes(
    { [CHECK]: [{ body: aCoupon() }], [CREATE]: [CREATED] },
    [
      setCoupon(aCoupon()),
      setCouponError('coupon-expired'),
      setFirstDate('reactivation', '2060-05-13'),
    ],
  );
  const { own, other } = result.current;
  await act(async () => {
    own.handleSubscriptionValidate();
    other.handleCreateSubscription();
  });
  expect(outcomes).toEqual(['subscribed']);
  expect(calls()).toEqual([CHECK, CREATE]);
  // The chosen first date falls on a Thursday, which gives delivery_day.
  expect(asked[1]?.body).toEqual({
    user_id: 7,
    address_id: 31,
    terms_id: 'd3345060-01e2-44df-9ac9-15896ecfc180',
    subscription_type: 'SCHEDULED',
    product_id: plan.id,
    send_notification: true,
    delivery_day: 'THURSDAY',
    initial_cycle_date: '2060-05-13',
    plan_frequency_id: 1,
    coupon_code: 'SAVE20',
  });
  expect(store.actions).toContainEqual(
    expect.objectContaining({ planTag: 'classic_2_3', paymentMethod: 'applePay' }),
  );
});

test('a confirmed coupon counts as valid until its subscription has been created', async () => {
  const { result, calls } = await annSubscribes(
    { [CHECK]: [{ body: aCoupon() }], [CREATE]: [CREATED] },
    [setCoupon(aCoupon())],
  );
  const isValid = () => [result.current.own.isValidData, result.current.other.isValidData];
  // Holding this reply keeps open the gap between check and creation. The flag is state of the
  // hook that pressed, so `other` stays false.
  const arrive = holdReplies('/api/subscription');
  await act(async () => result.current.own.handleSubscriptionValidate());
  await waitFor(() => expect(isValid()).toEqual([true, false]));
  expect(calls()).toEqual([CHECK]);
  await act(async () => arrive());
  await waitFor(() => expect(isValid()).toEqual([false, false]));
  expect(calls()).toEqual([CHECK, CREATE]);
});

// A failed change shows in subscriptionState, which creations use too, while
// subscriptionUpdateState is undefined.
test.each<[string, Reply, object]>([
  ['succeeds', CREATED, { subscriptionUpdateState: 'SUCCESS', subscriptionError: null }],
  [
    'fails',
    400,
    {
      subscriptionState: 'ERROR',
      subscriptionUpdateState: undefined,
      subscriptionError: expect.any(String),
    },
  ],
])('every screen sees that a change of plan %s', async (_, reply, expected) => {
  const { result, calls } = await annSubscribes({ 'PATCH /subscription/90/plan/4': [reply] });
  await act(async () => result.current.own.handleUpdateSubscription(90, 4, 'classic_2_4'));
  await waitFor(() => expect(result.current.other).toMatchObject(expected));
  expect(calls()).toHaveLength(1);
});

// With no coupon, even the validating call sends no check: the first request is the creation. Its
// day is MONDAY unless the former subscription names another.
test.each([
  ['MONDAY', []],
  ['TUESDAY', [setPastSubscriptionInfo(FORMER)]],
])('without a coupon or a chosen day it is created at once, for %s', async (day, before) => {
  const { press, asked } = await annSubscribes({ [CREATE]: [CREATED] }, before);
  expect(await press()).toBe('subscribed');
  expect(asked[0]?.body).toMatchObject({ delivery_day: day });
  expect(asked[0]?.body).not.toHaveProperty('coupon_code');
});

// `since` is dispatched after the coupon, which thereby loses its effect. The body is read from
// the first request, so no check may go before the creation.
test.each([
  ['for meal kits on ready meals', setSelectedPlan({ plan: aPlan('heatneat_1_6') })],
  ['for newcomers by a former subscriber', setPastSubscriptionInfo(FORMER)],
])('a coupon that takes nothing off is not spent: one %s', async (_, since) => {
  const { press, asked } = await annSubscribes({ [CREATE]: [CREATED] }, [
    setCoupon(aCoupon(), undefined, { isEntered: true }),
    since,
  ]);
  expect(await press()).toBe('subscribed');
  expect(asked[0]?.body).not.toHaveProperty('coupon_code');
});

// A check that gets no answer counts as a refusal. CREATE has a reply ready all the same, so that
// a wrong creation would show among the calls.
test.each<[string, Reply]>([
  ['has expired', { body: aCoupon({ is_valid: false, error: 'coupon-expired' }) }],
  ['is not valid, for no reason given', { body: aCoupon({ is_valid: false }) }],
  ['could not be checked', 'lost'],
])('nothing is created with an entered coupon that %s', async (_, reply) => {
  const { press, calls, onCouponFailure } = await annSubscribes(
    { [CHECK]: [reply], [CREATE]: [CREATED] },
    [setCoupon(aCoupon(), undefined, { isEntered: true })],
  );
  expect(await press()).toBe('couponRefused');
  expect(calls()).toEqual([CHECK]);
  expect(onCouponFailure).toHaveBeenCalledTimes(1);
});

// The columns are the replies to CREATE, the replies to READ, the outcome of each press, and the
// calls of all presses together. In 'the work was done late', the first press gets 504, reads
// twice, finds no subscription and fails. The second reads before it creates, finds one, and sends
// no other CREATE. After a 400 with no earlier doubt, the next press creates without reading.
test.each<[string, Reply[], Reply[], string[], string[]]>([
  ['a refusal leaves no doubt', [400, CREATED], [WITH], ['failed', 'subscribed'], [CREATE, CREATE]],
  ['the answer was lost, the work done', ['lost'], [WITH], ['subscribed'], [CREATE, READ]],
  ['the answer was empty, the work done', [200], [WITH], ['subscribed'], [CREATE, READ]],
  [
    'the work was done late',
    [504],
    [WITHOUT, WITHOUT, WITH],
    ['failed', 'subscribed'],
    [CREATE, READ, READ, READ],
  ],
  [
    'the work was not done',
    [500, CREATED],
    [WITHOUT],
    ['failed', 'subscribed'],
    [CREATE, READ, READ, READ, CREATE],
  ],
  [
    'the one that was cancelled is not the new one',
    [503, CREATED],
    [WITH_FORMER],
    ['failed', 'subscribed'],
    [CREATE, READ, READ, READ, CREATE],
  ],
  [
    'a refusal settles no earlier doubt',
    ['lost', 400],
    [WITHOUT, WITHOUT, WITHOUT, WITHOUT, WITHOUT, WITH],
    ['failed', 'failed', 'subscribed'],
    [CREATE, READ, READ, READ, CREATE, READ, READ, READ],
  ],
  ['the new one stands behind it', ['lost'], [WITH_BOTH], ['subscribed'], [CREATE, READ]],
  ['nobody can tell', ['lost'], ['lost'], ['failed', 'failed'], [CREATE, READ, READ]],
])('never two subscriptions: %s', async (_, creations, records, outcomes, expectedCalls) => {
  const { press, calls, result, store } = await annSubscribes({
    [CREATE]: creations,
    [READ]: records,
  });
  for (const outcome of outcomes) {
    expect(await press()).toBe(outcome);
    const { own, other } = result.current;
    const hasFailed = outcome === 'failed';
    // hasFailed belongs to the hook that pressed and the error to the store, so `other` shows the
    // error without having failed itself.
    expect([own.hasFailed, other.hasFailed, !!other.subscriptionError, own.isSubscribing]).toEqual([
      hasFailed,
      false,
      hasFailed,
      false,
    ]);
    // Leaving the funnel and coming back makes nothing more certain.
    await act(async () => void store.dispatch({ type: 'upsell/CLEAR' }));
  }
  expect(calls()).toEqual(expectedCalls);
});

test.each([
  [400, 'An error has occurred. Please resubscribe.'],
  [CREATED, 'Your subscription has started.'],
])('a customer who leaves the page still sees the outcome (%j)', async (reply, text) => {
  const shown = jest.spyOn(toast, 'show').mockClear();
  const { result, unmount, outcomes } = await annSubscribes({ [CREATE]: [reply] });
  // The page goes while the creation is under way, so onEnd is skipped and the toast alone reports
  // the outcome.
  await act(async () => {
    result.current.own.handleCreateSubscription();
    await unmount();
  });
  await waitFor(() => expect(shown).toHaveBeenCalled());
  expect(outcomes).toEqual([]);
  expect(shown.mock.calls).toEqual([[expect.objectContaining({ text })]]);
});
