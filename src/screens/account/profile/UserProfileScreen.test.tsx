/*
 * Renders the profile screen with user records that actions put in the store, and checks what a
 * customer reads there. The cases cover a full record, a record that has not arrived or could not
 * be loaded, and one whose name and address are only half filled in.
 */
import { act, screen, userEvent } from '@testing-library/react-native';

import { setUser, setUserAnonymous, setUserError } from '@/state/user/actions';
import type { ApiUser } from '@/state/user/types';
import { anAddress, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { UserProfileScreen } from './UserProfileScreen';

/**
 * A route named in `leadsTo` shows up as text, such as "Page EditDelivery", which makes the
 * navigation visible to a test.
 */
const open = (user: Partial<ApiUser>) =>
  openScreen('Login', UserProfileScreen, {
    after: [setUser(aUser(user))],
    leadsTo: ['EditDelivery'],
  });

test('shows who gets the boxes and where, and leads to the editor', async () => {
  await open({
    addresses: [
      anAddress({ special_instructions: 'Ring twice', building_type: 'apartment-without-doorman' }),
    ],
  });
  for (const line of [
    'Ann Tremblay',
    '(514) 555-1234',
    '12 Maple Street\nToronto, ON, M5V 2T6',
    'Apartment without doorman',
    'Ring twice',
    'ann@example.com',
  ]) {
    expect(screen.getByText(line)).toBeOnTheScreen();
  }
  await userEvent.press(screen.getByRole('button', { name: 'Edit: Delivery Address' }));
  expect(screen.getByText('Page EditDelivery')).toBeOnTheScreen();
});

test('after signing in, the address is not called missing before the record has loaded', async () => {
  const { dispatch } = await openScreen('Login', UserProfileScreen, {
    after: [setUserAnonymous(false)],
  });
  // The customer counts as signed in, but there is no record yet, so nothing may be said about its
  // fields.
  expect(screen.queryByText('Not available')).toBeNull();
  await act(() => dispatch(setUserError({ message: 'Offline' })));
  expect(screen.getByRole('button', { name: 'Try again' })).toBeOnTheScreen();
  await act(() => dispatch(setUser(aUser())));
  expect(screen.getByRole('button', { name: 'Add: Delivery Address' })).toBeOnTheScreen();
});

test('half a name and half an address count as none', async () => {
  await open({
    last_name: '',
    phone: '',
    email: undefined,
    addresses: [anAddress({ province_code: '', building_type: undefined })],
  });
  // Five lines of the address card (name, phone, address, residence, instructions) and the one for
  // the email make six.
  expect(screen.getAllByText('Not available')).toHaveLength(6);
  expect(screen.getByRole('button', { name: 'Add: Delivery Address' })).toBeOnTheScreen();
});
