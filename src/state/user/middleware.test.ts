/*
 * Checks what the user middleware sets off when the customer's record, dates, address or plan
 * change. Most tests fill a store through `loaded` and look at the recorded actions, where
 * requests are noted but not sent. Those about a slow or failing service add `fetchMiddleware` and
 * `mockApi`, so replies really travel back into the state. Time is faked throughout, so waits and
 * repeated reads happen only when a test advances the clock.
 */
import { navigationRef } from '@/navigation/navigationRef';
import { phoneRecord, phoneSettings } from '@/services/device/browserPhone';
import { toast } from '@/services/toast';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber, aUser, anAddress } from '@/testing/aUser';
import { mockApi } from '@/testing/mockApi';
import type { AppAction } from '../contract';
import { setLocation } from '../location/actions';
import { locationMiddleware } from '../location/middleware';
import { setScreen } from '../navigation/actions';
import { setUserCreated } from '../signup/actions';
import { setSubscription } from '../upsell/actions';
import { upsellMiddleware } from '../upsell/middleware';
import { subscribe } from '../upsell/subscribe';
import {
  cancelUserSubscriptionSet,
  fetchUser,
  saveUserAddress,
  setUser,
  setUserAnonymous,
  setUserCarts,
  setUserDeliveryDate,
  setUserError,
} from './actions';
import { sendAppReview } from './appReview';
import { isPlanUnknown } from './isPlanUnknown';
import { userMiddleware } from './middleware';
import { selectHasUserFailed } from './selectHasUserFailed';
import type { ApiUser } from './types';

// Stands in for the sign-in service with one that gives no token, so requests can be built without
// a session.
jest.mock('@/services/identity', () => ({ identity: { getIdToken: async () => undefined } }));

const navigate = jest.spyOn(navigationRef, 'navigate').mockReturnValue(undefined);
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);

// `navigate` and `phoneSettings` are shared by all tests. With notifications granted, the question
// about them cannot add a navigation to tests that count on none.
beforeEach(() => {
  jest.useFakeTimers();
  navigate.mockClear();
  phoneSettings.notifications = 'granted';
});

const SAVED_BUT_NOT_SHOWN =
  'That’s saved, but we couldn’t refresh your account. It may not show yet.';

/**
 * Gives the path without "/api", or nothing for an action that asks for nothing. Escapes stay as
 * they are, hence "H4T%200A1" in the list below. Parameters are not part of it, so reads of one
 * path for different places look alike.
 */
const pathOf = (action: AppAction): string | undefined =>
  'fetch' in action ? new URL(action.fetch.url).pathname.replace('/api', '') : undefined;

/**
 * Who is signed in has to be settled before the record arrives, as in the app; a record whose id
 * is null is a guest's. There is no `fetchMiddleware` here, so each request stops at the recorded
 * action.
 */
function loaded(user: ApiUser) {
  const store = aStore(userMiddleware, locationMiddleware);
  store.dispatch(setUserAnonymous(user.id === null));
  store.dispatch(setUser(user));
  return { ...store, asked: () => store.actions.map(pathOf).filter(Boolean) };
}

const FOR_EVERYBODY = [
  '/coupon/default',
  '/plan',
  '/delivery/available-cycles/v2/H4T%200A1',
  '/subscription/frequency',
];

/**
 * A skipped week. As the only cart of a record it is kept even after its cut-off, since
 * `withWeeksInOrder` returns all carts when none is open.
 */
const CANCELLED_WEEK = {
  id: 5,
  status: 'CANCELLED',
  delivery_date: '2024-05-06 00:00:00',
  changed_delivery_date: '2024-05-06 00:00:00',
};

test.each<[string, ApiUser, string[]]>([
  ['a guest', aGuest(), FOR_EVERYBODY],
  [
    'a customer without a subscription',
    aUser(),
    [
      '/user/7/info',
      '/user/7/credit',
      '/user/7/upcoming-deliveries',
      '/user/7/subscription/last-cancelled',
      ...FOR_EVERYBODY,
    ],
  ],
  [
    'a subscriber with a skipped week',
    aSubscriber({ carts: [CANCELLED_WEEK] }),
    [
      '/content/graphql',
      '/user/7/card',
      '/user/7/info',
      '/user/7/credit',
      '/user/7/promotion',
      '/user/7/upcoming-deliveries',
      '/order/user/7/history',
      '/coupon/user/7',
      ...FOR_EVERYBODY,
    ],
  ],
])('what is asked for %s', (_, user, paths) => {
  // Both lists are sorted because the order of the requests does not matter. Their number does: a
  // path asked for twice would fail the test.
  expect(loaded(user).asked().sort()).toEqual([...paths].sort());
});

// The first three cases must stay silent: a day that is still offered, no subscription, and no
// other day to choose. Only the last has both a plan and a different day on offer.
test('a subscription whose day is not offered any more asks for another, if there is one', () => {
  loaded(aSubscriber());
  loaded(aUser({ available_delivery_days: [] }));
  loaded(aSubscriber({ available_delivery_days: [] }));
  expect(navigate).not.toHaveBeenCalled();
  loaded(aSubscriber({ available_delivery_days: ['FRIDAY'] }));
  expect(navigate).toHaveBeenCalledWith('DeliveryDateModal');
});

describe('while the service is behind', () => {
  const ann = aUser({ addresses: [anAddress()] });

  // Answers reads of the user with the given records in turn. `created` leaves those reads out, so
  // what remains would be a call that makes something new.
  function answering(...records: ApiUser[]) {
    const asked = mockApi({ 'GET /user': records.map((body) => ({ body })) });
    const store = aStore(fetchMiddleware, userMiddleware, upsellMiddleware);
    store.dispatch(setUserAnonymous(false));
    return { ...store, created: () => asked.filter(({ call }) => call !== 'GET /user') };
  }

  // Two guest records come before the customer's own. After three seconds the plan must still
  // count as unknown, without an error; by five seconds the third record has settled it.
  test('a new customer waits until it knows them, and is told of no failure', async () => {
    const { dispatch, getState } = answering(aGuest(), aGuest(), ann);
    dispatch(setUserCreated({ user: ann }, {}));
    await jest.advanceTimersByTimeAsync(3_000);
    expect([isPlanUnknown(getState()), selectHasUserFailed(getState())]).toEqual([true, false]);
    await jest.advanceTimersByTimeAsync(2_000);
    expect(isPlanUnknown(getState())).toBe(false);
  });

  // `seconds` counts from the start: the test advances three first and the rest later, so 65 means
  // another 62. In the second row no record ever shows the plan, and only the passing of time ends
  // the wait.
  test.each<[string, ApiUser[], number]>([
    [
      'until their record tells of it',
      [ann, aSubscriber(), aSubscriber({ carts: [CANCELLED_WEEK] })],
      5,
    ],
    ['for a minute at most', [ann], 65],
  ])('who has just subscribed is offered no plan, %s', async (_, records, seconds) => {
    const store = answering(...records);
    store.dispatch(setUser(ann));
    store.dispatch(setSubscription({ id: 90, state: 'ACTIVE' }));
    await jest.advanceTimersByTimeAsync(3_000);
    expect(isPlanUnknown(store.getState())).toBe(true);
    // Subscribing again during the wait reports success but sends nothing, so a second press
    // cannot create a second plan.
    expect(await subscribe(store, { body: {} })).toBe('subscribed');
    expect(store.created()).toEqual([]);
    await jest.advanceTimersByTimeAsync((seconds - 3) * 1_000);
    expect(isPlanUnknown(store.getState())).toBe(false);
  });
});

// `takeUser` compares "A1C5M2" with the home "M5V2T6" and asks once more instead of storing the
// record. That second read goes straight to `setUser`, so it cannot start a third. Had the first
// record been stored, its days, which belong to the other place, could have opened the day picker.
test('a customer who signs in on somebody else’s phone is served at home, on their own day', async () => {
  const customer = { addresses: [anAddress()], available_delivery_days: ['WEDNESDAY'] };
  const asked = mockApi({
    'GET /user': [
      { body: aSubscriber({ ...customer, default_postal_code: 'A1C5M2' }) },
      { body: aSubscriber({ addresses: [anAddress()], default_postal_code: 'm5v2t6' }) },
    ],
  });
  const { dispatch, getState } = aStore(fetchMiddleware, userMiddleware, locationMiddleware);
  dispatch(setUserAnonymous(false));
  dispatch(fetchUser({ params: { postal_code: 'A1C5M2' } }));
  await jest.advanceTimersByTimeAsync(0);
  expect(asked).toHaveLength(2);
  expect(getState().userReducer.user).toMatchObject({ default_postal_code: 'm5v2t6' });
  expect(navigate).not.toHaveBeenCalled();
});

// A page change alone reads nothing before a first read has failed. After that the count goes from
// one to two, still lost, then to three, which brings the record; the next page leaves it at
// three.
test('a record that did not come is asked for again at the next page, until it is there', async () => {
  const asked = mockApi({ 'GET /user': ['lost', 'lost', { body: aUser() }] });
  const { dispatch } = aStore(fetchMiddleware, userMiddleware);
  const goOn = async () => {
    dispatch(setScreen({ screenName: 'Rewards', previousScreenName: 'Home' }));
    await jest.advanceTimersByTimeAsync(0);
  };
  await goOn();
  expect(asked).toHaveLength(0);
  dispatch(fetchUser());
  await jest.advanceTimersByTimeAsync(0);
  for (const times of [2, 3, 3]) {
    await goOn();
    expect(asked).toHaveLength(times);
  }
});

// Loading a record moves the location without reading the user again. Saving an address moves it
// too, but must end in a new read, because days, menu and kitchen depend on the postal code.
test('the app moves to the address of the customer, and to a new one when it is saved', () => {
  const { dispatch, getState, actions } = loaded(aUser({ addresses: [anAddress()] }));
  expect(getState().locationReducer.location).toMatchObject({
    postal: 'M5V 2T6',
    region_code: 'ON',
  });
  expect(actions.map(({ type }) => type)).not.toContain('user/FETCHING');

  dispatch(saveUserAddress(anAddress({ postal_code: 'V5K 0A1', province_code: 'BC' })));
  expect(getState().locationReducer.location).toMatchObject({
    postal: 'V5K 0A1',
    region_code: 'BC',
  });
  expect(actions.at(-1)).toMatchObject({
    type: 'user/FETCHING',
    fetch: { params: { postal_code: 'V5K 0A1' } },
  });
});

// Changed carts alone do not count as a new record, so `user/SET` stays at one. Each round then
// adds one change to those before it and sends the same reply twice. The count must rise by one
// only: to two for the address, three for the name and four for the plan.
test('what was changed on the web site comes with the dates, and is taken once', () => {
  const home = anAddress();
  const known = aSubscriber({ default_postal_code: home.postal_code, addresses: [home] });
  const { dispatch, getState, actions, asked } = loaded(known);
  const timesTaken = () => actions.filter(({ type }) => type === 'user/SET').length;
  const moved = [anAddress({ address_line_1: '12 Robson Street' })];
  const plan = known.subscriptions?.map((each) => ({ ...each, delivery_day: 'FRIDAY' }));
  dispatch(setUserDeliveryDate({ ...known, carts: [CANCELLED_WEEK] }));
  expect(timesTaken()).toBe(1);
  expect(asked().slice(-2)).toEqual(['/user/7/credit', '/user/7/card']);
  for (const [place, change] of [
    { addresses: moved },
    { addresses: moved, first_name: 'Lee' },
    { addresses: moved, first_name: 'Lee', subscriptions: plan },
  ].entries()) {
    dispatch(setUserDeliveryDate({ ...known, ...change }));
    dispatch(setUserDeliveryDate({ ...known, ...change }));
    expect(timesTaken()).toBe(place + 2);
  }
  const { user, address } = getState().userReducer;
  expect([address?.street, user?.first_name]).toEqual(['12 Robson Street', 'Lee']);
});

// `awaited` is noted before the reply and must be the same after it, although the default coupon
// is asked for again.
test('what is offered to a customer without a plan comes with the dates too, and no button waits for it', () => {
  const { dispatch, getState, asked } = loaded(aUser());
  const { awaited } = getState().couponReducer;
  dispatch(setUserDeliveryDate(aUser()));
  expect(asked().slice(-2)).toEqual(['/user/7/subscription/last-cancelled', '/coupon/default']);
  expect(getState().couponReducer.awaited).toEqual(awaited);
});

// The id comes as the text "123" and has to reach both actions as a number. The week is matched by
// its day, although the cart's date also holds a time. Once the cart has no id, the one held for
// that date is deleted.
test('carts read again bring the cart of their week, or take away one that is gone', () => {
  const { dispatch, actions } = loaded(aUser());
  const cart = { ...CANCELLED_WEEK, id: '123' };
  dispatch(setUserCarts([cart], { deliveryDate: '2024-05-06' }));
  expect(actions.slice(-2)).toMatchObject([
    { type: 'delivery/SET_CART_ID', cartId: 123 },
    { type: 'cart/FETCHING', cartId: 123, deliveryDate: '2024-05-06' },
  ]);
  dispatch(setUserCarts([{ ...cart, id: undefined }], { deliveryDate: '2024-05-06' }));
  expect(actions.at(-1)).toEqual({ type: 'cart/DELETE_CART', deliveryDate: '2024-05-06' });
});

// Nothing is sent here, so the failure of the read is dispatched by hand. The whole list of calls
// is compared, which also rules out a second message.
test.each<[string, ApiUser, string | undefined]>([
  ['a customer that their account may be out of date', aUser(), SAVED_BUT_NOT_SHOWN],
  ['a guest, who has none, only that it went wrong', aGuest(), undefined],
])('a failed read after a new postal code tells %s', (_, user, text) => {
  const told = jest.spyOn(toast, 'show').mockClear();
  const { dispatch } = loaded(user);
  dispatch(setLocation({ postal: 'H2X 1Y4', region_code: 'QC', country_code: 'CA' }));
  dispatch(setUserError({ message: 'offline' }));
  expect(told.mock.calls).toEqual([[{ type: 'error', position: 'top', text }]]);
});

test('after a cancellation the user is read again', () => {
  const { dispatch, asked } = loaded(aSubscriber());
  dispatch(setLocation({ postal: 'H2X 1Y4', region_code: 'QC', country_code: 'CA' }, false));
  dispatch(cancelUserSubscriptionSet());
  expect(asked().slice(-2)).toEqual(['/user', '/user/7/subscription/last-cancelled']);
});

// The clock moves on so that a delayed question has time to appear; an empty list then means that
// it was not asked, rather than not yet.
test.each([
  ['a subscriber who was never asked', aSubscriber(), 'undetermined', true],
  ['a subscriber who said no', aSubscriber(), 'denied', false],
  ['a subscriber who said yes', aSubscriber(), 'granted', false],
  ['a customer without a subscription', aUser(), 'undetermined', false],
] as const)('%s: the question about notifications', async (_, user, notifications, isAsked) => {
  phoneSettings.notifications = notifications;
  loaded(user);
  await jest.advanceTimersByTimeAsync(200);
  expect(navigate.mock.calls).toEqual(isAsked ? [['EnablePermissions']] : []);
});

// Without store support `sendAppReview` returns before it records anything, so the customer can
// still be asked later. The second call raises the count of requests to one and sets the flag.
test('a review is recorded only where the store can ask for one', async () => {
  const { dispatch, getState } = aStore();
  phoneSettings.hasStoreReview = false;
  await sendAppReview(dispatch);
  expect(getState().userReducer.appReview).toBeUndefined();
  phoneSettings.hasStoreReview = true;
  await sendAppReview(dispatch);
  expect(phoneRecord.reviewRequests).toBe(1);
  expect(getState().userReducer.appReview).toEqual({ isAppReviewed: true });
});
