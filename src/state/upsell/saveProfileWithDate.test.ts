/*
 * Saves a profile through the real store against mocked address and user endpoints, then reads
 * which first date the reactivation has kept.
 */
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { anAddress, aUser } from '@/testing/aUser';
import { mockApi } from '@/testing/mockApi';
import { setUser } from '../user/actions';
import { saveProfileWithDate } from './saveProfileWithDate';

const DATE = '2060-05-13';
const SAVED = [{ body: anAddress() }];

// The two replies disagree in each row, so the result shows which one decides. The address does
// whenever it was sent; the contact reply counts only when the address stays out of the save.
test.each([
  ['counts once the address is saved', SAVED, [400], {}, DATE],
  ['is dropped with an address that is refused', [400], [{ body: aUser() }], {}, undefined],
  [
    'counts with new contact details alone',
    [400],
    [{ body: aUser() }],
    { onlyUserUpdated: true },
    DATE,
  ],
])('the first date %s', async (_, address, contact, kind, date) => {
  mockApi({ 'PATCH /address/31': address, 'PATCH /user/7': contact });
  const store = aStore(fetchMiddleware);
  store.dispatch(setUser(aUser({ addresses: [anAddress()] })));
  const form = { userFormatted: {}, addressFormatted: anAddress(), deliveryDay: DATE, ...kind };
  await saveProfileWithDate(store, 7, form, { addressId: 31 });
  expect(store.getState().upsellReducer.choices.reactivation.firstDate).toBe(date);
});
