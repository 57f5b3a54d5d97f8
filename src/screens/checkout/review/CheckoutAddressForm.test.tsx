/*
 * Saves two changes to a profile one after the other, each in a freshly opened delivery form, and
 * then reads what was kept for user 7. The payment middleware takes part, so a save leads to the
 * payment page instead of the API. What passes from the first form to the second goes through
 * local storage, which is emptied before each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen } from '@testing-library/react-native';

import { paymentMiddleware } from '@/state/payment/middleware';
import { getLocalStorageDataByUserId } from '@/state/payment/pendingProfileUpdate';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { anAddress, aUser } from '@/testing/aUser';
import { mockApi } from '@/testing/mockApi';
import { openScreen } from '@/testing/openScreen';
import { CheckoutAddressForm } from './CheckoutAddressForm';

beforeEach(() => AsyncStorage.clear());

const open = () =>
  openScreen('EditDelivery', () => <CheckoutAddressForm buttonText="Save" />, {
    after: [setUser(aUser({ addresses: [anAddress()] }))],
    middlewares: [fetchMiddleware, paymentMiddleware],
    leadsTo: ['UserPayment'],
  });

test('a name that is saved while a new phone number waits for the card waits with it', async () => {
  const asked = mockApi({});
  // Object.entries keeps the order of the keys, so the phone is saved first and the name second.
  // The second save has to add to what already waits, not replace it.
  for (const [label, text] of Object.entries({ Phone: '4165550000', 'First name': 'Anne' })) {
    await open();
    await fireEvent.changeText(await screen.findByLabelText(label), text);
    await fireEvent.press(screen.getByText('Save'));
    await screen.findByText('Page UserPayment');
    await screen.unmount();
  }
  expect(await getLocalStorageDataByUserId(7)).toMatchObject({
    userFormatted: { first_name: 'Anne', phone: '4165550000' },
    onlyUserUpdated: true,
  });
  // Neither save may reach the API while the card is still to come.
  expect(asked).toEqual([]);
});
