/*
 * Opens the page for a user without a street, types a postal code and presses the button, then
 * looks at the location in the store. Accepted codes must be stored in one form and close the
 * page; refused ones must leave the location alone and show a message.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { setDefaultLocation } from '@/state/location/actions';
import { openScreen } from '@/testing/openScreen';
import { ChangeDeliveryAddress } from './ChangeDeliveryAddress';

jest.mock('@/services/analytics/logAnalytics');

beforeEach(() => jest.useFakeTimers());

async function save(typed: string) {
  const store = await openScreen('EditDelivery', ChangeDeliveryAddress, {
    after: [setDefaultLocation()],
  });
  // The field starts with the default location's code, so finding it also proves that it was
  // filled in.
  const field = screen.getByDisplayValue('H4T 0A1');
  expect(field).toHaveProp('selectTextOnFocus', true);
  await fireEvent.changeText(field, typed);
  await fireEvent.press(screen.getByText('Save'));
  return store.getState().locationReducer.location;
}

// Small letters, outer spaces and a stray sign must all disappear.
test.each([
  ['k1a0b1', 'K1A0B1', 'ON'],
  ['  v6b 1a1 ', 'V6B1A1', 'BC'],
  ['x0a● 1a0', 'X0A1A0', 'NU'],
])('"%s" becomes the place %s in %s', async (typed, postal, region_code) => {
  expect(await save(typed)).toEqual({ postal, region_code, country_code: 'CA' });
  // The page beneath is in sight again, so the editor has closed.
  expect(screen.getByText('Page MainTabs')).toBeVisible();
});

test.each([
  ['  ', 'This field is required'],
  ['D1A 1A1', 'Please enter a valid postal code'],
])('"%s" is refused', async (typed, message) => {
  // Still the default code: nothing was stored.
  expect(await save(typed)).toMatchObject({ postal: 'H4T 0A1' });
  expect(screen.getByText(message)).toBeVisible();
});
