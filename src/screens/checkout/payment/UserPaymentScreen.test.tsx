/*
 * Runs the payment screen with a mocked API and with spies in place of the calls that make card
 * tokens. Most tests open it through `open`, with a customer and an old card in the store, and
 * some add an address change that waits for a card. They then type a card, save or leave, and
 * compare the requests, the store and the messages with what the customer should meet. Several
 * hold a promise open to act in the middle of a save.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import type { RootParams } from '@/navigation/routes';
import { payment } from '@/services/payment';
import { toast } from '@/services/toast';
import type { AppAction } from '@/state/contract';
import { setPendingProfileUpdate, setUserCards } from '@/state/payment/actions';
import { paymentMiddleware } from '@/state/payment/middleware';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi } from '@/testing/mockApi';
import { UserPaymentScreen } from './UserPaymentScreen';

jest.mock('@/services/crashReporter');
jest.mock('@/services/analytics/logAnalytics');

/**
 * The two cards differ in id and last digits, so a request or a text shows which of them was used.
 */
const OLD = { id: 'old', last4: '4242', name: '', exp_year: 2060, exp_month: 1 };
const NEW = { ...OLD, id: 'new', last4: '4444' };
const moved = anAddress({ address_line_1: '9 Oak Street' });

const createToken = jest.spyOn(payment, 'createCardToken');
const createWalletToken = jest.spyOn(payment, 'createWalletToken');
// The reset drops recorded calls and leftover one-time answers of the typed card's token. The
// wallet's spy is not reset here; the test that uses it does so itself.
beforeEach(() => {
  jest.spyOn(payment, 'initialise').mockResolvedValue();
  createToken.mockReset().mockResolvedValue({ token: { id: 'tok_1' } });
});

/**
 * By default the old card is already known. An empty list leaves the screen to read the card from
 * the API.
 */
const open = (params: object, known: AppAction[] = [setUserCards([OLD])]) =>
  openScreen('UserPayment', UserPaymentScreen, {
    params,
    after: [setUser(aUser({ addresses: [anAddress()] })), ...known],
    middlewares: [fetchMiddleware, paymentMiddleware],
  });

/**
 * Carries the same address that the mocked `PATCH /address/31` answers with.
 */
const MOVE = setPendingProfileUpdate({
  addressFormatted: moved,
  userFormatted: {},
  onlyAddressUpdated: true,
});
const WITH_MOVE = [setUserCards([OLD]), MOVE];

/**
 * Only the first field is awaited: the form appears once the wallet check has ended, and then all
 * its fields are there.
 */
async function typeCard() {
  await fireEvent.changeText(await screen.findByLabelText('Name on card'), 'Ann');
  await fireEvent.changeText(screen.getByLabelText('Card number'), '5555555555554444');
  await fireEvent.changeText(screen.getByLabelText('Expiry date'), '1260');
  await fireEvent.changeText(screen.getByLabelText('Security code'), '987');
}
const save = () => fireEvent.press(screen.getByTestId('update-payment-info'));

// With the expiry month at January, 2020 lies in the past and 2060 ahead.
test.each([
  [2020, true],
  [2060, false],
])('a card that is valid until %d is called expired: %s', async (exp_year, isExpired) => {
  await open({}, [setUserCards([{ ...OLD, exp_year }])]);
  await screen.findByText('**** **** **** 4242');
  const notice = screen.queryByText('Credit card ending in 4242 has expired');
  expect(notice !== null).toBe(isExpired);
});

// The replies to a call are used in turn: the first save is refused with 402, the second gets the
// new card.
test('a reactivation waits for the new card and the new address, and subscribes once', async () => {
  const asked = mockApi({
    'PATCH /card/old': [402, { body: NEW }],
    'PATCH /address/31': [{ body: moved }],
    'POST /subscription': [{ body: aSubscriber().subscriptions?.[0] }],
  });
  const store = await open(
    { directToEditScreen: true, isReactivation: true, isAddressValidation: true },
    WITH_MOVE,
  );
  await typeCard();
  await save();
  await screen.findByText('Sorry, something went wrong with your payment.');
  // After the refusal neither the address nor the subscription may have been sent.
  expect(asked).toHaveLength(1);

  await save();
  await waitFor(() => expect(screen.queryByTestId('user-payment-screen')).toBeNull());
  // The order matters: the subscription comes last and names the id from the card's reply, "new",
  // not the "old" one that was on file.
  expect(asked.slice(1)).toMatchObject([
    { call: 'PATCH /card/old' },
    { call: 'PATCH /address/31' },
    { call: 'POST /subscription', body: { card_id: 'new' } },
  ]);
  // The number as typed may go into the making of the token, but into no action.
  expect(JSON.stringify(store.actions)).not.toContain('5555555555554444');
});

test('a move that waits is taken up, and billed there', async () => {
  const asked = mockApi({
    'PATCH /card/old': [{ body: NEW }],
    'PATCH /address/31': [{ body: moved }],
  });
  await open({}, WITH_MOVE);
  await screen.findByText(/we deliver to: 9 Oak Street/);
  await typeCard();
  await save();
  await screen.findByText('**** **** **** 4444');
  // The token is made with the address of the move, not with the one the customer still has in the
  // store.
  expect(createToken.mock.calls).toMatchObject([[{ address: { line1: '9 Oak Street' } }]]);
  expect(asked).toHaveLength(2);
});

// The screen stays mounted under the checkout, out of focus, while another card reaches the store.
// That change has to close the form together with its error.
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
  // The page is covered by the checkout, so the queries must include hidden elements. Without this
  // the last check would pass even if the error were still there.
  const hidden = { includeHiddenElements: true };
  expect(screen.getByText('**** **** **** 4444', hidden)).toBeTruthy();
  expect(screen.queryByText(/went wrong with your payment/, hidden)).toBeNull();
});

test('“Cancel” closes the form, and gives up the move of who comes from its form', async () => {
  const told = jest.spyOn(toast, 'show').mockClear();
  const onClosed = jest.fn();
  // `onClosed` is what marks a visit from the address form; with it, Cancel also drops the waiting
  // change.
  const { getState } = await open({ onClosed }, WITH_MOVE);
  await screen.findByText(/we deliver to: 9 Oak Street/);
  await fireEvent.press(screen.getByText('Cancel'));
  await screen.findByText('**** **** **** 4242');
  expect(getState().paymentReducer.pendingProfileUpdate).toBeUndefined();
  expect(onClosed).toHaveBeenCalledTimes(1);
  await fireEvent.press(screen.getByText('Edit'));
  await fireEvent.press(screen.getByText('Cancel'));
  const text = 'Nothing was changed.';
  // Cancel was pressed twice, but the second time no change was waiting, so the message appears
  // once.
  expect(told.mock.calls).toEqual([[{ type: 'info', text }]]);
});

// The same waiting change as above but without `onClosed`, so Cancel only closes the form and says
// nothing.
test('“Cancel” leaves a move alone for who comes from a reminder of it', async () => {
  const told = jest.spyOn(toast, 'show').mockClear();
  const { getState } = await open({}, WITH_MOVE);
  await fireEvent.press(await screen.findByText('Cancel'));
  await screen.findByText('**** **** **** 4242');
  expect(screen.getByText(/^We’ll save your new details/)).toBeOnTheScreen();
  expect(getState().paymentReducer.pendingProfileUpdate).toBeDefined();
  expect(told).not.toHaveBeenCalled();
});

// Each row gives the moment of leaving, the status of the card's reply and the message expected.
// The message has to come although the screen is gone by then.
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
    // Kept before the spy covers it, so that a held request can still reach the mocked replies.
    const answer = global.fetch;
    const { promise: hasLeft, resolve: leave } = Promise.withResolvers<void>();
    const send = jest
      .spyOn(global, 'fetch')
      .mockImplementation((url, init) => hasLeft.then(() => answer(url, init)));
    // Here the token is held as well, so the customer leaves before any card request is made.
    if (moment !== 'sent') {
      createToken.mockImplementationOnce(() => hasLeft.then(() => ({ token: { id: 'late' } })));
    }
    const params = { directToEditScreen: true, isAddressValidation: true };
    const { getState } = await open(params, WITH_MOVE);
    await typeCard();
    await save();
    // Leaving any sooner would miss the moment under test: the token or the request must already
    // be under way.
    await waitFor(() => expect(moment === 'sent' ? send : createToken).toHaveBeenCalled());
    expect(screen.getByRole('button', { name: 'Cancel' })).toBeDisabled();
    // Unmounting comes before `leave()`, so the held answer arrives when the screen no longer
    // exists.
    await screen.unmount();
    leave();
    await waitFor(() => expect(told).toHaveBeenLastCalledWith(expect.objectContaining({ text })));
    // The move was made with the card, or still waits for one.
    const { userReducer, paymentReducer } = getState();
    // Both values are true after a 200: the address has moved and nothing waits. After a 402 both
    // are false, so the move is neither lost nor made without a card.
    expect([
      userReducer.address?.street === '9 Oak Street',
      !paymentReducer.pendingProfileUpdate,
    ]).toEqual([status === 200, status === 200]);
  },
);

test.each([
  ['typed', createToken],
  ['taken from the wallet', createWalletToken],
])('a card that is %s is not given to the next customer', async (_, create) => {
  // The spy in the row decides the path: the wallet's button, or the typed form.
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
  // The customer changes before the token arrives, all within one `act`. A save that went on would
  // then send the first customer's card under user 8.
  await act(async () => {
    dispatch({ type: 'login/CLEAR' });
    dispatch(setUser(aUser({ id: 8 })));
    isMade({ token: { id: 'late' } });
  });
  // Shows that a token was really asked for; otherwise the empty list of requests would prove
  // nothing.
  expect(create).toHaveBeenCalledTimes(1);
  expect(asked).toEqual([]);
});

test('leaving a reactivation while the card is saved keeps the card and buys nothing', async () => {
  const told = jest.spyOn(toast, 'show').mockClear();
  const asked = mockApi({
    'PATCH /card/old': [{ body: NEW }],
    'POST /subscription': [{ body: aSubscriber().subscriptions?.[0] }],
  });
  // Holds the replies until `arrive()` is called, which happens after the screen is unmounted.
  const arrive = holdReplies();
  await open({ directToEditScreen: true, isReactivation: true });
  await typeCard();
  await save();
  await screen.unmount();
  arrive();
  const text = 'An error has occurred. Please resubscribe.';
  await waitFor(() => expect(told.mock.calls).toEqual([[expect.objectContaining({ text })]]));
  // A reply for the subscription is ready, so its absence here means that it was never requested.
  expect(asked.map(({ call }) => call)).toEqual(['PATCH /card/old']);
});

test('the page is busy until the phone has said whether it has a wallet', async () => {
  const { promise: hasWallet, resolve: answer } = Promise.withResolvers<boolean>();
  // The promise stays open until `answer` is called, which keeps the check pending for the first
  // half of the test.
  const check = jest.spyOn(payment, 'isWalletSupported').mockReturnValueOnce(hasWallet);
  await open({ directToEditScreen: true });
  await waitFor(() => expect(check).toHaveBeenCalled());
  expect(screen.getByTestId('loading-indicator')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Name on card')).toBeNull();

  await act(async () => answer(false));
  expect(screen.queryByTestId('loading-indicator')).toBeNull();
  expect(screen.getByLabelText('Name on card')).toBeOnTheScreen();
});

test('a card that could not be read is not taken for none; a token that fails is told', async () => {
  // The first read fails and offers "Try again". The second finds an empty list, and only then
  // does the page offer "Add".
  const asked = mockApi({ 'GET /user/7/card': [400, { body: [] }], 'POST /card': [{ body: NEW }] });
  await open({}, []);
  await fireEvent.press(await screen.findByText('Try again'));
  await fireEvent.press(await screen.findByText('Add'));
  await typeCard();
  // Fails once; the next save gets "tok_1" from the default set before each test.
  createToken.mockRejectedValueOnce(new Error('Offline'));
  await save();
  await screen.findByText('Sorry, something went wrong with your payment.');
  await save();
  await screen.findByText('**** **** **** 4444');
  // Filtering by body leaves out the reads. One POST remains, so the failed token sent nothing,
  // and a customer without a card gets a new one instead of a PATCH.
  expect(asked.filter(({ body }) => body)).toEqual([
    { call: 'POST /card', body: { stripe_card_token: 'tok_1', user_id: 7 } },
  ]);
});
