/*
 * Runs the whole payment step against a real store and the real fetch middleware, with the API,
 * the payment service and the clock replaced. Each test sets the replies it needs, calls `open`
 * with extra actions for the starting state, and then presses buttons as a customer would. The
 * results are read from the screen, from the list of requests that `mockApi` returns, and from
 * `moves`, which records where the step wanted to go. Replies in a list are used in turn, so their
 * order is part of a test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { logAnalytics } from '@/services/analytics/logAnalytics';
import { PurchaseContext } from '@/hooks/plan/purchase';
import { payment, type PaymentToken } from '@/services/payment';
import type { AppAction } from '@/state/contract';
import { fetchDefaultCoupon, setCoupon } from '@/state/coupon/actions';
import { setUserCards } from '@/state/payment/actions';
import { setUserCreated } from '@/state/signup/actions';
import { fetchPlanPrices, setParentPlan, setSubscription } from '@/state/upsell/actions';
import { cancelUserSubscriptionSet, setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCoupon } from '@/testing/aCoupon';
import { aPriceList, plansArrive } from '@/testing/aPlan';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import { moves, useMockFunnel } from '../testing';
import { UpsellPaymentStep } from './UpsellPaymentStep';

// Jest lifts these mocks above the imports, so the modules under test load with the replacements
// in place.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/services/analytics/logAnalytics');

/**
 * An empty list is not the same as no list: without it the step would look the card up first.
 */
const NO_CARD = setUserCards([]);
const CARD = setUserCards([{ id: 'card_1', last4: '4242', exp_year: 2099, exp_month: 1 }]);
/**
 * SAVE20 is the code that `aCoupon` gives unless told otherwise, and 7 is the id of the test
 * customer.
 */
const CHECK = 'GET /user/7/does-coupon-apply-acquisition/SAVE20';
const ON_FILE = '**** **** **** 4242';
const FAILED = 'An error has occurred. Please resubscribe.';
const REFUSED = /^Sorry, we are unable to process payment/;
const hasWallet = jest.spyOn(payment, 'isWalletSupported');
jest.spyOn(payment, 'initialise').mockResolvedValue();

// `clearAllMocks` forgets the calls but keeps the replies that were set, so the wallet's answer is
// put back to "not supported" here. Tests that need a wallet set it before `open`, because the
// check runs when the step appears.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  hasWallet.mockResolvedValue(false);
  mockApi({});
});

/**
 * The async variant lets promises settle between timers, and `act` has React render the results
 * before the test looks.
 */
const pass = (time = 100) => act(() => jest.advanceTimersByTimeAsync(time));
const cardName = () => screen.queryByLabelText('Name on card');
/**
 * Finds labels that end in "Pay", so an open wallet option counts twice: once for its name and
 * once for its mark.
 */
const walletMarks = () => screen.queryAllByLabelText(/Pay$/);
const refusal = (status: number, code: string): Reply => ({
  status,
  body: { entityError: { errors: [code] } },
});

/**
 * Waits 1.1 seconds of fake time, against 0.1 for a plain `pass`, so that the replies and what
 * follows from them are on the screen. Tests that need to look at a request under way use
 * `fireEvent` directly.
 */
async function press(name: string, role: 'button' | 'radio' = 'button') {
  await fireEvent.press(screen.getByRole(role, { name }));
  await pass(1_100);
}

/**
 * Begins with a customer who has an address and with one plan on sale. The extra actions come last
 * in the list, so they can build on these two or replace what they set.
 */
async function open(...more: AppAction[]) {
  const after = [
    setUser(aUser({ addresses: [anAddress()] })),
    plansArrive(['classic_2_3']),
    ...more,
  ];
  // "Back" stands outside the step, as it does not belong to it; its handler comes from the same
  // mock funnel as the step's own props.
  const Step = () => {
    const funnel = useMockFunnel();
    return (
      <PurchaseContext value="signup">
        <Text onPress={funnel.goBack}>Back</Text>
        <UpsellPaymentStep {...funnel} />
      </PurchaseContext>
    );
  };
  const store = await openScreen('Upsell', Step, { after, middlewares: [fetchMiddleware] });
  await pass();
  return store;
}

// Subscription 90 is in the store from the start and has been cancelled. The first press gets a
// 400 and must not go on because of it; the second creates 91 and goes on once.
test("only the step's own subscription leads on, not one that succeeded earlier", async () => {
  mockApi({ 'POST /subscription': [400, { body: { id: 91 } }] });
  await open(CARD, setSubscription({ id: 90, state: 'ACTIVE' }), cancelUserSubscriptionSet());
  expect(screen.getByText(ON_FILE)).toBeOnTheScreen();
  await press('Subscribe');
  expect(screen.getByText(FAILED)).toBeOnTheScreen();
  expect(moves.goToNext).not.toHaveBeenCalled();

  await press('Subscribe');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  expect(jest.mocked(logAnalytics).mock.calls.filter(([name]) => name === 'flex_upsell')).toEqual([
    ['flex_upsell', 'flex-subscribe-success', 'Subscription Success'],
  ]);
});

// The first three replies are a verdict, so the code is taken away and `codeLeft` is empty. A lost
// or empty answer says nothing about the code, so SAVE20 stays and the customer can try again. In
// none of the five is a subscription requested, although a reply for it is ready.
test.each<[string, Reply, string]>([
  ['a reason', { body: aCoupon({ is_valid: false, error: 'coupon-expired' }) }, ''],
  ['no reason', { body: aCoupon({ is_valid: false }) }, ''],
  ['a refusal', refusal(400, 'dual-count-above-threshold'), ''],
  ['no answer', 'lost', 'SAVE20'],
  ['an empty answer', 200, 'SAVE20'],
])('a coupon check that ends with %s', async (_, reply, codeLeft) => {
  const asked = mockApi({ [CHECK]: [reply], 'POST /subscription': [{ body: { id: 91 } }] });
  const store = await open(CARD, setCoupon(aCoupon()));
  await press('Subscribe');
  expect(
    screen.getByText(codeLeft ? FAILED : 'We had to remove the code SAVE20'),
  ).toBeOnTheScreen();
  expect(store.getState().couponReducer.latestCouponApplied.code).toBe(codeLeft);
  expect(asked.map(({ call }) => call)).toEqual([CHECK]);
});

// The 409 alone does not change the page. The customer that is read afterwards has a subscription,
// and that makes the step show the notice in place of the form.
test('a customer who has subscribed on another phone is told so, instead of “Try again”', async () => {
  mockApi({
    'POST /subscription': [refusal(409, 'subscription-already-exists')],
    'GET /user': [{ body: aSubscriber() }],
  });
  await open(CARD);
  await press('Subscribe');
  expect(screen.getByText('You already have a subscription')).toBeOnTheScreen();
});

// The first opening asks once and finds no card. The second customer was created during this
// sign-up, so the card fields appear without a request and the count stays at 1.
test('the card is only looked up for customers who had an account before', async () => {
  const asked = mockApi({ 'GET /user/7/card': [{ body: [] }] });
  await open();
  await screen.unmount();
  expect(asked).toHaveLength(1);
  await open(setUserCreated({ user: { id: 7 } }, {}));
  expect(cardName()).toBeOnTheScreen();
  expect(asked).toHaveLength(1);
});

// The refusal opens the form, which takes "Subscribe" away, so the same card can't be charged
// again by a second press. Without a wallet the card fields show at once; with one, an option is
// already picked and the fields stay hidden.
test.each([false, true])(
  'a refused card is charged again only once it stands there again, with a wallet: %s',
  async (isSupported) => {
    hasWallet.mockResolvedValue(isSupported);
    const asked = mockApi({ 'POST /subscription': [refusal(400, 'expired_card')] });
    await open(CARD);
    expect(walletMarks()).toHaveLength(isSupported ? 1 : 0);
    expect(screen.queryByText('Credit Card')).toBeNull();
    await press('Subscribe');
    expect(screen.getByText(/because it has expired/)).toBeOnTheScreen();
    expect(screen.queryAllByRole('radio', { checked: true })).toHaveLength(isSupported ? 1 : 0);
    expect(!!cardName()).toBe(!isSupported);
    // The option's name, and its mark.
    expect(walletMarks()).toHaveLength(isSupported ? 2 : 0);
    expect(screen.queryByRole('button', { name: 'Subscribe' })).toBeNull();
    await press('Cancel');
    expect(screen.getByText(ON_FILE)).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Subscribe' })).toBeOnTheScreen();
    // Closing the form made the step forget the refusal, so the message must not come back with
    // the fields.
    await press('Edit: Payment');
    expect(screen.queryByText(/because it has expired/)).toBeNull();
    expect(screen.queryByRole('button', { name: 'Subscribe' })).toBeNull();
    expect(asked).toHaveLength(1);
  },
);

// The first 400 answers the opening, the second the first "Try again", and the third reply brings
// the card. Until then there is nothing to charge, so "Subscribe" is missing, but the form for
// another card can be opened.
test('a card that can’t be read is not taken for none, and another can be given', async () => {
  const card = { id: 'card_1', last4: '4242', exp_year: 2099, exp_month: 1 };
  mockApi({ 'GET /user/7/card': [400, 400, { body: [card] }] });
  await open();
  expect(screen.getByText('We couldn’t load your card')).toBeOnTheScreen();
  expect(cardName()).toBeNull();
  await press('Edit: Payment');
  expect(cardName()).toBeOnTheScreen();
  await press('Cancel');
  await press('Try again');
  expect(screen.getByText('We couldn’t load your card')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Subscribe' })).toBeNull();
  await press('Try again');
  expect(screen.getByText(ON_FILE)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Subscribe' })).toBeOnTheScreen();
});

test('the old card is not charged while another takes its place, though its form was left', async () => {
  // The token stays pending until `resolve` is called, which keeps the save under way while the
  // form is left.
  const { promise: token, resolve } = Promise.withResolvers<PaymentToken>();
  jest.spyOn(payment, 'createCardToken').mockReturnValue(token);
  mockApi({ 'PATCH /card/card_1': [{ body: { id: 'card_1', last4: '4444' } }] });
  await open(CARD);
  await press('Edit: Payment');
  await fireEvent.changeText(screen.getByLabelText('Name on card'), 'Ann');
  await fireEvent.changeText(screen.getByLabelText('Card number'), '5555555555554444');
  await fireEvent.changeText(screen.getByLabelText('Expiry date'), '1260');
  await fireEvent.changeText(screen.getByLabelText('Security code'), '987');
  await press('Save');
  // From here 4242 is about to be replaced by 4444. Showing it, or offering "Subscribe", would let
  // the customer pay with a card they have just given up.
  await fireEvent.press(screen.getByText('Back'));
  expect(screen.queryByText(ON_FILE)).toBeNull();
  expect(screen.getByText('Subscribe')).not.toBeVisible();
  await act(async () => resolve({ token: { id: 'token' } }));
  await pass();
  expect(screen.getByText('**** **** **** 4444')).toBeOnTheScreen();
  expect(screen.getByText('Subscribe')).toBeVisible();
});

// With no plan to buy, `selectOffer` gives `notSold`. The press on "Subscribe" sends nothing, and
// the price card's place is taken by the button that leads to the plans.
test('a plan without a size is not bought, and leads back to the plans', async () => {
  const asked = mockApi({ 'POST /subscription': [400] });
  await open(CARD, setParentPlan('Ready-to-eat'));
  await press('Subscribe');
  await press('Choose another plan');
  expect(moves.goToStep).toHaveBeenCalledWith('myPlan');
  expect(asked).toEqual([]);
});

test('a wallet is chosen first; the card takes its place, and keeps it and what is typed', async () => {
  hasWallet.mockResolvedValue(true);
  await open(NO_CARD);
  expect(screen.getByRole('radio', { name: 'Google Pay' })).toBeChecked();
  expect(cardName()).toBeNull();
  await press('Credit Card', 'radio');
  // Kept to compare by identity below: the same element after a second press means that the fields
  // were not mounted anew, which would lose what was typed.
  const field = cardName();
  await press('Credit Card', 'radio');
  expect(screen.getByRole('radio', { checked: true })).toHaveAccessibleName('Credit Card');
  expect(cardName()).toBe(field);
  // The second press on the card adds no entry, because it was chosen already. The middle
  // argument, the action, is skipped.
  expect(jest.mocked(logAnalytics).mock.calls.map(([name, , label]) => [name, label])).toEqual([
    ['payment_method_initial', 'credit-card'],
    ['payment_method_initial', 'googlePay'],
    ['payment_method_change', 'credit-card'],
  ]);
});

// A press on the wallet both saves the card and subscribes, so the customer would have no chance
// to see a price that arrives in between.
test('the wallet, which subscribes at once, waits until the offer has loaded', async () => {
  hasWallet.mockResolvedValue(true);
  jest.spyOn(payment, 'createWalletToken').mockResolvedValue({ token: { id: 'token' } });
  const asked = mockApi({
    'POST /card': [{ body: { id: 'card_1', last4: '4242' } }],
    'POST /subscription': [{ body: { id: 91 } }],
  });
  const store = await open(NO_CARD);
  // Holds the default coupon's reply until `arrive` is called. Meanwhile the coupon is awaited and
  // the offer counts as `pricing`.
  const arrive = holdReplies('/coupon/default');
  await act(async () => store.dispatch(fetchDefaultCoupon('CURATED')));
  await fireEvent.press(screen.getByTestId('wallet-button'));
  await pass();
  expect(asked).toEqual([]);

  await act(async () => arrive());
  await pass();
  await fireEvent.press(screen.getByTestId('wallet-button'));
  await pass();
  expect(asked.map(({ call }) => call)).toEqual(['POST /card', 'POST /subscription']);
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  const saves = jest
    .mocked(logAnalytics)
    .mock.calls.filter(([, action]) => action === 'flex-payment-success');
  expect(saves).toHaveLength(1);
});

// The wallet replaces the card on file, so it sends a PATCH, and then its subscription fails.
// "Subscribe" goes on with 4444 and does not save it again: one PATCH and two POSTs make the three
// requests.
test('what the wallet began and could not end goes on with its card', async () => {
  hasWallet.mockResolvedValue(true);
  jest.spyOn(payment, 'createWalletToken').mockResolvedValue({ token: { id: 'token' } });
  const asked = mockApi({
    'PATCH /card/card_1': [{ body: { id: 'card_1', last4: '4444' } }],
    'POST /subscription': [400, { body: { id: 91 } }],
  });
  await open(CARD);
  await press('Edit: Payment');
  await fireEvent.press(screen.getByTestId('wallet-button'));
  await pass();
  expect(screen.getByText(FAILED)).toBeOnTheScreen();
  expect(screen.getByText('**** **** **** 4444')).toBeOnTheScreen();
  await press('Subscribe');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  expect(asked).toHaveLength(3);
});

// The wallet's card is saved before the charge is refused, so it is on file in both cases, by POST
// for the first customer and by PATCH for the second. "Back" must show 4444, not the empty form or
// the old 4242.
test.each([
  ['had none before', NO_CARD],
  ['had one', CARD],
])('“Back” leads a customer who %s from a refused card to the one on file', async (_, before) => {
  hasWallet.mockResolvedValue(true);
  jest.spyOn(payment, 'createWalletToken').mockResolvedValue({ token: { id: 'token' } });
  const saved = { body: { id: 'card_1', last4: '4444' } };
  mockApi({
    'POST /card': [saved],
    'PATCH /card/card_1': [saved],
    'POST /subscription': [refusal(400, 'stripe-card-declined')],
  });
  await open(before);
  // Without a card the form is open from the start; with one it has to be opened to reach the
  // wallet button.
  if (before === CARD) await press('Edit: Payment');
  await fireEvent.press(screen.getByTestId('wallet-button'));
  await pass();
  expect(screen.getByText(REFUSED)).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Back'));
  expect(screen.getByText('**** **** **** 4444')).toBeOnTheScreen();
  await press('Edit: Payment');
  expect(screen.queryByText(REFUSED)).toBeNull();
});

const MINE: Reply = { body: aCoupon({ code: 'MINE' }) };

// The flag picks the wallet or "Subscribe", the reply is the verdict on the second check, and the
// last value is the coupon that the purchase should carry.
test.each<[string, boolean, Reply, { coupon_code?: string }]>([
  ['“Subscribe”, and buys with a good one', false, MINE, { coupon_code: 'MINE' }],
  ['“Subscribe”, and buys without a refused one', false, refusal(400, 'coupon-expired'), {}],
  ['the wallet, and buys with a good one', true, MINE, { coupon_code: 'MINE' }],
  ['the wallet, and buys without a refused one', true, refusal(400, 'coupon-expired'), {}],
])('a typed code is checked before %s', async (_, isWallet, verdict, bought) => {
  hasWallet.mockResolvedValue(isWallet);
  const pay = jest.spyOn(payment, 'createWalletToken').mockClear();
  pay.mockResolvedValue({ token: { id: 'token' } });
  const check = 'GET /coupon/is-valid/MINE';
  const asked = mockApi({
    // After the first one, nobody knows whether the code is good.
    [check]: ['lost', verdict],
    'GET /user/7/does-coupon-apply-acquisition/MINE': [MINE],
    'POST /card': [{ body: { id: 'card_1', last4: '4242' } }],
    'POST /subscription': [{ body: { id: 91 } }],
  });
  await open(isWallet ? NO_CARD : CARD);
  const buy = async () => {
    const button = isWallet ? screen.getByTestId('wallet-button') : screen.getByText('Subscribe');
    await fireEvent.press(button);
    await pass(1_100);
  };
  await press('Apply a coupon');
  // The spaces are there on purpose: the request must ask for MINE without them.
  await fireEvent.changeText(screen.getByLabelText('Enter a promo code'), ' MINE ');
  await buy();
  // The first press gets no answer and the second gets the verdict. Neither buys, so the customer
  // sees what the code does to the price before the third press.
  await buy();
  expect(asked.map(({ call }) => call)).toEqual([check, check]);
  expect(pay).not.toHaveBeenCalled();

  await buy();
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  // The purchase is the last request. Without a coupon the value is undefined, which `toEqual`
  // treats as equal to a missing key, so `{}` matches.
  const { coupon_code } = Object(asked.at(-1)?.body);
  expect({ coupon_code }).toEqual(bought);
});

// Held prices make the offer `pricing`, which disables the wallet. Once they arrive, one press
// reaches it, and the "Canceled" answer ends the test there without a card or a purchase.
test('the wallet stays closed while the price with the customer’s own code is awaited', async () => {
  hasWallet.mockResolvedValue(true);
  const pay = jest.spyOn(payment, 'createWalletToken').mockClear();
  pay.mockResolvedValue({ error: { code: 'Canceled' } });
  mockApi({ 'GET /plan': [{ body: aPriceList('classic_2_3') }] });
  const { dispatch } = await open(NO_CARD, setCoupon(aCoupon(), undefined, { isEntered: true }));
  const arrive = holdReplies('/plan');
  await act(async () => dispatch(fetchPlanPrices({ couponCode: 'SAVE20' })));
  await fireEvent.press(screen.getByTestId('wallet-button'));
  await pass();
  expect(pay).not.toHaveBeenCalled();

  await act(async () => arrive());
  await pass();
  await fireEvent.press(screen.getByTestId('wallet-button'));
  await pass();
  expect(pay).toHaveBeenCalledTimes(1);
});

// A rejected check counts as having no wallet, so the card fields open instead of an error or an
// endless placeholder.
test('a wallet check that fails leaves the card', async () => {
  hasWallet.mockRejectedValue(new Error('No such module'));
  await open(NO_CARD);
  expect(cardName()).toBeOnTheScreen();
});

test('a wallet check that hangs is not waited for, and its late answer changes nothing', async () => {
  hasWallet.mockReturnValue(new Promise((resolve) => setTimeout(() => resolve(true), 20_000)));
  await open(NO_CARD);
  expect(screen.getByTestId('payment-options-skeleton')).toBeOnTheScreen();
  await pass(4_000);
  await fireEvent.changeText(screen.getByLabelText('Name on card'), 'Ann');
  await pass(20_000);
  expect(screen.queryByRole('radio')).toBeNull();
  expect(cardName()).toHaveDisplayValue('Ann');
});
