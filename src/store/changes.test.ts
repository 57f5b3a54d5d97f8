/*
 * Checks what becomes of a change whose answer is lost, empty or a refusal, and what a read has to
 * show once a change has been made. A Change pairs the request with the read that reveals its
 * effect, and play lines up the replies for both. When the answer is lost, that read decides
 * between success and failure. The tests after a skip run on fake timers and compare the order of
 * calls: reads that are behind are repeated, then the customer's record is read. The last group
 * sends the same request twice through one store, so that the second try can build on what the
 * first left open.
 */
import { ask, unlessJustRead } from '@/state/ask';
import type { FetchAction } from '@/state/contract';
import {
  fetchUpcomingDeliveries,
  skipFutureDelivery,
  skipWeek,
  unskipWeek,
} from '@/state/delivery/actions';
import { fetchGiftCard } from '@/state/giftCard/actions';
import { addUserCreditCard, fetchUserCard, updateUserCreditCard } from '@/state/payment/actions';
import { sendFreeBoxEmail, sendFreeBoxLead } from '@/state/promotions/actions';
import { postRatingsV2 } from '@/state/rating/actions';
import { updateFlexSubscription, updateSubscriptionDeliveryDay } from '@/state/upsell/actions';
import {
  addUserAddress,
  cancelUserSubscription,
  fetchStoreCredit,
  fetchUser,
  fetchUserCarts,
  updateUser,
  updateUserAddress,
} from '@/state/user/actions';
import { applyCoupon, fetchCart } from '@/state/cart/actions';
import { aCart } from '@/testing/aCart';
import { aStore } from '@/testing/aStore';
import { mockApi, type Reply } from '@/testing/mockApi';
import { fetchMiddleware } from './fetchMiddleware';

/**
 * The requests name the plain day, while weeks adds a time to it, so the two have to be matched by
 * day.
 */
const DAY = '2099-05-12';
const WEEK = { user_id: 7, delivery_date: DAY };
const HOME = {
  address_line_1: '9 Water Street',
  city: 'Laval',
  province_code: 'QC',
  country_code: 'CA',
  postal_code: 'h7a1a1',
  is_default: true,
};
const token = { id: 'tok_1' };
const VISA = { id: 1, last4: '4242', exp_year: 2099, exp_month: 1 };

// Another week, and a subscription that has ended, look as if the change had been made.
const weeks = (status: string) => [
  { id: 1, delivery_date: `${DAY} 00:00:00`, status },
  { id: 2, delivery_date: '2099-05-19 00:00:00', status: 'CANCELLED' },
  { id: 3, delivery_date: '2099-05-26 00:00:00', status: 'ACTIVE' },
];
/**
 * Subscription 3 is the scheduled one. Number 2 already has FRIDAY and plan 2, just what the
 * changes below ask for, so a look-up that took it for number 3 would report success too early.
 */
const subscriber = (delivery_day: string, planId: number) => ({
  id: 7,
  scheduled_subscription_ids: [3],
  subscriptions: [
    { id: 3, delivery_day, product: { id: planId } },
    { id: 2, delivery_day: 'FRIDAY', product: { id: 2 } },
  ],
});
const named = (first_name: string) => ({ id: 7, first_name, email: 'roy@example.com' });
const credit = (credit_amount: string) => ({ credit_amount });
const boxes = (remaining: number) => ({ freebox: { remaining } });

interface Change {
  request: FetchAction;
  /**
   * Method and path after /api, which is also the key for the replies in mockApi.
   */
  call: string;
  read: string;
  /** What the read says while the change is not made, and once it is. */
  states: [unknown, unknown];
  /** Nothing is read of the reply. */
  isUnread?: true;
}

/**
 * The credit rises from 12.10 to 37.30, so the card is worth 25.20. The rise is the proof, which
 * is why the credit before the sending has to be known.
 */
const GIFT_CARD: Change = {
  request: fetchGiftCard('GIFT', 7),
  call: 'POST /giftcard/GIFT/redeem',
  read: 'GET /user/7/credit',
  states: [credit('12.10'), credit('37.30')],
};
/**
 * The new address has to be recognised although h7a1a1 comes back as H7A 1A1 and company is null.
 * The one that was there before differs from it by its second line, 4B.
 */
const FIRST_ADDRESS: Change = {
  request: addUserAddress(HOME),
  call: 'POST /address',
  read: 'GET /user',
  states: [
    { id: 7, addresses: [{ ...HOME, id: 1, address_line_2: '4B' }] },
    { id: 7, addresses: [{ ...HOME, id: 2, postal_code: 'H7A 1A1', company: null }] },
  ],
};
const CANCELLATION: Change = {
  request: cancelUserSubscription({ userId: 7, reason: '' }),
  call: 'POST /user/7/cancel',
  read: 'GET /user',
  states: [subscriber('MONDAY', 1), { id: 7, scheduled_subscription_ids: [] }],
  isUnread: true,
};
const FREE_BOX: Change = {
  request: sendFreeBoxEmail(7, 'lou@example.com'),
  call: 'POST /user/7/promotion/freebox',
  read: 'GET /user/7/promotion',
  states: [boxes(1), boxes(0)],
  isUnread: true,
};
const INVITATION: Change = {
  request: sendFreeBoxLead(7, 'lou@example.com'),
  call: 'POST /coupon/giveget/lead',
  read: 'GET /coupon/7/user-referrals',
  // There is no list before the first invitation.
  states: [null, [{ id: 1, lead_email: 'Lou@example.com' }]],
  isUnread: true,
};
/**
 * Here the proof is an absence: the read holds order 5 until it is rated, and null afterwards.
 */
const RATING: Change = {
  request: postRatingsV2({ userId: 7, orderId: 5, orderComment: '', products: [] }),
  call: 'POST /v2/ratings/save',
  read: 'GET /v2/ratings',
  states: [{ orderId: 5, products: [] }, null],
  isUnread: true,
};

/**
 * Each entry goes through all the tests of the describe.each below. The not-made state should be a
 * near miss, such as another coupon or another skipped day, so that a look-up that checks too
 * little is caught.
 */
const CHANGES: Change[] = [
  GIFT_CARD,
  FIRST_ADDRESS,
  CANCELLATION,
  FREE_BOX,
  INVITATION,
  RATING,
  {
    request: updateUser(7, named('Zoé')),
    call: 'PATCH /user/7',
    read: 'GET /user',
    states: [named('Ann'), named('Zoé')],
  },
  {
    request: skipWeek(WEEK),
    call: 'POST /cart/user/7/skip',
    read: 'GET /user/7/cart',
    states: [weeks('ACTIVE'), weeks('CANCELLED')],
    isUnread: true,
  },
  {
    request: unskipWeek(WEEK),
    call: 'POST /cart/user/7/unskip',
    read: 'GET /user/7/cart',
    states: [weeks('CANCELLED'), weeks('ACTIVE')],
  },
  {
    request: skipFutureDelivery({ userId: 7, deliveryDate: DAY }),
    call: 'POST /cart/user/7/skip-future',
    read: 'GET /user/7/future-skipped-cart',
    states: [[{ delivery_date: '2099-05-19' }], [{ delivery_date: DAY }]],
    isUnread: true,
  },
  {
    request: applyCoupon(1, 'thanks10', DAY),
    call: 'PATCH /cart/1/coupon',
    read: 'GET /cart/1',
    states: [
      aCart({ delivery_date: DAY, coupon: { code: 'OTHER' } }),
      aCart({ delivery_date: DAY, coupon: { code: 'THANKS10' } }),
    ],
  },
  {
    request: addUserCreditCard({ token, userId: 7 }),
    call: 'POST /card',
    read: 'GET /user/7/card',
    states: [[], [VISA]],
  },
  {
    request: updateUserCreditCard({ token, userId: 7, cardId: 1 }),
    call: 'PATCH /card/1',
    read: 'GET /user/7/card',
    states: [[VISA], [{ ...VISA, exp_year: 2102 }]],
  },
  {
    request: updateFlexSubscription(3, 2),
    call: 'PATCH /subscription/3/plan/2',
    read: 'GET /user',
    states: [subscriber('MONDAY', 1), subscriber('MONDAY', 2)],
  },
  {
    request: updateSubscriptionDeliveryDay(3, 'FRIDAY'),
    call: 'PATCH /subscription/3/delivery-day/FRIDAY',
    read: 'GET /user',
    states: [subscriber('MONDAY', 1), subscriber('FRIDAY', 1)],
  },
];

/** The change gets `answers` in turn. The reads that follow its first sending get `reads`. */
function play({ request, call, read, states }: Change, answers: Reply[], reads: Reply[]) {
  // Some changes read the old state before they are sent. That read takes the first reply, so it
  // gets one of its own here; otherwise it would use up the first of reads and shift the rest.
  const before = request.fetch.lookUp?.needsBefore ? [{ body: states[0] }] : [];
  const asked = mockApi({ [call]: answers, [read]: [...before, ...reads] });
  const store = aStore(fetchMiddleware);
  return {
    store,
    // Each call sends the same request through the same store, so a second call is the customer's
    // next try.
    succeeds: async () => (await ask(store, request)).ok,
    // Counts sendings of the change alone; the reads go through the same list.
    timesSent: () => asked.filter((each) => each.call === call).length,
  };
}
const notMade = ({ states }: Change): Reply => ({ body: states[0] });
const made = ({ states }: Change): Reply => ({ body: states[1] });

describe.each(CHANGES)('$call', (change) => {
  // Neither a lost answer nor a 504 tells whether the change was made. The read shows that it was,
  // so it must not be sent again.
  test.each<Reply>(['lost', 504])('that was made is a success, sent once: %s', async (answer) => {
    const { succeeds, timesSent } = play(change, [answer], [made(change)]);
    expect([await succeeds(), timesSent()]).toEqual([true, 1]);
  });

  test('that was not made, or may not have been, is a failure', async () => {
    // The read works but shows the old state.
    expect(await play(change, ['lost'], [notMade(change)]).succeeds()).toBe(false);
    // The read is lost as well, so nothing is known, and that may not be reported as a success.
    expect(await play(change, ['lost'], ['lost']).succeeds()).toBe(false);
  });

  test('that was answered with nothing is a success where nothing is read of that', async () => {
    // The read shows the old state on purpose: where the reply is unread, its arrival is enough,
    // and where a body is expected, an empty one doesn't count as success.
    const empty = play(change, [{ body: undefined }], [notMade(change)]);
    expect(await empty.succeeds()).toBe(!!change.isUnread);
  });
});

describe('After a skip', () => {
  // Repeated reads wait on timers. The real ones come back after each test, because the tests
  // further down await their requests without moving a clock.
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());
  // Replies to the read of the weeks. The one of 2099-05-19 is CANCELLED in both, so only the
  // status of DAY tells them apart.
  const [before, after] = [{ body: weeks('ACTIVE') }, { body: weeks('CANCELLED') }];
  const order = (status: string) => ({ body: [{ id: 1, delivery_date: DAY, status }] });
  const cart = (status: 'ACTIVE' | 'CANCELLED') => ({
    body: aCart({ delivery_date: DAY, status }),
  });
  const WEEKS = 'GET /user/7/cart';
  const ORDERS = 'GET /user/7/upcoming-deliveries';
  const CART = 'GET /cart/501';
  const readWeeks = fetchUserCarts({ userId: 7, deliveryDate: DAY });
  const EVERYTHING = 'GET /user';

  // Each row has a title, the read that follows the skip, the replies to it in turn, and the calls
  // expected after the skip. The first expected call is also the key under which the replies are
  // filed.
  test.each<[string, FetchAction, Reply[], string[]]>([
    [
      'a service that is up to date is asked once, and later for all the rest',
      readWeeks,
      [after],
      [WEEKS, EVERYTHING],
    ],
    [
      'one that is behind is asked again before that',
      readWeeks,
      [before, after],
      [WEEKS, WEEKS, EVERYTHING],
    ],
    [
      'also where the read could have waited',
      unlessJustRead(readWeeks),
      [before, after],
      [WEEKS, WEEKS, EVERYTHING],
    ],
    [
      'its orders have to show it too',
      fetchUpcomingDeliveries({ userId: 7 }),
      [order('SCHEDULED'), order('CANCELLED')],
      [ORDERS, ORDERS, EVERYTHING],
    ],
    [
      'and so has the cart of the week',
      fetchCart({ cartId: 501, deliveryDate: DAY }),
      [cart('ACTIVE'), cart('CANCELLED')],
      [CART, CART, EVERYTHING],
    ],
    [
      'one order of the day that shows it is enough',
      fetchUpcomingDeliveries({ userId: 7 }),
      [{ body: [...order('SCHEDULED').body, ...order('CANCELLED').body] }],
      [ORDERS, EVERYTHING],
    ],
    [
      'one that never shows it is believed after some seconds',
      readWeeks,
      [before],
      [...Array(6).fill(WEEKS), EVERYTHING],
    ],
  ])('%s', async (_, request, replies, expected) => {
    const asked = mockApi({
      'POST /cart/user/7/skip': [{ body: {} }],
      [EVERYTHING]: [{ body: { id: 7 } }],
      [expected[0] ?? '']: replies,
    });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    // Not awaited, since a repeat waits for the fake clock, which stands still until the next
    // line.
    store.dispatch(request);
    await jest.advanceTimersByTimeAsync(60_000);
    // The first call is the skip itself and is left out.
    expect(asked.slice(1).map(({ call }) => call)).toEqual(expected);
  });

  test('an answer that takes long is no newer for that', async () => {
    const asked = mockApi({
      'POST /cart/user/7/skip': [{ body: {} }],
      [EVERYTHING]: [{ body: { id: 7 } }],
      [WEEKS]: [before, after],
    });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    const answer = global.fetch;
    // Put in place after the skip, which would otherwise wait for a clock that nobody moves. The
    // reply is taken at once and handed over 5 seconds later, so it shows the weeks as they were
    // when asked.
    global.fetch = async (...request) => {
      const reply = await answer(...request);
      await new Promise((resolve) => setTimeout(resolve, 5_000));
      return reply;
    };
    store.dispatch(readWeeks);
    await jest.advanceTimersByTimeAsync(60_000);
    // An answer is as old as its question: the first one arrives late, but still has to be asked
    // for again.
    const calls = [WEEKS, EVERYTHING, WEEKS, EVERYTHING];
    expect(asked.slice(1).map(({ call }) => call)).toEqual(calls);
  });

  test('and another, a read has to show both, and the rest is read once', async () => {
    const asked = mockApi({
      'POST /cart/user/7/skip': [{ body: {} }],
      [EVERYTHING]: [{ body: { id: 7 } }],
      [WEEKS]: [before, after],
    });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    await jest.advanceTimersByTimeAsync(3_000);
    // This week is CANCELLED in both replies, so it is the first skip that the reply before fails
    // to show.
    await ask(store, skipWeek({ ...WEEK, delivery_date: '2099-05-19' }));
    store.dispatch(readWeeks);
    // That makes 6.9 seconds since the first skip and 3.9 since the second. The record is still
    // unread, because the second skip has put it off.
    await jest.advanceTimersByTimeAsync(3_900);
    expect(asked.slice(2).map(({ call }) => call)).toEqual([WEEKS, WEEKS]);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(asked.slice(2).map(({ call }) => call)).toEqual([WEEKS, WEEKS, EVERYTHING]);
  });

  test('the weeks are asked for again for each that waits for its own box', async () => {
    const asked = mockApi({ 'POST /cart/user/7/skip': [{ body: {} }], [WEEKS]: [before] });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    store.dispatch(readWeeks);
    store.dispatch(readWeeks);
    store.dispatch(fetchUserCarts({ userId: 7, deliveryDate: '2099-05-19' }));
    await jest.advanceTimersByTimeAsync(1_500);
    // Three reads, then two repeats: the two for the same day share one, and the read for
    // 2099-05-19 has its own.
    expect(asked.slice(1).map(({ call }) => call)).toEqual(Array(3 + 2).fill(WEEKS));
  });

  test('whoever awaits a read that is repeated gets its answer, also at a sign-out', async () => {
    // The first two replies go to the two reads and the third to the repeat that they share. The
    // last one is behind again, for the second half of the test.
    mockApi({ 'POST /cart/user/7/skip': [{ body: {} }], [WEEKS]: [before, before, after, before] });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    const bothAnswers = () => Promise.all([ask(store, readWeeks), ask(store, readWeeks)]);
    // Started but not awaited: both reads are held back until the clock moves.
    const answers = bothAnswers();
    await jest.advanceTimersByTimeAsync(1_500);
    expect((await answers).map(({ ok }) => ok)).toEqual([true, true]);

    const lost = bothAnswers();
    await jest.advanceTimersByTimeAsync(100);
    // Both reads have had an outdated answer and wait for a repeat. The sign-out has to end them
    // as failures, or whoever awaits them would wait for ever.
    store.dispatch({ type: 'login/CLEAR' });
    expect((await lost).map(({ ok }) => ok)).toEqual([false, false]);
  });

  test('that was found by a look-up, a read has to show it too', async () => {
    // The look-up takes the first reply and finds the skip. The read then gets an older state,
    // which is not accepted although the change was never confirmed by its own answer.
    const asked = mockApi({ 'POST /cart/user/7/skip': ['lost'], [WEEKS]: [after, before, after] });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    store.dispatch(readWeeks);
    await jest.advanceTimersByTimeAsync(1_500);
    // One call for the look-up, then the read and its repeat.
    expect(asked.slice(1).map(({ call }) => call)).toEqual(Array(1 + 2).fill(WEEKS));
  });

  test('that is taken back, the week has to be as it was', async () => {
    const asked = mockApi({
      'POST /cart/user/7/skip': [{ body: {} }],
      'POST /cart/user/7/unskip': [{ body: {} }],
      [EVERYTHING]: [{ body: { id: 7 } }],
      [WEEKS]: [after, before],
    });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    await ask(store, unskipWeek(WEEK));
    store.dispatch(readWeeks);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(asked.slice(2).map(({ call }) => call)).toEqual([WEEKS, WEEKS, EVERYTHING]);
  });

  test('the rest is not read for a customer who has left, and the next one doesn’t wait for their change', async () => {
    const asked = mockApi({
      'POST /cart/user/7/skip': [{ body: {} }],
      [EVERYTHING]: [{ body: { id: 7 } }],
      [WEEKS]: [before],
    });
    const store = aStore(fetchMiddleware);
    await ask(store, skipWeek(WEEK));
    store.dispatch(readWeeks);
    await jest.advanceTimersByTimeAsync(1_500);
    store.dispatch({ type: 'login/CLEAR' });
    store.dispatch(readWeeks);
    await jest.advanceTimersByTimeAsync(60_000);
    // Two reads before the sign-out and one after it. The last gets the same outdated weeks and is
    // content with them, and in a whole minute GET /user is not called.
    expect(asked.slice(1).map(({ call }) => call)).toEqual(Array(2 + 1).fill(WEEKS));

    // Their own change is looked for, as hers was.
    asked.length = 0;
    await ask(store, skipWeek(WEEK));
    store.dispatch(readWeeks);
    await jest.advanceTimersByTimeAsync(1_500);
    // The list was emptied, so the first call is the new skip. Two reads within 1.5 seconds mean
    // that the sign-out has not switched the repeats off for good.
    expect(asked.slice(1).map(({ call }) => call)).toEqual(Array(2).fill(WEEKS));
  });
});

// Each row has a name, the change with its call and answer, then a read with the record it finds.
// The service turns Street into St, so the read has to be compared with the answer and not with
// what was sent.
test.each<[string, FetchAction, string, unknown, FetchAction, unknown]>([
  [
    'address',
    updateUserAddress(31, HOME),
    'PATCH /address/31',
    { ...HOME, id: 31, address_line_1: '9 Water St' },
    fetchUser(),
    { id: 7, addresses: [{ ...HOME, id: 31, address_line_1: '9 Water St' }] },
  ],
  [
    'card',
    updateUserCreditCard({ token, userId: 7, cardId: 1, known: [VISA] }),
    'PATCH /card/1',
    // The same one, entered again.
    VISA,
    fetchUserCard(7),
    [VISA],
  ],
])(
  'a saved %s is found as the service spells it',
  async (_, change, call, answer, read, record) => {
    // Cuts everything up to /api, so that a URL ending in /api/user gives GET /user.
    const readCall = `GET ${read.fetch.url.replace(/^.*\/api/, '')}`;
    const asked = mockApi({ [call]: [{ body: answer }], [readCall]: [{ body: record }] });
    const store = aStore(fetchMiddleware);
    expect((await ask(store, change)).ok).toBe(true);
    expect((await ask(store, read)).ok).toBe(true);
    // Two calls and no more: the first read is accepted without a repeat.
    expect(asked.map((each) => each.call)).toEqual([call, readCall]);
  },
);

test('a refusal stands, whatever else has changed', async () => {
  // A 404 to the first sending is a clear answer, so the risen credit can't turn it into a
  // success.
  expect(await play(GIFT_CARD, [404], [made(GIFT_CARD)]).succeeds()).toBe(false);
});

test('the record of a guest does not pass for a cancelled subscription', async () => {
  // A guest has no scheduled subscription either, so the missing id has to make the difference.
  expect(await play(CANCELLATION, ['lost'], [{ body: { id: null } }]).succeeds()).toBe(false);
});

test('credit that was there before is not taken for the gift card', async () => {
  // The read before the sending fails with 503, so the old credit is unknown. The 37.30 found
  // afterwards proves nothing, as it may have been there all along. The replies are set without
  // play, which would put a good first read in front.
  mockApi({ [GIFT_CARD.call]: [502], [GIFT_CARD.read]: [503, made(GIFT_CARD)] });
  expect((await ask(aStore(fetchMiddleware), GIFT_CARD.request)).ok).toBe(false);
});

describe('After the network died with the answer', () => {
  test.each([GIFT_CARD, FIRST_ADDRESS, CANCELLATION, FREE_BOX, INVITATION])(
    'the next try of $call finds it made, and sends nothing',
    async (change) => {
      // The first try loses both its answer and its look-up and fails. The second looks before it
      // sends, finds the change and succeeds, so one sending is all there is.
      const { succeeds, timesSent } = play(change, ['lost'], ['lost', made(change)]);
      expect([await succeeds(), await succeeds(), timesSent()]).toEqual([false, true, 1]);
    },
  );

  test('so does one that comes at once, when the service is still behind', async () => {
    // The second try sees the old state once and has to ask again before it may send; sending at
    // once would make the change twice.
    const reads: Reply[] = ['lost', notMade(FREE_BOX), made(FREE_BOX)];
    const { succeeds, timesSent } = play(FREE_BOX, ['lost'], reads);
    expect([await succeeds(), await succeeds(), timesSent()]).toEqual([false, true, 1]);
  });

  test('a read has to show what the next try has found', async () => {
    // The second try finds the credit, then the service falls behind again. The read of the credit
    // has to be repeated until it shows 37.30, not settle for 12.10.
    const reads: Reply[] = ['lost', made(GIFT_CARD), notMade(GIFT_CARD), made(GIFT_CARD)];
    const { succeeds, store } = play(GIFT_CARD, ['lost'], reads);
    expect([await succeeds(), await succeeds()]).toEqual([false, true]);
    await ask(store, fetchStoreCredit(7));
    expect(store.getState().userReducer.storeCredit).toBe('37.30');
  });

  test('a gift card that the first try has used up meanwhile is not called invalid', async () => {
    // The second sending gets a 404, as the card is used up. Unlike a 404 to a first try, this one
    // is checked against the credit, because an earlier try was left open.
    const reads: Reply[] = ['lost', notMade(GIFT_CARD), notMade(GIFT_CARD), made(GIFT_CARD)];
    const { succeeds, store } = play(GIFT_CARD, ['lost', 404], reads);
    expect([await succeeds(), await succeeds()]).toEqual([false, true]);
    // No answer ever named the amount. It is the difference in credit, 37.30 less 12.10.
    expect(store.getState().giftCardReducer.giftCard).toEqual({ amount_redeemed: 25.2 });
  });

  test('the credit of another gift card is not put down to this one', async () => {
    // The other card is worth 25.20 as well, so the credit rises to just what this one would have
    // brought. The redemption in between has to rule that out as proof, and the 404 stands.
    const asked = mockApi({
      [GIFT_CARD.call]: ['lost', 404],
      'POST /giftcard/OTHER/redeem': [{ body: { amount_redeemed: 25.2 } }],
      [GIFT_CARD.read]: [notMade(GIFT_CARD), 'lost', notMade(GIFT_CARD), made(GIFT_CARD)],
    });
    const store = aStore(fetchMiddleware);
    await ask(store, GIFT_CARD.request);
    await ask(store, fetchGiftCard('OTHER', 7));
    expect((await ask(store, GIFT_CARD.request)).ok).toBe(false);
    expect(asked.filter(({ call }) => call === GIFT_CARD.call)).toHaveLength(2);
  });

  test('nor is the credit of another day put down to it', async () => {
    const { succeeds, timesSent } = play(GIFT_CARD, ['lost', 404], ['lost', made(GIFT_CARD)]);
    expect(await succeeds()).toBe(false);
    // While the argument is worked out the spy still calls the real clock, so the time is fixed at
    // exactly 24 hours from now.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 24 * 3_600_000);
    // After a day the open try no longer counts: the card is sent a second time, and its 404
    // stands despite the risen credit.
    expect([await succeeds(), timesSent()]).toEqual([false, 2]);
    clock.mockRestore();
  });
});
