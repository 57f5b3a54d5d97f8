/*
 * Follows a card from `saveCard` through the store to the calls that reach the mocked service,
 * together with the change of address or phone number that waits for it. `paymentMiddleware` keeps
 * that change in the store and, under the customer's id, in AsyncStorage. It sends the change once
 * the card is saved, and drops it when the customer's record already holds it or the customer
 * signs out. The tests compare the calls, the toasts, and what still waits in both places.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { toast, type ToastOrder } from '@/services/toast';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { mockApi } from '@/testing/mockApi';
import { clearToken } from '../login/actions';
import { logoutMiddleware } from '../login/logoutMiddleware';
import { saveUserAddress, setUser } from '../user/actions';
import { setPendingProfileUpdate, setUserCardError, setUserCards } from './actions';
import { paymentMiddleware } from './middleware';
import {
  getLocalStorageDataByUserId,
  setLocalStorageDataByUserId,
  type PendingProfileUpdate,
} from './pendingProfileUpdate';
import { saveCard } from './saveCard';

jest.mock('@/services/crashReporter');
jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

const token = { id: 'tok_1' };
const aCard = (last4: string, id = 'c1') => ({ id, last4, exp_year: 2060, exp_month: 1 });
const moved = anAddress({ address_line_1: '9 Oak Street' });
/**
 * With both flags false, the contact details and the address are both sent. The phone number
 * counts as part of the move, just as the street does.
 */
const aChange = (fields: Partial<PendingProfileUpdate> = {}): PendingProfileUpdate => ({
  addressFormatted: moved,
  userFormatted: { phone: '5145550100' },
  onlyUserUpdated: false,
  onlyAddressUpdated: false,
  ...fields,
});
/**
 * The paths hold the ids of the test customer: user 7, address 31 and card c1.
 */
const ALL_GOES_WELL = {
  'POST /card': [{ body: aCard('4444') }],
  'PATCH /card/c1': [{ body: aCard('4444') }],
  'PATCH /user/7': [{ body: aUser() }],
  'POST /address': [{ body: moved }],
  'PATCH /address/31': [{ body: moved }],
};

function aCustomer({ isNew = false, cardId = 'c1' } = {}, change?: PendingProfileUpdate) {
  const store = aStore(fetchMiddleware, paymentMiddleware);
  // The user has to come first. `paymentMiddleware` stores a waiting change under the id that it
  // finds before the action, and stores nothing when there is no customer yet.
  store.dispatch(setUser(aUser({ addresses: isNew ? [] : [anAddress()] })));
  if (change) store.dispatch(setPendingProfileUpdate(change));
  if (!isNew) store.dispatch(setUserCards([aCard('4242', cardId)]));
  return store;
}

const waitingIn = (store: ReturnType<typeof aCustomer>) =>
  store.getState().paymentReducer.pendingProfileUpdate;

let toasts: ToastOrder['type'][];
beforeEach(async () => {
  toasts = [];
  toast.takeOrders(({ type }) => toasts.push(type));
  // The tests share the storage and mostly the id 7, so a change left by one would turn up as
  // waiting in the next.
  await AsyncStorage.clear();
});

// The phone alone brings no toast, because the success message answers `user/USER_ADDRESS_SAVE`.
// The customer without a card gets a POST first, and that reply puts c1 in the store, so the
// second save is a PATCH here too.
test.each([
  ['both', {}, {}, ['PATCH /card/c1', 'PATCH /user/7', 'PATCH /address/31'], ['success']],
  ['the phone', {}, { onlyUserUpdated: true }, ['PATCH /card/c1', 'PATCH /user/7'], []],
  [
    'the address of somebody with neither card nor address',
    { isNew: true },
    { onlyAddressUpdated: true },
    ['POST /card', 'POST /address'],
    ['success'],
  ],
])('a change of %s follows its card, once', async (_, customer, change, calls, told) => {
  const asked = mockApi(ALL_GOES_WELL);
  const store = aCustomer(customer, aChange(change));
  expect(await saveCard(store, { token })).toEqual({ isSaved: true, change: 'saved' });
  // Nothing waits any more, so the outcome has no `change` and the card is the one thing sent.
  expect(await saveCard(store, { token })).toEqual({ isSaved: true });
  expect([asked.map(({ call }) => call), toasts]).toEqual([[...calls, 'PATCH /card/c1'], told]);
  expect(await getLocalStorageDataByUserId(7)).toBeUndefined();
});

// Whether to replace a card or add one depends on what is on file. When the read fails that stays
// unknown, so the read remains the last call and no card is sent.
test.each([
  ['replaced once it is', { body: [aCard('4242')] }, true, 'PATCH /card/c1'],
  ['left alone', 400, false, 'GET /user/7/card'],
])('a subscriber’s card that was not read yet is %s', async (_, reply, isSaved, lastCall) => {
  const asked = mockApi({ ...ALL_GOES_WELL, 'GET /user/7/card': [reply] });
  const store = aStore(fetchMiddleware);
  store.dispatch(setUser(aSubscriber()));
  expect(await saveCard(store, { token })).toMatchObject({ isSaved });
  expect(asked.at(-1)?.call).toBe(lastCall);
});

test('a card that was read a moment ago is not read again before the save', async () => {
  const asked = mockApi({ ...ALL_GOES_WELL, 'GET /user/7/card': [{ body: [aCard('4242')] }] });
  await saveCard(aCustomer(), { token });
  expect(asked.map(({ call }) => call)).toEqual(['PATCH /card/c1']);
});

test.each([
  [{ 'PATCH /address/31': [400] }, 'We saved your contact details, but not your address.'],
  [{ 'PATCH /user/7': [400] }, 'We saved your address, but not your contact details.'],
  [{ 'PATCH /address/31': [400], 'PATCH /user/7': [400] }, 'Your card was saved, but your new'],
])(
  'of a change that is refused with %j it is told what was saved, and it is kept',
  async (refusals, words) => {
    mockApi({ ...ALL_GOES_WELL, ...refusals });
    // The list in `toasts` holds types alone, so the words have to be caught here.
    const told = jest.spyOn(toast, 'show');
    const store = aCustomer({}, aChange());
    expect(await saveCard(store, { token })).toEqual({ isSaved: true, change: 'failed' });
    // The whole change is kept even when one part was saved, and `isSaved` stays true because it
    // speaks of the card.
    expect(waitingIn(store)).toEqual(aChange());
    expect(told.mock.lastCall?.[0]).toMatchObject({ type: 'error' });
    expect(told.mock.lastCall?.[0].text).toContain(words);
    expect(await getLocalStorageDataByUserId(7)).toEqual(aChange());
  },
);

/**
 * The middleware doesn't hand out the promise of its read at a log-in. An immediate runs after the
 * promise callbacks that are already queued, so the stored change has reached the store by then.
 */
const storageIsRead = () => new Promise(setImmediate);

test('a change is found at the next start, and no card that is only read forgets or sends it', async () => {
  const asked = mockApi({});
  // This first store leaves the change in the storage, and the second one plays the next start.
  // None of the three actions below carries `isAddressValidation`, the flag that sends a waiting
  // change.
  aCustomer({}, aChange());
  const store = aCustomer();
  await storageIsRead();
  store.dispatch(setUserCards([aCard('4444')]));
  store.dispatch(setUserCardError({ message: 'Offline' }));
  store.dispatch(setUserCards([]));
  expect([waitingIn(store), asked]).toEqual([aChange(), []]);
});

// Another way of writing the phone number, capitals in the street and new delivery instructions
// don't make it a different move. In the second case the record still has the old phone number, so
// the change must go on waiting.
test.each([
  ['ends', 'all that the card confirms', { phone: '+1 514 555 0100' }, undefined],
  ['goes on', 'the street, but another phone number', {}, aChange()],
])('the wait %s once the record holds %s', async (_, __, contact, waiting) => {
  const street = { address_line_1: '9 OAK Street', special_instructions: 'Ring twice' };
  const record = setUser(aUser({ ...contact, addresses: [anAddress(street)] }));
  const store = aCustomer({}, aChange());
  store.dispatch(record);
  expect(waitingIn(store)).toEqual(waiting);
  expect(await getLocalStorageDataByUserId(7)).toEqual(waiting);

  // The same record now meets a store that had no customer. The change is read back from the
  // storage, put in the store, and taken out again at once if the record already holds it.
  await setLocalStorageDataByUserId(7, aChange());
  const next = aStore(paymentMiddleware);
  next.dispatch(record);
  await storageIsRead();
  expect(waitingIn(next)).toEqual(waiting);
});

test('a change of which only the address could be saved here goes on waiting with its name', async () => {
  mockApi({ ...ALL_GOES_WELL, 'PATCH /user/7': [400] });
  // The phone number is the one on record, so the address alone decides whether the move is made.
  // It is already made when the later `user/SET` arrives, and the wait ends just for a record that
  // newly brings the move. Otherwise the name, which was refused, would be lost.
  const change = aChange({ userFormatted: { first_name: 'Anne', phone: aUser().phone } });
  const store = aCustomer({}, change);
  await saveCard(store, { token });
  store.dispatch(setUser(aUser({ addresses: [moved] })));
  expect(waitingIn(store)).toEqual(change);
});

// `paymentMiddleware` reads the customer's id before it passes the action on, so it can still
// remove the entry for 7 after the reducer has emptied the user slice.
test.each([
  ['before', [logoutMiddleware, paymentMiddleware]],
  ['after', [paymentMiddleware, logoutMiddleware]],
])(
  'a sign-out takes the waiting address off the phone, %s the store forgets the customer',
  async (_, order) => {
    const store = aStore(...order);
    store.dispatch(setUser(aUser()));
    store.dispatch(setPendingProfileUpdate(aChange()));
    store.dispatch(clearToken());
    expect(store.getState().userReducer.user).toBeUndefined();
    expect(await getLocalStorageDataByUserId(7)).toBeUndefined();
  },
);

test('a change leaves with its customer, and is never that of the next one', async () => {
  await setLocalStorageDataByUserId(7, aChange());
  const store = aCustomer();
  // The read for customer 7 is still under way here. When it ends, the store holds customer 8, so
  // its result is dropped, but the entry stays in the storage for the return of customer 7 below.
  store.dispatch(setUser(aUser({ id: 8 })));
  await storageIsRead();
  expect(waitingIn(store)).toBeUndefined();

  store.dispatch(setUser(aUser()));
  await storageIsRead();
  expect(waitingIn(store)).toEqual(aChange());
  store.dispatch({ type: 'login/CLEAR' });
  expect(await getLocalStorageDataByUserId(7)).toBeUndefined();
});

test('only an address that waited for the card is reported here', () => {
  // This save has no payment origin, so the middleware shows no success toast for it.
  aCustomer().dispatch(saveUserAddress(moved));
  expect(toasts).toEqual([]);
});

const refused = (meta: object) => ({ status: 402, body: { entityError: { errors: [], meta } } });

// `declineCode` goes before `errorCode`, hence `lost_card` in the first row. The last reply has no
// `id`, so it isn't accepted as a card and counts as a failure without a code.
test.each([
  [refused({ declineCode: 'lost_card', errorCode: 'card_declined' }), 'lost_card'],
  [refused({ errorCode: 'incorrect_cvc' }), 'incorrect_cvc'],
  [502, undefined],
  [{ body: {} }, undefined],
])('after %j the old card stays, and nothing more is sent', async (reply, errorCode) => {
  // The slash in the id is encoded, which keeps the id within one segment of the path.
  const asked = mockApi({ ...ALL_GOES_WELL, 'PATCH /card/..%2Fuser': [reply] });
  const store = aCustomer({ cardId: '../user' }, aChange());
  const outcome = await saveCard(store, { token });
  expect([outcome, asked.length]).toEqual([{ isSaved: false, errorCode }, 1]);
  expect(store.getState().paymentReducer).toMatchObject({
    cardAdded: false,
    stripeError: true,
    paymentInfo: { last4digits: '4242' },
  });
});
