/*
 * Runs the saving of a profile against a mocked service and checks both the outcome and the calls
 * that were made. Most tests go through one helper, which starts from a form that equals the
 * record and changes a few fields of it. That helper builds a new store at each call, so what one
 * save leaves for the next can only lie in the device's storage. The other tests call the
 * comparison, the conversion and the validation directly.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { paymentMiddleware } from '@/state/payment/middleware';
import { getLocalStorageDataByUserId } from '@/state/payment/pendingProfileUpdate';
import { saveUserAddress, setUser } from '@/state/user/actions';
import { ADDRESS_FIELDS, CONTACT_FIELDS, toOurs } from '@/state/user/profileFields';
import { saveProfile } from '@/state/user/saveProfile';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { anAddress, aUser } from '@/testing/aUser';
import { mockApi, type Reply } from '@/testing/mockApi';
import type { SubmittedAddress } from '../types';
import { checkUpdatedProfileFields } from './checkUpdatedProfileFields';
import { handleProfileUpdate, profileUpdateOf } from './handleProfileUpdate';
import { validateDeliveryInfo } from './validateDeliveryInfo';

const USER = 'PATCH /user/7';
/**
 * 31 is the id in UNCHANGED, which handleProfileUpdate hands on as the address to save.
 */
const ADDRESS = 'PATCH /address/31';

/** What is on file, as the form writes it. */
const UNCHANGED: SubmittedAddress = {
  id: 31,
  name: 'Ann',
  lastName: 'Tremblay',
  phone: '(514) 555-1234',
  street: '12 Maple Street',
  city: 'Toronto',
  province: 'Ontario',
  provinceCode: 'ON',
  postalCode: 'm5v2t6',
  country: 'CA',
  residenceType: 'house',
};

const UNSERVED = 'postal-code-provided-unsupported-for-delivery';
/**
 * The code is part of the path, so the space in "Y1A 2B5" is written as %20.
 */
const AREA = 'GET /delivery/available-cycles/v2/Y1A%202B5';

/**
 * Gives the outcome followed by the calls in the order they were made, so that a test also notices
 * a request too many or in the wrong place. The reply for the address comes before the one for the
 * user.
 */
async function save(
  change: Partial<SubmittedAddress>,
  address: Reply = { body: anAddress() },
  user: Reply = { body: aUser() },
) {
  const asked = mockApi({
    [USER]: [user],
    [ADDRESS]: [address],
    [AREA]: [{ status: 400, body: { entityError: { errors: [UNSERVED] } } }],
  });
  const store = aStore(fetchMiddleware, paymentMiddleware);
  store.dispatch(setUser(aUser()));
  store.dispatch(saveUserAddress(anAddress()));
  const outcome = await handleProfileUpdate(store, { ...UNCHANGED, ...change });
  return [outcome, ...asked.map(({ call }) => call)];
}

// A waiting change is kept under the user's id, and every test here uses user 7: without this, one
// test would find what another left.
beforeEach(() => AsyncStorage.clear());

// Another way of writing the same phone number is no change, so only the unit's call goes out.
// Other capitals or an accent in the place are saved at once, while number 14 in place of 12 waits
// for the card. A postal code outside the area ends after the question about it, with nothing
// saved.
test.each([
  [{ name: 'Anne' }, ['saved', USER]],
  [{ company: 'Maple Inc.' }, ['saved', ADDRESS]],
  [{ lastName: 'Roy', unit: '4B' }, ['saved', USER, ADDRESS]],
  [{ phone: '+1 514 555-1234', unit: '4B' }, ['saved', ADDRESS]],
  [{ street: '12 maple street', city: 'Töronto' }, ['saved', ADDRESS]],
  [{ phone: '(514) 555-9999' }, ['needsCard']],
  [{ street: '14 Maple Street' }, ['needsCard']],
  [{ postalCode: 'M5V 2T7' }, ['needsCard']],
  [{ postalCode: 'Y1A 2B5' }, ['notServed', AREA]],
])('a change of %j ends as %j', async (change, expected) => {
  expect(await save(change)).toEqual(expected);
});

// Both calls go out in each row, even when the first is refused, and the outcome names the half
// that was kept. The replies stand here as user, then address, the reverse of what the helper
// takes.
test.each([
  ['name', [{ body: aUser() }, 400], 'onlyContactSaved'],
  ['address', [400, { body: anAddress() }], 'onlyAddressSaved'],
  ['nothing', [400, 400], 'failed'],
] as const)('the service takes the %s of a change of both', async (_, [user, address], outcome) => {
  expect(await save({ name: 'Anne', unit: '4B' }, address, user)).toEqual([outcome, USER, ADDRESS]);
});

// The second form holds the stored phone number and no delivery day. Were the two changes merged,
// 4165550000 and the day of the first would still be waiting.
test('a move waits whole, with nothing of an earlier one', async () => {
  await save({ phone: '4165550000', deliveryDay: '2024-05-06' });
  await save({ street: '14 Maple Street' });
  const waiting = await getLocalStorageDataByUserId(7);
  expect(waiting).toMatchObject({
    addressFormatted: { address_line_1: '14 Maple Street', user_id: 7, is_default: true },
    userFormatted: { phone: '5145551234', email: 'ann@example.com' },
    onlyAddressUpdated: true,
  });
  expect(waiting).not.toHaveProperty('deliveryDay');
});

// The empty change matters too: a form equal to the record must still end as saved and remove what
// was waiting.
test.each([{}, { name: 'Anne' }, { unit: '4B' }, { deliveryDay: '2024-05-08' }])(
  'whoever goes back to what is stored, and saves %j, has nothing left that waits for the card',
  async (change) => {
    await save({ street: '14 Maple Street', phone: '4165550000', deliveryDay: '2024-05-06' });
    // The calls differ from row to row, so only the outcome is compared.
    expect((await save(change))[0]).toBe('saved');
    expect(await getLocalStorageDataByUserId(7)).toBeUndefined();
  },
);

// The rows come from the field tables themselves, so a field that is added there is tested without
// a new row here.
test.each([
  ...CONTACT_FIELDS.map((field) => [...field, USER] as const),
  ...ADDRESS_FIELDS.map((field) => [...field, ADDRESS] as const),
])('a change of "%s" alone is seen, sent as "%s" and kept', async (ours, theirs, call) => {
  const store = aStore(fetchMiddleware);
  store.dispatch(setUser(aUser({ addresses: [anAddress()] })));
  const changes = checkUpdatedProfileFields(
    { ...UNCHANGED, [ours]: '5140000000' },
    store.getState().userReducer.address,
    aUser(),
  );
  expect([changes.onlyUserUpdated, changes.onlyAddressUpdated]).toEqual([
    call === USER,
    call === ADDRESS,
  ]);

  // The answer is lost, so the record is read to see whether the change was made.
  const before = { ...aUser(), addresses: [anAddress()] };
  // The new value is put on both the user and the address, so that one line serves the fields of
  // either table.
  const now = { ...aUser({ [theirs]: 'new' }), addresses: [anAddress({ [theirs]: 'new' })] };
  // The first three readings show the old record and the fourth the new one. The first attempt
  // meets only old ones and counts as not saved; the second succeeds once a reading shows the
  // change.
  const records = [before, before, before, now].map((body) => ({ body }));
  const asked = mockApi({ [call]: ['lost'], 'GET /user': records });
  const update = profileUpdateOf({ ...UNCHANGED, [ours]: 'new' }, aUser());
  const send = () => saveProfile(store, 7, { ...update, ...changes }, { addressId: 31 });
  expect((await send()).isSaved).toBe(false);
  expect((await send()).isSaved).toBe(true);
  expect(asked[0]?.body).toMatchObject({ [theirs]: 'new' });
  const { user, address } = store.getState().userReducer;
  // The contact is turned back into the form's names, so that the same key finds the new value
  // whichever record holds it.
  expect({ ...address, ...toOurs(CONTACT_FIELDS, user ?? {}) }).toMatchObject({ [ours]: 'new' });
});

test('what a form does not ask for stays as it is', () => {
  // The names are taken out, not set to undefined: a key that is present would win over the stored
  // contact when the two are spread together.
  const { name, lastName, ...others } = UNCHANGED;
  const { userFormatted } = profileUpdateOf({ ...others, phone: '(514) 555-9999' }, aUser());
  expect(userFormatted).toMatchObject({
    first_name: name,
    last_name: lastName,
    phone: '5145559999',
  });
});

test('blanks are no name and no street', () => {
  const errors = validateDeliveryInfo({ ...UNCHANGED, name: ' ', street: '  ' });
  // The order counts in this comparison, and a key for any field without an error would make it
  // fail.
  expect(Object.keys(errors)).toEqual(['name', 'street']);
});
