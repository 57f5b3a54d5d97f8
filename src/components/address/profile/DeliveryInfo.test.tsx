/*
 * Opens the delivery step with a stored user and address, changes only the phone number and
 * presses Continue. It then expects the step to close and the payment screen to open without a
 * request.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { saveUserAddress, setUser } from '@/state/user/actions';
import { formatAddressToCamelCase } from '@/state/user/address';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { anAddress, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { playApi } from '@/testing/playedApi';
import { DeliveryInfo } from './DeliveryInfo';

const mockOpenAccount = jest.fn();
// Jest lifts this call above the imports, and its factory may only use outer variables whose names
// begin with "mock".
jest.mock('@/hooks/navigation', () => ({ useAccountNavigation: () => mockOpenAccount }));

beforeEach(() => jest.useFakeTimers());

test('a new phone number closes the step and leads to the card, with nothing sent', async () => {
  const asked = playApi({ 'PATCH /user/7': [200], 'PATCH /address/31': [200] });
  const close = jest.fn();
  // The address is spread over the user, and the id set last makes 31 the address's own.
  const known = { ...aUser(), ...formatAddressToCamelCase(anAddress()), id: 31 };
  await openScreen(
    'EditDelivery',
    () => <DeliveryInfo defaultAddressData={known} handleSubmitRedirect={close} />,
    {
      after: [setUser(aUser()), saveUserAddress(anAddress())],
      middlewares: [fetchMiddleware],
    },
  );
  await fireEvent.changeText(screen.getByTestId('input__text-phone'), '4165550000');
  await fireEvent.press(screen.getByText('Continue'));
  await waitFor(() =>
    expect(mockOpenAccount).toHaveBeenCalledWith('ReactivationUpdatePayment', {
      directToEditScreen: true,
      isAddressValidation: true,
    }),
  );
  expect(close).toHaveBeenCalledTimes(1);
  // Both PATCH routes have an answer ready, so an empty list shows that neither was called.
  expect(asked).toEqual([]);
});
