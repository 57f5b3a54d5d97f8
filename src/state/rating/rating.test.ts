/*
 * Checks which replies count as an order to rate, when one is asked for, how answers and saves may
 * cross, and what opens after a save. The tests play the part of the network themselves: they
 * dispatch a request and then the action that its nextAction or errorAction would produce. Each
 * store gets only the middleware that its test is about.
 */
import { navigationRef } from '@/navigation/navigationRef';
import { expiryMiddleware } from '@/store/expiryMiddleware';
import { readReply } from '@/store/requests';
import { anOrderToRate } from '@/testing/anOrderToRate';
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber } from '@/testing/aUser';
import { EXPIRY_TIMES, expirySet } from '../expiry/actions';
import { setPastSubscriptionInfo } from '../upsell/actions';
import { setUser } from '../user/actions';
import {
  fetchRating,
  fetchRatingV2,
  postRatingsError,
  postRatingsV2,
  setOrderToRate,
} from './actions';
import { ratingMiddleware } from './middleware';
import { selectHasProductsToRate } from './selectors';

jest.mock('@/navigation/openers');

/**
 * Each star count becomes one product, so saving(5, 4) sends RTC-5 and RTC-4.
 */
const saving = (...stars: number[]) =>
  postRatingsV2({
    userId: 7,
    orderId: 501,
    orderComment: '',
    products: stars.map((rating) => ({ sku: `RTC-${rating}`, rating, comment: '', reasons: [] })),
  });
/**
 * Takes the success action from the request itself, so that its verdict on the stars is tested
 * too. The arguments are ignored there.
 */
const saved = (...stars: number[]) => saving(...stars).fetch.nextAction(undefined, {});

// The spies on the clock and on the navigation would otherwise reach into the next test.
afterEach(() => jest.restoreAllMocks());

// The last column says whether the reply is accepted. A refused reply must leave nothing to rate
// either.
test.each([
  ['nothing', undefined, true],
  ['null', null, true],
  ['an empty record', {}, true],
  ['an order without products', { orderId: 501, products: [] }, true],
  ['products without an order', anOrderToRate(1, { orderId: undefined }), false],
  ['a product without an SKU', { orderId: 501, products: [{ name: 'Soup' }] }, false],
])('An answer of %s gives nothing to rate', async (_, reply, isAccepted) => {
  const store = aStore();
  const { fetch } = fetchRating(7);
  // Starting from a promise turns an exception of readReply into a rejection, which becomes false
  // instead of ending the test.
  const outcome = Promise.resolve(reply)
    .then((received) => store.dispatch(fetch.nextAction(readReply(fetch, received), {})))
    .then(
      () => true,
      () => false,
    );
  expect(await outcome).toBe(isAccepted);
  expect(selectHasProductsToRate(store.getState())).toBe(false);
});

// The middleware asks only for a user with an id, so the guest causes no request. The same
// subscriber set twice causes two, because nothing compares the records.
test('The order to rate is asked for with each record of a customer', () => {
  const store = aStore(ratingMiddleware);
  const asked = () => store.actions.filter(({ type }) => type === 'rating/FETCHING').length;
  store.dispatch(setUser(aGuest()));
  expect(asked()).toBe(0);
  store.dispatch(setUser(aSubscriber()));
  store.dispatch(setUser(aSubscriber()));
  expect(asked()).toBe(2);
});

test('Ratings that were put off are not asked for during 24 hours', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const store = aStore(expiryMiddleware);
  store.dispatch(expirySet('rating', EXPIRY_TIMES.RATINGS_SKIP, true));

  // 24 hours are 24 × 60 × 60 × 1000 = 86,400,000 ms, and at exactly that moment the wish still
  // holds.
  now.mockReturnValue(86_400_000);
  store.dispatch(fetchRating(7));
  store.dispatch(fetchRatingV2(7));
  // An undefined state shows that neither request reached the reducer, which would have set
  // FETCHING.
  expect(store.getState().ratingReducer.state).toBeUndefined();

  // One millisecond later the request goes through.
  now.mockReturnValue(86_400_001);
  store.dispatch(fetchRating(7));
  expect(store.getState().ratingReducer.state).toBe('FETCHING');
});

// Plays three rounds on one store: a save that fails, a save that succeeds, and a new order after
// it.
test('An answer that crosses a save neither takes the order away nor brings it back', () => {
  const store = aStore();
  const hasOrder = () => selectHasProductsToRate(store.getState());
  store.dispatch(setOrderToRate(anOrderToRate()));
  store.dispatch(saving(5));
  store.dispatch(fetchRatingV2(7));
  // This empty answer would remove the order, but it arrives during the save and is dropped.
  store.dispatch(setOrderToRate({}));
  expect(store.getState().ratingReducer.postState).toBe('FETCHING');
  store.dispatch(postRatingsError({ message: 'Network request failed' }));
  // The save failed, so the order must still be there to be rated again.
  expect(hasOrder()).toBe(true);

  // Requested before the save, so its answer still contains the order that is about to be rated.
  store.dispatch(fetchRating(7));
  store.dispatch(saving(5));
  store.dispatch(saved(5));
  // The save has succeeded by now, and the late answer must not bring the rated order back.
  store.dispatch(setOrderToRate(anOrderToRate()));
  expect(hasOrder()).toBe(false);

  // A request made after the save sets postState from SUCCESS to DEFAULT, so its answer counts
  // again.
  store.dispatch(fetchRating(7));
  store.dispatch(setOrderToRate(anOrderToRate(1, { orderId: 502 })));
  expect(hasOrder()).toBe(true);
});

// Four stars are the least that still leads to the referral. A former subscriber is led to
// reactivation whatever the stars, and away from Home only the thanks open.
test.each([
  { stars: [5, 4], isFormer: false, on: 'Home', opens: ['UnifiedReferral'] },
  { stars: [5, 3], isFormer: false, on: 'Home', opens: [] },
  { stars: [5], isFormer: true, on: 'Home', opens: ['Reactivation'] },
  { stars: [1], isFormer: true, on: 'Home', opens: ['Reactivation'] },
  { stars: [5], isFormer: false, on: 'Cart', opens: [] },
] as const)(
  'Saved $stars (former subscriber: $isFormer, on $on) open $opens, then the thanks',
  (story) => {
    // Both spies write to this one list, which makes the order of the openings testable. An opener
    // adds its action, navigate adds its arguments as an array.
    const opened: unknown[] = [];
    jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
    jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: 'key', name: story.on });
    jest.spyOn(navigationRef, 'dispatch').mockImplementation((action) => opened.push(action));
    jest.spyOn(navigationRef, 'navigate').mockImplementation((...call) => opened.push(call));
    const store = aStore(ratingMiddleware);
    if (story.isFormer) store.dispatch(setPastSubscriptionInfo({ id: 3, state: 'CANCELLED' }));
    // Gives the save something to clear, without which the last expectation would prove nothing.
    store.dispatch(expirySet('rating', EXPIRY_TIMES.RATINGS_SKIP, true));

    store.dispatch(saving(...story.stars));
    // Nothing may open while the save is still running.
    expect(opened).toEqual([]);
    store.dispatch(saved(...story.stars));
    // toMatchObject also compares the length of arrays, so an extra opening fails the test.
    expect(opened).toMatchObject([
      ...story.opens.map((screen) => ({ payload: { params: { params: { screen } } } })),
      ['RatingsConfirmationModal'],
    ]);
    expect(store.getState().expiryReducer.rating).toBeUndefined();
  },
);
