/*
 * Mounts the address step of a reactivation with a preset user and address, edits or presses, and
 * checks which step opens, what is sent and which first date the store holds. Replies are keyed by
 * method and path and are set up before the screen opens. The close and navigation mocks are
 * shared, so their calls are cleared before every test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { toast } from '@/services/toast';
import { setFirstDate, setPastSubscriptionInfo } from '@/state/upsell/actions';
import { saveUserAddress, setUser } from '@/state/user/actions';
import { formatAddressToCamelCase } from '@/state/user/address';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { anAddress, aUser } from '@/testing/aUser';
import { inReactivation } from '@/testing/inReactivation';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi } from '@/testing/mockApi';
import { DeliveryInfo } from './DeliveryInfo';
import { ReactivationUpdateAddress } from './ReactivationUpdateAddress';

/**
 * Jest lifts jest.mock above the imports and lets its factory use outer variables only if their
 * names start with "mock". The value is read when the hook is called, by which time it has been
 * set.
 */
const mockOpenAccount = jest.fn();
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/hooks/navigation', () => ({ useAccountNavigation: () => mockOpenAccount }));

const UNSERVED = 'postal-code-provided-unsupported-for-delivery';
const AREA = 'GET /delivery/available-cycles/v2/L4W%201A1';
const close = jest.fn();

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  await AsyncStorage.clear();
});

function open() {
  // The id comes last so that it is 31 whatever the spreads contain, which matches PATCH
  // /address/31.
  const known = { ...aUser(), ...formatAddressToCamelCase(anAddress()), id: 31 };
  const Form = () => <DeliveryInfo defaultAddressData={known} handleSubmitRedirect={close} />;
  return openScreen('EditDelivery', Form, {
    after: [setUser(aUser()), saveUserAddress(anAddress())],
    middlewares: [fetchMiddleware],
  });
}

test('a new phone number closes the step and leads to the card, with nothing sent', async () => {
  // Both saves have a reply ready, so the empty list at the end shows that neither was attempted.
  const asked = mockApi({ 'PATCH /user/7': [200], 'PATCH /address/31': [200] });
  await open();
  await fireEvent.changeText(screen.getByTestId('input__text-phone'), '4165550000');
  await fireEvent.press(screen.getByText('Continue'));
  await waitFor(() =>
    expect(mockOpenAccount).toHaveBeenCalledWith('ReactivationUpdatePayment', {
      directToEditScreen: true,
      isAddressValidation: true,
    }),
  );
  expect(close).toHaveBeenCalledTimes(1);
  expect(asked).toEqual([]);
});

test('a place that is not served is refused by a quick press too, and marks no other', async () => {
  mockApi({ [AREA]: [{ status: 400, body: { entityError: { errors: [UNSERVED] } } }] });
  await open();
  await fireEvent.changeText(screen.getByTestId('input__text-postalCode'), 'L4W 1A1');
  await fireEvent.press(screen.getByText('Continue'));
  await screen.findByText('Unsupported address');
  expect(close).not.toHaveBeenCalled();
  // One changed character is enough to remove the message, since the refusal holds for L4W 1A1 and
  // not for the field.
  await fireEvent.changeText(screen.getByTestId('input__text-postalCode'), 'L4W 1A2');
  expect(screen.queryByText(/^Unsupported/)).toBeNull();
});

test('a customer who leaves during the check is told that the card is still needed', async () => {
  const told = jest.spyOn(toast, 'show');
  mockApi({ [AREA]: [{ body: [{ delivery_date: '2024-05-06' }] }] });
  const arrive = holdReplies();
  await open();
  await fireEvent.changeText(screen.getByTestId('input__text-postalCode'), 'L4W 1A1');
  await fireEvent.press(screen.getByText('Continue'));
  // The order matters: the reply must still be held back here, so that the check ends with the
  // step already gone.
  await screen.unmount();
  arrive();
  await waitFor(() => expect(told).toHaveBeenCalledTimes(1));
  expect(told.mock.calls[0]?.[0].text).toMatch(/^We’ll save your new details once/);
  expect(mockOpenAccount).not.toHaveBeenCalled();
});

describe('the first date', () => {
  const [MONDAY, TUESDAY, WEDNESDAY] = ['2060-05-10', '2060-05-11', '2060-05-12'];
  const HOME = 'GET /delivery/available-cycles/v2/M5V%202T6';
  // Wednesday is left out, so it can stand for a closed date, and a past Friday delivery finds no
  // matching weekday.
  const OFFERED = [MONDAY, TUESDAY].map((delivery_date) => ({ delivery_date }));

  // The columns are the title, the weekday of the past subscription, the date stored before, the
  // date pressed and the date stored after saving. In the second row Monday is pressed against a
  // past Tuesday, so 2060-05-10 is stored.
  test.each([
    ['as it follows by itself, chooses none', 'TUESDAY', undefined, undefined, undefined],
    ['pressed in the form, chooses that', 'TUESDAY', undefined, MONDAY, MONDAY],
    ['in place of one that has closed, leaves that', 'TUESDAY', WEDNESDAY, undefined, WEDNESDAY],
    [
      'in place of a weekday that is not served, chooses none',
      'FRIDAY',
      undefined,
      undefined,
      undefined,
    ],
  ])('%s', async (_, delivery_day, before, pressed, chosen) => {
    mockApi({
      [HOME]: [{ body: OFFERED }],
      'PATCH /user/7': [{ body: aUser() }],
      'PATCH /address/31': [{ body: anAddress() }],
    });
    const known = { ...aUser(), ...formatAddressToCamelCase(anAddress()), id: 31 };
    const form = { ...known, phone: '5145551234', deliveryDay: pressed };
    const { getState } = await openScreen(
      'EditDelivery',
      inReactivation(() => (
        <DeliveryInfo isEditing defaultAddressData={form} handleSubmitRedirect={close} />
      )),
      {
        after: [
          setUser(aUser({ addresses: [anAddress()] })),
          setPastSubscriptionInfo({ id: 9, state: 'CANCELLED', delivery_day }),
          setFirstDate('reactivation', before),
        ],
        middlewares: [fetchMiddleware],
      },
    );
    const choice = () => getState().upsellReducer.choices.reactivation.firstDate;
    // Matches "(May 10)" or "(May 11)". findByText fails on several matches, so just one such text
    // may be on the page.
    await screen.findByText(/\(May 1\d\)$/);
    // Showing a date must not store it: in the third row the store still holds 2060-05-12 here.
    expect(choice()).toBe(before);
    await fireEvent.press(screen.getByText('Update'));
    await waitFor(() => expect(close).toHaveBeenCalledTimes(1));
    expect(choice()).toBe(chosen);
  });
});

test('a step that was left open has the address of a move that was completed elsewhere', async () => {
  const store = await openScreen('EditDelivery', ReactivationUpdateAddress, {
    after: [setUser(aUser()), saveUserAddress(anAddress())],
  });
  // The screen is already open when the address changes, so the field has to follow the store and
  // not just its first value. act lets the re-render finish before the check.
  await act(async () =>
    store.dispatch(saveUserAddress(anAddress({ address_line_1: '9 Oak Street' }))),
  );
  expect(screen.getByDisplayValue('9 Oak Street')).toBeOnTheScreen();
});
