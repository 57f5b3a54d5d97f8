/*
 * Checks how a request is sent and how its answer is read, with `global.fetch` replaced so that
 * nothing leaves the machine. The first tests use `send` alone. The table of empty answers chains
 * `sendRequest` and `readReply`, while the last two tables hand a reply straight to `readReply`.
 * The requests there come from the real action creators, so their `none`, `leavesOut`, `expects`
 * and `numbers` are tested along with the reader. A replaced `fetch` stays in place until the next
 * replacement, so whatever sends must set its own first.
 */
import { crashReporter } from '@/services/crashReporter';
import { fetchCart } from '@/state/cart/actions';
import { fetchCouponById, fetchCouponId, fetchDefaultCoupon } from '@/state/coupon/actions';
import {
  fetchFutureSkippedDeliveries,
  fetchPastOrders,
  fetchPastOrdersWithDiscounts,
  fetchUpcomingDeliveries,
} from '@/state/delivery/actions';
import { fetchUserCard } from '@/state/payment/actions';
import { fetchProductDetail, fetchProductDetailV2 } from '@/state/productDetail/actions';
import { fetchPromotions } from '@/state/promotions/actions';
import { fetchRating } from '@/state/rating/actions';
import { fetchUserReferrals, fetchVessimoCredits } from '@/state/rewards/referralActions';
import { fetchPastSubscriptionInfo, fetchPlanPrices } from '@/state/upsell/actions';
import { fetchStoreCredit, fetchUser } from '@/state/user/actions';
import { fetchProductVariants } from '@/state/variants/actions';
import type { FetchAction, FetchRequest } from '@/state/contract';
import { aProductHit } from '@/testing/aProduct';
import { asTexts } from '@/testing/asTexts';
import { readReply, send, sendRequest } from './requests';

const REQUEST = { url: 'https://service/skip', init: { method: 'POST', headers: {} } };

// Runs even when an expectation fails halfway, so the fake clock can't leak into later tests.
afterEach(() => void jest.useRealTimers());

test('the log-in page of a hotel is no success, even where nothing is read of the reply', async () => {
  // The line break before the tag matters: a page is recognised by its first character other than
  // white space.
  global.fetch = async () =>
    new Response('\n<!doctype html><h1>Welcome</h1>', { headers: { 'content-type': 'text/html' } });
  await expect(send(REQUEST)).rejects.toThrow('A web page came in place of a reply');
});

test('JSON is read as such, whatever the server calls it', async () => {
  // The content type counts only once parsing has failed, so this reply never gets that far.
  global.fetch = async () =>
    new Response('{"minimal": "2.0"}', { headers: { 'content-type': 'text/html' } });
  expect(await send(REQUEST)).toEqual({ minimal: '2.0' });
});

test('a request without an answer is given up after 30 seconds', async () => {
  jest.useFakeTimers();
  let signal: AbortSignal | null | undefined;
  // This promise never settles, so only the time limit can end the request. The signal is kept to
  // see whether `send` aborts it.
  global.fetch = (_, init) => new Promise(() => void (signal = init?.signal));
  const outcome = jest.fn();
  // Not awaited, because the clock stands still until the test moves it: 29,000 and then 1,000
  // milliseconds make the 30 seconds.
  send(REQUEST).catch(outcome);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1_000);
  expect(outcome).toHaveBeenCalledWith(new Error('No answer within 30 seconds'));
  expect(signal?.aborted).toBe(true);
});

/**
 * `toEqual` compares errors by message, so this text must match the one that `readReply` throws.
 */
const REFUSED = new Error('The reply lacks what was asked for');
/**
 * The 404 becomes undefined in `sendRequest`, whatever its body says. The other three arrive as
 * bodies, and `readReply` itself finds them empty.
 */
const NONE = [
  ['a 404', 404, { entityError: { errors: ['generic'] } }],
  ['null', 200, null],
  ['an empty record', 200, {}],
  ['an empty list', 200, []],
] as const;
const noCredits = { 'total-credit-received': 0, 'total-credit-pending': 0 };
describe.each(NONE)('%s says that there is none', (_, status, body) => {
  const answerTo = (request: FetchRequest) => {
    global.fetch = async () => Response.json(body, { status });
    return sendRequest(request, undefined).then((reply) => readReply(request, reply));
  };

  test.each<[string, FetchAction, unknown]>([
    ['cancelled subscription', fetchPastSubscriptionInfo(7), null],
    ['card', fetchUserCard(7), []],
    ['past order', fetchPastOrders({ userId: 7 }), []],
    ['order to come', fetchUpcomingDeliveries({ userId: 7 }), []],
    ['skipped week', fetchFutureSkippedDeliveries({ userId: 7 }), []],
    ['coupon', fetchCouponId(7), {}],
    ['use of the coupon', fetchPastOrdersWithDiscounts(7, 3), []],
    ['offer', fetchDefaultCoupon('CURATED'), {}],
    ['free box', fetchPromotions(7), {}],
    ['order to rate', fetchRating(7), {}],
    ['invited friend', fetchUserReferrals(7), []],
    ['credit earned', fetchVessimoCredits(7), noCredits],
    ['credit', fetchStoreCredit(7), { credit_amount: '0.00' }],
  ])('of a %s', async (_what, action, none) => {
    expect(await answerTo(action.fetch)).toEqual(none);
  });

  // Without a `none`, the 404 is thrown on as a plain object and the empty bodies fail `expects`
  // with an `Error`. `toBeDefined` accepts both.
  test.each<[string, FetchAction]>([
    ['record', fetchUser()],
    ['cart of a week', fetchCart({ cartId: 5, deliveryDate: '2024-05-06' })],
    ['coupon that was there', fetchCouponById({ couponId: 3 })],
  ])('but not of the %s', async (_what, action) => {
    await expect(answerTo(action.fetch)).rejects.toBeDefined();
  });
});

const order = { delivery_date: '2024-05-06', status: 'ENROUTE' };
const week = { delivery_date: '2024-05-06' };
const plan = { id: 1, plan_tag: 'family_4_4' };
/**
 * Without a second argument `portions` is undefined, which `toEqual` treats like an absent field.
 * The expected cart therefore fits a line whose null was removed.
 */
const line = (attributes: unknown, portions?: unknown) => ({
  quantity: 1,
  product: { id: 'A', attributes, product_detail_info: { portions } },
});
// Each row gives the reply as sent and what is read of it. One broken order of two is dropped, but
// a list with only `{ id: 9 }` is refused, since an empty list would claim that there are no
// orders.
test.each([
  ['orders', fetchUpcomingDeliveries({ userId: 7 }), [null, order], [order]],
  [
    'lines of orders',
    fetchUpcomingDeliveries({ userId: 7 }),
    [
      { ...order, line_items: null },
      { ...order, line_items: [null, { sku: 'A' }] },
    ],
    [order, { ...order, line_items: [{ sku: 'A' }] }],
  ],
  ['cards', fetchUserCard(7), [{ id: 3 }, null], [{ id: 3 }]],
  [
    'parts of a cart',
    fetchCart({ cartId: 5, deliveryDate: '2024-05-06' }),
    {
      id: 5,
      items: [line([null, 'A'], null)],
      serviceFees: [null],
      summary: { taxes: [null, 'B'] },
    },
    { id: 5, items: [line(['A'])], summary: { taxes: ['B'] } },
  ],
  ['orders that are all broken', fetchUpcomingDeliveries({ userId: 7 }), [{ id: 9 }], REFUSED],
  ['skipped weeks', fetchFutureSkippedDeliveries({ userId: 7 }), [week, {}], [week]],
  ['weeks', fetchUser(), { id: 7, carts: [{ id: 5 }, week] }, { id: 7, carts: [week] }],
  ['subscriptions', fetchUser(), { id: 7, subscriptions: [null, {}] }, REFUSED],
  ['plans', fetchPlanPrices({}), { family: [plan, { id: 2 }] }, { family: [plan] }],
  [
    'variants',
    fetchProductVariants({ sku: 'A' }),
    { data: [{ id: 7, name: 'Stew' }, {}] },
    REFUSED,
  ],
  ['uses of a coupon', fetchPastOrdersWithDiscounts(7, 3), [week, {}], REFUSED],
])('of %s, a broken one is left out unless that would be untrue', async (_, action, sent, read) => {
  const report = jest.spyOn(crashReporter, 'recordError').mockImplementation();
  // Reading inside `then` turns a throw into a rejection, so the next line can compare a reply or
  // an error with the same `toEqual`.
  const reading = Promise.resolve(sent).then((reply) => readReply(action.fetch, reply));
  expect(await reading.catch((error: unknown) => error)).toEqual(read);
  report.mockRestore();
});

const dish = { id: 'A', name: 'Stew', price: { displayPrice: 9.99 }, quantity: { quantity: 4 } };
const query = { sku: 'A', province: 'QC', plan: 'family_4_4' };
// The untouched reply is also the expected result. A price of 9.99 that arrives as a text must
// come back as a number, so a field missing from the request's `numbers` fails its row.
test.each([
  ['a dish', fetchProductDetailV2(query), { data: aProductHit() }],
  ['a dish of an older week', fetchProductDetail(query), { data: dish }],
  ['its variants', fetchProductVariants(query), { data: [[dish], dish] }],
  ['gifts', fetchPromotions(7), { freebox: { remaining: 2 }, giveget: { give: 40, get: 25 } }],
])('the numbers of %s may come as texts', (_, { fetch }, reply) => {
  expect(readReply(fetch, asTexts(reply))).toEqual(reply);
});
