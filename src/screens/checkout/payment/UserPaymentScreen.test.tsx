import AsyncStorage from '@react-native-async-storage/async-storage';
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import type { RootParams } from '@/navigation/routes';
import { payment } from '@/services/payment';
import { toast } from '@/services/toast';
import type { AppAction } from '@/state/contract';
import { setUserCards } from '@/state/payment/actions';
import { paymentMiddleware } from '@/state/payment/middleware';
import {
  getLocalStorageDataByUserId,
  setLocalStorageDataByUserId,
} from '@/state/payment/pendingProfileUpdate';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi } from '@/testing/mockApi';
import { UserPaymentScreen } from './UserPaymentScreen';

jest.mock('@/services/crashReporter');
jest.mock('@/services/analytics/logAnalytics');

const OLD = { id: 'old', last4: '4242', name: '', exp_year: 2060, exp_month: 1 };
const NEW = { ...OLD, id: 'new', last4: '4444' };
const moved = anAddress({ address_line_1: '9 Oak Street' });

const createToken = jest.spyOn(payment, 'createCardToken');
const createWalletToken = jest.spyOn(payment, 'createWalletToken');
beforeEach(async () => {
  jest.spyOn(payment, 'initialise').mockResolvedValue();
  createToken.mockReset().mockResolvedValue({ token: { id: 'tok_1' } });
  await AsyncStorage.clear();
});

const open = (params: object, known: AppAction[] = [setUserCards([OLD])]) =>
  openScreen('UserPayment', UserPaymentScreen, {
    params,
    after: [setUser(aUser({ addresses: [anAddress()] })), ...known],
    middlewares: [fetchMiddleware, paymentMiddleware],
  });

const parkMove = () =>
  setLocalStorageDataByUserId(7, {
    addressFormatted: moved,
    userFormatted: {},
    onlyAddressUpdated: true,
    onlyUserUpdated: false,
  });

async function typeCard() {
  await fireEvent.changeText(await screen.findByLabelText('Name on card'), 'Ann');
  await fireEvent.changeText(screen.getByLabelText('Card number'), '5555555555554444');
  await fireEvent.changeText(screen.getByLabelText('Expiry date'), '1260');
  await fireEvent.changeText(screen.getByLabelText('Security code'), '987');
}
const save = () => fireEvent.press(screen.getByTestId('update-payment-info'));

test('a reactivation waits for the new card and the new address, and subscribes once', async () => {
  const asked = mockApi({
    'PATCH /card/old': [402, { body: NEW }],
    'PATCH /address/31': [{ body: moved }],
    'POST /subscription': [{ body: aSubscriber().subscriptions?.[0] }],
  });
  await parkMove();
  const store = await open({
    directToEditScreen: true,
    isReactivation: true,
    isAddressValidation: true,
  });
  await typeCard();
  await save();
  await screen.findByText('Sorry, something went wrong with your payment.');
  expect(asked).toHaveLength(1);

  await save();
  await waitFor(() => expect(screen.queryByTestId('user-payment-screen')).toBeNull());
  expect(asked.slice(1)).toMatchObject([
    { call: 'PATCH /card/old' },
    { call: 'PATCH /address/31' },
    { call: 'POST /subscription', body: { card_id: 'new' } },
  ]);
  expect(JSON.stringify(store.actions)).not.toContain('5555555555554444');
});

test('a move that waited while the app was closed is taken up, and billed there', async () => {
  const asked = mockApi({
    'PATCH /card/old': [{ body: NEW }],
    'PATCH /address/31': [{ body: moved }],
  });
  await parkMove();
  await open({});
  await screen.findByText(/we deliver to: 9 Oak Street/);
  await typeCard();
  await save();
  await screen.findByText('**** **** **** 4444');
  expect(createToken.mock.calls).toMatchObject([[{ address: { line1: '9 Oak Street' } }]]);
  expect(asked).toHaveLength(2);
});

test('a page that stayed open after one move asks for the card when another one waits', async () => {
  mockApi({ 'PATCH /card/old': [{ body: NEW }], 'PATCH /address/31': [{ body: moved }] });
  let navigation!: NativeStackNavigationProp<RootParams>;
  const Page = () => {
    navigation = useNavigation<typeof navigation>();
    return <UserPaymentScreen />;
  };
  await parkMove();
  await openScreen('UserPayment', Page, {
    leadsTo: ['Checkout'],
    after: [setUser(aUser({ addresses: [anAddress()] })), setUserCards([OLD])],
    middlewares: [fetchMiddleware, paymentMiddleware],
  });
  await typeCard();
  await save();
  await screen.findByText('**** **** **** 4444');
  expect(screen.queryByText(/we deliver to/)).toBeNull();

  await act(() => navigation.navigate('Checkout'));
  await parkMove();
  await act(() => navigation.popTo('UserPayment'));
  await screen.findByText(/we deliver to: 9 Oak Street/);
});

test('the refusal of one card is gone once another has been saved in the checkout', async () => {
  mockApi({ 'PATCH /card/old': [402] });
  const WithCheckout = () => {
    const navigation = useNavigation<NavigationProp<RootParams>>();
    return (
      <>
        <UserPaymentScreen />
        <Text onPress={() => navigation.navigate('Checkout')}>To the checkout</Text>
      </>
    );
  };
  const { dispatch } = await openScreen('UserPayment', WithCheckout, {
    leadsTo: ['Checkout'],
    after: [setUser(aUser({ addresses: [anAddress()] })), setUserCards([OLD])],
    middlewares: [fetchMiddleware],
  });
  await fireEvent.press(await screen.findByText('Edit'));
  await typeCard();
  await save();
  await screen.findByText('Sorry, something went wrong with your payment.');
  await fireEvent.press(screen.getByText('To the checkout'));
  await act(() => dispatch(setUserCards([NEW])));
  const hidden = { includeHiddenElements: true };
  expect(screen.getByText('**** **** **** 4444', hidden)).toBeTruthy();
  expect(screen.queryByText(/went wrong with your payment/, hidden)).toBeNull();
});

test('a move still waits after a customer leaves the card form, and is given up when they cancel', async () => {
  const told = jest.spyOn(toast, 'show').mockClear();
  const hears = (text: RegExp) =>
    waitFor(() =>
      expect(told).toHaveBeenLastCalledWith({ type: 'info', text: expect.stringMatching(text) }),
    );
  await parkMove();
  await open({ directToEditScreen: true, isAddressValidation: true });
  await screen.findByLabelText('Name on card');
  await screen.unmount();
  await hears(/^We’ll save your new details once you enter your card again/);

  await open({});
  await screen.findByText(/we deliver to: 9 Oak Street/);
  await fireEvent.press(screen.getByText('Cancel'));
  await hears(/^Your address and phone number stay as they were/);
  await screen.unmount();
  expect(await getLocalStorageDataByUserId(7)).toBeUndefined();
  expect(told).toHaveBeenCalledTimes(2);
});

test.each([
  ['made into a token', 402, 'We couldn’t save your changes. Please try again.'],
  ['sent', 402, 'We couldn’t save your changes. Please try again.'],
  ['sent', 200, 'Your information has been updated.'],
])(
  'a customer who leaves while the card is being %s hears how it ended (%d)',
  async (moment, status, text) => {
    const told = jest.spyOn(toast, 'show').mockClear();
    mockApi({
      'PATCH /card/old': [{ status, body: NEW }],
      'PATCH /address/31': [{ body: moved }],
    });
    const answer = global.fetch;
    const { promise: hasLeft, resolve: leave } = Promise.withResolvers<void>();
    const send = jest
      .spyOn(global, 'fetch')
      .mockImplementation((url, init) => hasLeft.then(() => answer(url, init)));
    if (moment !== 'sent') {
      createToken.mockImplementationOnce(() => hasLeft.then(() => ({ token: { id: 'late' } })));
    }
    await parkMove();
    const { getState } = await open({ directToEditScreen: true, isAddressValidation: true });
    await typeCard();
    await save();
    await waitFor(() => expect(moment === 'sent' ? send : createToken).toHaveBeenCalled());
    expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled();
    await screen.unmount();
    leave();
    await waitFor(() => expect(told).toHaveBeenLastCalledWith(expect.objectContaining({ text })));
    // The move was made with the card, or still waits for one.
    const isMade = getState().userReducer.address?.street === '9 Oak Street';
    expect([isMade, !(await getLocalStorageDataByUserId(7))]).toEqual([
      status === 200,
      status === 200,
    ]);
  },
);

test.each([
  ['typed', createToken],
  ['taken from the wallet', createWalletToken],
])('a card that is %s is not given to the next customer', async (_, create) => {
  const isFromWallet = create === createWalletToken;
  jest.spyOn(payment, 'isWalletSupported').mockResolvedValueOnce(isFromWallet);
  const asked = mockApi({ 'POST /card': [{ body: NEW }], 'PATCH /card/old': [{ body: NEW }] });
  const { promise: token, resolve: isMade } = Promise.withResolvers<{ token: { id: string } }>();
  create.mockReset().mockReturnValueOnce(token);
  const { dispatch } = await open({ directToEditScreen: true });
  if (isFromWallet) await fireEvent.press(await screen.findByTestId('wallet-button'));
  else {
    await typeCard();
    await save();
  }
  await act(async () => {
    dispatch({ type: 'login/CLEAR' });
    dispatch(setUser(aUser({ id: 8 })));
    isMade({ token: { id: 'late' } });
  });
  expect(create).toHaveBeenCalledTimes(1);
  expect(asked).toEqual([]);
});

test('leaving a reactivation while the card is saved keeps the card and buys nothing', async () => {
  const told = jest.spyOn(toast, 'show').mockClear();
  const asked = mockApi({
    'PATCH /card/old': [{ body: NEW }],
    'POST /subscription': [{ body: aSubscriber().subscriptions?.[0] }],
  });
  const arrive = holdReplies();
  await open({ directToEditScreen: true, isReactivation: true });
  await typeCard();
  await save();
  await screen.unmount();
  arrive();
  const text = 'An error has occurred. Please resubscribe.';
  await waitFor(() => expect(told.mock.calls).toEqual([[expect.objectContaining({ text })]]));
  expect(asked.map(({ call }) => call)).toEqual(['PATCH /card/old']);
});

test('a card that could not be read is not taken for none; a token that fails is told', async () => {
  const asked = mockApi({ 'GET /user/7/card': [400, { body: [] }], 'POST /card': [{ body: NEW }] });
  await open({}, []);
  await fireEvent.press(await screen.findByText('Try again'));
  await fireEvent.press(await screen.findByText('Add'));
  await typeCard();
  createToken.mockRejectedValueOnce(new Error('Offline'));
  await save();
  await screen.findByText('Sorry, something went wrong with your payment.');
  await save();
  await screen.findByText('**** **** **** 4444');
  expect(asked.filter(({ body }) => body)).toEqual([
    { call: 'POST /card', body: { stripe_card_token: 'tok_1', user_id: 7 } },
  ]);
});
