/*
 * Runs the reactivation page and its steps on a filled store with a mocked API, so that a press
 * passes through hooks, reducers and middleware before anything is checked. `play` sets the
 * replies and returns a reader of the subscriptions sent, `open` renders a page for a former
 * subscriber, and `reactivate` presses the button once it can be pressed. Replies have to be set
 * before the page opens, because opening it already asks for the card and the dates.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { toast } from '@/services/toast';
import type { AppAction } from '@/state/contract';
import { fetchDefaultCoupon, setCoupon } from '@/state/coupon/actions';
import {
  selectPlan,
  setFirstDate,
  setPastSubscriptionInfo,
  setPlanPricesError,
  setSelectedPlan,
  setSubscription,
} from '@/state/upsell/actions';
import { couponMiddleware } from '@/state/coupon/middleware';
import { selectCouponInForce } from '@/state/coupon/selectors';
import { selectFirstDate } from '@/state/upsell/firstDate';
import { selectOwnPlan } from '@/state/upsell/ownPlan';
import { setPendingProfileUpdate, setUserCards } from '@/state/payment/actions';
import { setUser, setUserError } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCoupon } from '@/testing/aCoupon';
import { aPlan, plansArrive } from '@/testing/aPlan';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import { readyMealsAreSoldIn } from '@/testing/readyMeals';
import { ReactivationScreen } from './ReactivationScreen';
import { ReactivationPlanSelectionScreen } from './steps/ReactivationPlanSelectionScreen';
import { ReactivationUpdatePayment } from './steps/ReactivationUpdatePayment';

/**
 * Jest lifts jest.mock above this line and lets its factory use an outer variable only if the name
 * begins with "mock". The inner arrow reads it when the hook is called, by which time it has its
 * value.
 */
const mockOpenInAccount = jest.fn();
jest.mock('@/hooks/navigation', () => ({ useAccountNavigation: () => mockOpenInAccount }));
jest.mock('@/services/analytics/logAnalytics');
jest.mock('@/services/crashReporter');

/**
 * The far year keeps the card valid whenever the tests run; the case of an expired card replaces
 * it with 2020.
 */
const CARD = { id: 'card', last4: '4242', exp_year: 2060, exp_month: 1 };
/**
 * For a customer who wishes Tuesdays, May 11 is the nearest match, and May 18 is what remains when
 * the first two dates close.
 */
const [MONDAY, TUESDAY, NEXT_TUESDAY] = ['2060-05-10', '2060-05-11', '2060-05-18'];
const CYCLES = [MONDAY, TUESDAY, NEXT_TUESDAY].map((delivery_date) => ({ delivery_date }));
/**
 * The weekday of the old subscription counts as the wish for the new first box.
 */
const cancelled = (weekday: string) =>
  setPastSubscriptionInfo({
    id: 9,
    state: 'CANCELLED',
    create_payload: { delivery_day: weekday },
  });
/**
 * The postal code has to match the one in the mocked route for the dates. No plan is chosen here;
 * the tests then find classic_2_4 as the customer's own.
 */
const FORMER = [
  setUser(aUser({ addresses: [anAddress({ postal_code: 'M5V2T6' })] })),
  cancelled('TUESDAY'),
  plansArrive(['classic_2_4', 'heatneat_1_6', 'heatneat_1_8']),
];

/** The subscription is refused, so that the screen stays open. */
function play(cards = [CARD], answers: readonly Reply[] = [400], dates = CYCLES) {
  // One reply to a route is enough for several calls: the dates are asked for when the page opens
  // and again just before the purchase.
  const asked = mockApi({
    'GET /user/7/card': [{ body: cards }],
    'GET /delivery/available-cycles/v2/M5V2T6': [{ body: dates }],
    'POST /subscription': answers,
  });
  // Filters at the moment it is called, so it also sees requests made after `play` has returned.
  return () => asked.filter(({ call }) => call === 'POST /subscription').map(({ body }) => body);
}

/**
 * The extra actions come after FORMER and can therefore override it, for example with a user who
 * has no address.
 */
const open = (after: readonly AppAction[] = [], page = ReactivationScreen) =>
  openScreen('EditDelivery', page, {
    after: [...FORMER, ...after],
    middlewares: [fetchMiddleware],
  });

const ON_FILE = '**** **** **** 4242';

async function reactivate() {
  // The button is disabled while the card, the price or a coupon is pending, and a press on it
  // would then be lost without an error.
  await waitFor(() => expect(screen.getByTestId('reactivate-button')).toBeEnabled());
  await fireEvent.press(screen.getByText('Reactivate'));
}

// The mock is shared by the whole file, and the tests compare its full list of calls.
beforeEach(() => mockOpenInAccount.mockClear());

test('the success of an earlier request confirms nothing', async () => {
  const bought = play();
  // This is the state of a request, not the user record, so the page must still offer the
  // purchase.
  await open([setSubscription({ id: 9, state: 'ACTIVE' })]);
  await screen.findByText(ON_FILE);
  expect(screen.getByText('Reactivate')).toBeVisible();
  expect(bought()).toEqual([]);
});

// The old weekday is TUESDAY, so without a choice the first date is May 11. A choice made for the
// reactivation moves it to May 18; the same choice made in the sign-up leaves it at May 11, since
// each kind of purchase keeps its own.
test.each([
  ['none was chosen', [], TUESDAY],
  ['a later one was chosen', [setFirstDate('reactivation', NEXT_TUESDAY)], NEXT_TUESDAY],
  ['another was chosen in the sign-up', [setFirstDate('signup', NEXT_TUESDAY)], TUESDAY],
])('the card is sent, and a first date that is on offer, when %s', async (_, before, date) => {
  const bought = play();
  await open(before);
  await reactivate();
  // The message ends the attempt, so the request has been recorded by the time the bodies are
  // read.
  await screen.findByText('An error has occurred. Please resubscribe.');
  expect(bought()).toMatchObject([
    { card_id: 'card', delivery_day: 'TUESDAY', initial_cycle_date: date },
  ]);
});

test.each<[string, Reply]>([
  ['Your subscription has started.', { body: { id: 90 } }],
  ['An error has occurred. Please resubscribe.', 400],
])('a customer who leaves before the first answer sees at the end: %s', async (text, reply) => {
  // A second spyOn on the same method returns the existing spy, so the calls of the row before
  // have to be cleared.
  const told = jest.spyOn(toast, 'show').mockClear();
  const bought = play([CARD], [reply]);
  await open();
  await screen.findByText(ON_FILE);
  // From here on replies are held back until `arrive` is called. The card is already on the page,
  // so what waits is the work that the press starts.
  const arrive = holdReplies();
  await reactivate();
  // The page goes away while the first request is still open; the purchase has to be finished
  // without it.
  await screen.unmount();
  arrive();
  // Exactly one toast may appear, as the page that would have shown the outcome no longer exists.
  await waitFor(() => expect(told.mock.calls).toEqual([[expect.objectContaining({ text })]]));
  expect(bought()).toMatchObject([{ card_id: 'card', initial_cycle_date: TUESDAY }]);
});

test('a customer who has subscribed on another phone is told so, not that the card failed', async () => {
  mockApi({
    'GET /user/7/card': [{ body: [CARD] }],
    'GET /delivery/available-cycles/v2/M5V2T6': [{ body: CYCLES }],
    'POST /subscription': [{ status: 409, body: {} }],
    'GET /user': [{ body: aSubscriber() }],
  });
  // The 409 comes without a reason. The user record read afterwards is that of a subscriber, and
  // this is what replaces the page with the notice.
  await open();
  await reactivate();
  await screen.findByText('You already have a subscription');
  expect(screen.queryByText('Reactivate')).toBeNull();
});

test('a failure does not wait beside the card that is changed because of it', async () => {
  play();
  const { getState } = await open();
  await reactivate();
  await screen.findByText(/went wrong with your payment/);
  // The links to edit come in the order of the page, and the card's is the last.
  const editCard = screen.getAllByText('Edit').at(-1);
  if (editCard) await fireEvent.press(editCard);
  expect(mockOpenInAccount.mock.calls).toEqual([['ReactivationUpdatePayment']]);
  expect(screen.queryByText(/went wrong with your payment/)).toBeNull();
  // The failure has to leave the store as well; otherwise it would be back when the customer
  // returns from the card step.
  expect(getState().upsellReducer.flex?.error).toBeUndefined();
});

test('a card that could not be read is shown before anybody pays with it', async () => {
  // The first reading of the card fails and the second succeeds.
  const asked = mockApi({
    'GET /user/7/card': [400, { body: [CARD] }],
    'GET /delivery/available-cycles/v2/M5V2T6': [{ body: CYCLES }],
    'POST /subscription': [400],
  });
  const bought = () => asked.filter(({ call }) => call === 'POST /subscription');
  await open();
  await screen.findByText('We couldn’t load your card');
  // This press gets the card by the second reply, but the customer has not seen it before, so it
  // only shows the number. The purchase takes another press.
  await reactivate();
  await screen.findByText(ON_FILE);
  expect(bought()).toEqual([]);
  await reactivate();
  await screen.findByText(/went wrong with your payment/);
  expect(bought()).toMatchObject([{ body: { card_id: 'card' } }]);
});

test('a card that the subscription refuses is told in the words of the sign-up', async () => {
  // The second reply is a plain 400, so that the next attempt fails for a different reason and the
  // words of the first must disappear.
  const refusal = { status: 402, body: { entityError: { errors: ['insufficient_funds'] } } };
  play([CARD], [refusal, 400]);
  await open();
  await reactivate();
  await screen.findByText('We cannot process your card due to insufficient funds.');
  expect(screen.queryByText('An error has occurred. Please resubscribe.')).toBeNull();

  // A new attempt clears the earlier refusal before its own outcome is shown.
  await reactivate();
  await screen.findByText('An error has occurred. Please resubscribe.');
  expect(screen.queryByText(/insufficient funds/)).toBeNull();
});

test('a code that the subscription refuses is taken off, and the next try goes without it', async () => {
  // The refusal names the coupon as the reason, so the payment must not be blamed for it.
  const refusal = { status: 400, body: { entityError: { errors: ['coupon-expired'] } } };
  const bought = play([CARD], [refusal, 400]);
  await open([setCoupon(aCoupon({ only_for_old_clients: true }))]);
  await reactivate();
  await screen.findByText('We had to remove the code SAVE20');
  expect(screen.getByText(/Coupon has expired/)).toBeVisible();
  expect(screen.queryByText(/went wrong with your payment/)).toBeNull();

  await reactivate();
  await screen.findByText(/went wrong with your payment/);
  // Only the first body carries the code.
  expect(bought()).toMatchObject([{ coupon_code: 'SAVE20' }, { delivery_day: 'TUESDAY' }]);
  // toMatchObject ignores additional keys, so the absence of the code needs a check of its own.
  expect(bought()[1]).not.toHaveProperty('coupon_code');
});

test('a typed code is checked before anybody comes back, and then is theirs', async () => {
  const coupon = aCoupon({ code: 'MINE', only_for_old_clients: true });
  const asked = mockApi({
    'GET /user/7/card': [{ body: [CARD] }],
    'GET /delivery/available-cycles/v2/M5V2T6': [{ body: CYCLES }],
    'GET /coupon/is-valid/MINE': [{ body: coupon }],
    'POST /subscription': [400],
  });
  await open();
  await fireEvent.press(screen.getByText('Apply a coupon'));
  await fireEvent.changeText(screen.getByTestId('input__text-coupon'), 'MINE');
  // The code is typed but not applied. This press only has it checked, so that the customer sees
  // the new price before buying.
  await reactivate();
  await screen.findByText('(CODE: MINE)');
  // The check is the latest request, which means that no subscription followed it.
  expect(asked.at(-1)?.call).toBe('GET /coupon/is-valid/MINE');
  await reactivate();
  await screen.findByText('An error has occurred. Please resubscribe.');
  expect(asked.at(-1)?.body).toMatchObject({ coupon_code: 'MINE' });
});

test('a code that was refused for ready meals is checked again for the kit that takes their place', async () => {
  const coupon = aCoupon({ code: 'MINE', only_for_old_clients: true });
  mockApi({
    'GET /user/7/card': [{ body: [CARD] }],
    'GET /delivery/available-cycles/v2/M5V2T6': [{ body: CYCLES }],
    'GET /coupon/is-valid/MINE': [{ body: coupon }],
  });
  // With ready meals selected, the code is refused although the service's reply calls it valid.
  const ready = setSelectedPlan({ code: 'heatneat', plan: aPlan('heatneat_1_6') });
  // `open` does not fit here, because the coupon middleware has to run as well.
  const { dispatch, getState } = await openScreen('EditDelivery', ReactivationScreen, {
    after: [...FORMER, readyMealsAreSoldIn('ON'), ready],
    middlewares: [couponMiddleware, fetchMiddleware],
  });
  await fireEvent.press(screen.getByText('Apply a coupon'));
  await fireEvent.changeText(screen.getByTestId('input__text-coupon'), 'MINE');
  await fireEvent.press(screen.getByText('Apply'));
  await screen.findByText('Please enter valid coupon code.');

  const kit = setSelectedPlan({ code: 'classic', plan: aPlan('classic_2_4') });
  // A change of plan takes back the refusal, since it applied to the ready meals only.
  await act(() => dispatch(kit));
  expect(screen.queryByText('Please enter valid coupon code.')).toBeNull();
  // The typed text is still in the field, so the press has it checked again, this time for the
  // kit.
  await reactivate();
  await waitFor(() => expect(selectCouponInForce(getState()).code).toBe('MINE'));
});

test('nobody comes back without their discount because it was slow to arrive', async () => {
  // Dispatching this marks the default coupon as awaited. No middlewares are passed below, so its
  // answer comes only when the test dispatches it.
  const offer = fetchDefaultCoupon('CURATED');
  const store = await openScreen('EditDelivery', ReactivationScreen, {
    after: [...FORMER, setUserCards([CARD]), offer],
  });
  expect(screen.getByTestId('reactivate-button')).toBeDisabled();
  // Builds the action that the answer would have led to, and so ends the wait by hand.
  await act(() => store.dispatch(offer.fetch.nextAction(aCoupon(), {})));
  expect(screen.getByTestId('reactivate-button')).toBeEnabled();
});

// Each row gives the cards on file, the actions that change the customer, and the step that opens.
// In the last row both are missing and the address comes first, because prepareReactivation checks
// it before the card. setUser(aUser()) replaces the customer with one who has no address.
test.each([
  ['there is no card', [], [], 'ReactivationUpdatePayment'],
  ['the card has expired', [{ ...CARD, exp_year: 2020 }], [], 'ReactivationUpdatePayment'],
  ['there is no address', [CARD], [setUser(aUser())], 'ReactivationUpdateAddress'],
  ['there is neither', [], [setUser(aUser())], 'ReactivationUpdateAddress'],
])('nothing is bought when %s: its step opens', async (_, cards, before, step) => {
  const bought = play(cards);
  await open(before);
  await reactivate();
  expect(mockOpenInAccount.mock.calls).toEqual([[step]]);
  expect(bought()).toEqual([]);
});

test('a first date that closes at the last moment is chosen anew', async () => {
  // The three replies serve the opening of the page, the check before the purchase, and the
  // reading after the refusal. The last holds May 18 alone, so the new date is May 18 and May 11
  // is kept as the missed one.
  const dates = [{ body: CYCLES }, { body: CYCLES }, { body: CYCLES.slice(2) }];
  const refusal = { entityError: { errors: ['delivery_date_unavailable'] } };
  mockApi({
    'GET /user/7/card': [{ body: [CARD] }],
    'GET /delivery/available-cycles/v2/M5V2T6': dates,
    'POST /subscription': [{ status: 409, body: refusal }],
  });
  const { getState } = await open();
  await reactivate();
  await waitFor(() =>
    expect(mockOpenInAccount.mock.calls).toEqual([['ReactivationUpdateAddress']]),
  );
  // A closed date has nothing to do with the card, so the page must not speak of the payment.
  expect(screen.queryByText(/went wrong with your payment/)).toBeNull();
  // The field there says so.
  expect(selectFirstDate(getState(), 'reactivation')).toMatchObject({
    date: NEXT_TUESDAY,
    missed: TUESDAY,
  });
});

// FRIDAY is not among the dates on offer, so the nearest of them all, Monday, May 10, takes its
// place. May 13 is a Thursday that isn't offered; there the wish for Tuesdays still holds and
// leads to May 11.
test.each([
  [
    'her weekday is not served',
    [cancelled('FRIDAY')],
    'Monday',
    /on Friday\. .* Monday, May 10\.$/,
    MONDAY,
  ],
  [
    'her date has closed',
    [setFirstDate('reactivation', '2060-05-13')],
    'Tuesday',
    /on Thursday, May 13\. .* Tuesday, May 11\.$/,
    TUESDAY,
  ],
])(
  'where %s, the page names the nearest, and that is bought',
  async (_, before, day, words, date) => {
    const bought = play();
    await open(before);
    await screen.findByText(words);
    expect(screen.getByText(day)).toBeVisible();
    await reactivate();
    await screen.findByText('An error has occurred. Please resubscribe.');
    expect(bought()).toMatchObject([{ initial_cycle_date: date }]);
    // The replacement already stood on the page, so prepareReactivation finds the same date as the
    // one seen and lets the purchase go ahead without a detour.
    expect(mockOpenInAccount).not.toHaveBeenCalled();
  },
);

test('a date that has closed since the page was opened is shown anew, and not bought', async () => {
  const bought = play();
  await open([cancelled('MONDAY')]);
  await screen.findByText('Monday');
  // Takes May 10 off the offer after the page has shown Monday. The check then finds Tuesday, May
  // 11, which differs from what was seen in weekday and date, and answers "needsAddress".
  mockApi({
    'GET /user/7/card': [{ body: [CARD] }],
    'GET /delivery/available-cycles/v2/M5V2T6': [{ body: CYCLES.slice(1) }],
  });
  await reactivate();
  await waitFor(() =>
    expect(mockOpenInAccount.mock.calls).toEqual([['ReactivationUpdateAddress']]),
  );
  expect(bought()).toEqual([]);
});

test('where we come on no day, it is said beside the one that she had', async () => {
  // The empty list of dates stands for an address that has no delivery day at all.
  play([CARD], [400], []);
  // With no date to show, the page falls back to the weekday of the old subscription.
  await open([cancelled('FRIDAY')]);
  await screen.findByText(/^There’s no delivery date for your address at the moment/);
  expect(screen.getByText('Friday')).toBeVisible();
});

test('nothing can be bought at prices that could not be read', async () => {
  play();
  // The plan is in the store, so it is the failed prices that keep the button disabled.
  await open([
    setPlanPricesError({ message: 'Offline' }),
    setSelectedPlan({ code: 'classic', plan: aPlan('classic_2_4') }),
  ]);
  expect(screen.getByText('We couldn’t load the price of your plan')).toBeVisible();
  expect(screen.getByTestId('reactivate-button')).toBeDisabled();
});

test('ready meals are summed up in a card of their own, and what they cost stands below it', async () => {
  play();
  await open([selectPlan('heatneat')]);
  expect(screen.getByText('Prepared meals delivered fresh and ready in 2 minutes.')).toBeVisible();
  // Two cards describe this plan, but only the upper one may state the number of meals.
  expect(screen.getAllByText('6 meals per week')).toHaveLength(1);
  expect(screen.getByText('First box total')).toBeVisible();
});

test('prices that nobody asked for, for want of the record, are not waited for without end', async () => {
  const asked = mockApi({ 'GET /user': [{ body: aUser() }], 'GET /user/7/card': [{ body: [] }] });
  // FORMER is left out, so no plans have arrived: without the record, nothing has asked for their
  // prices.
  await openScreen('EditDelivery', ReactivationScreen, {
    after: [setUser(aUser()), setUserError({ message: 'Offline' })],
    middlewares: [fetchMiddleware],
  });
  await fireEvent.press(screen.getByText('Try again'));
  // The retry has to ask for the user, since the prices depend on that record.
  expect(asked.map(({ call }) => call)).toContain('GET /user');
  expect(screen.queryByText('Try again')).toBeNull();
});

test('the plan step takes no number of meals that no plan has', async () => {
  // Ready meals can be chosen only where they are sold, so the province of the address is added to
  // the state.
  const store = await open([readyMealsAreSoldIn('ON')], () => <ReactivationPlanSelectionScreen />);
  const stored = () => selectOwnPlan(store.getState()).plan?.planTag;
  const more = () => fireEvent.press(screen.getByTestId('heatneat-counter-add-button'));
  await fireEvent.press(screen.getByText('Ready meals'));
  // Goes from 6 to 7. The plans have 6 or 8 meals, so 7 lies within the range but belongs to none
  // of them.
  await more();
  await fireEvent.press(screen.getByText('Update'));
  expect(screen.getByText('Please select between 6 and 8 recipes')).toBeVisible();
  // A refused number leaves the stored plan as it was.
  expect(stored()).toBe('classic_2_4');

  // Goes on to 8, which is the tag heatneat_1_8.
  await more();
  await fireEvent.press(screen.getByText('Update'));
  expect(stored()).toBe('heatneat_1_8');
  expect(screen.getByText('Page MainTabs')).toBeVisible();
});

test('the plan step takes the number of meals that is being typed, unless it is refused', async () => {
  const store = await open([readyMealsAreSoldIn('ON')], () => <ReactivationPlanSelectionScreen />);
  // Looked up anew each time, as the field may have been rendered again in between.
  const field = () => screen.getByTestId('heatneat-counter-input');
  await fireEvent.press(screen.getByText('Ready meals'));
  // The text is changed without leaving the field, so Update has to read what is being typed. 40
  // is beyond the largest plan and is refused.
  await fireEvent.changeText(field(), '40');
  await fireEvent.press(screen.getByText('Update'));
  expect(screen.getByText('Please select between 6 and 8 recipes')).toBeVisible();
  await fireEvent.changeText(field(), '8');
  await fireEvent.press(screen.getByText('Update'));
  expect(selectOwnPlan(store.getState()).plan?.planTag).toBe('heatneat_1_8');
});

test('the plan step takes a code for the kit in sight, though the plan before is one of ready meals', async () => {
  const coupon = aCoupon({ code: 'THANKS10', only_for_old_clients: true });
  mockApi({ 'GET /coupon/is-valid/THANKS10': [{ body: coupon }] });
  // The stored plan remains one of ready meals throughout, because the test never presses Update.
  const ready = setSelectedPlan({ code: 'heatneat', plan: aPlan('heatneat_1_6') });
  const { getState } = await openScreen('EditDelivery', () => <ReactivationPlanSelectionScreen />, {
    after: [...FORMER, readyMealsAreSoldIn('ON'), ready],
    middlewares: [couponMiddleware, fetchMiddleware],
  });
  // Changes the choice in the form only. The code has to be judged by this kit and not by the
  // stored plan, for which it would be refused.
  await fireEvent.press(screen.getByText('Kits'));
  await fireEvent.press(screen.getByText('Apply a coupon'));
  await fireEvent.changeText(screen.getByTestId('input__text-coupon'), 'THANKS10');
  await fireEvent.press(screen.getByText('Apply'));
  await waitFor(() => expect(selectCouponInForce(getState()).code).toBe('THANKS10'));
});

test.each([
  ['their own kit again', true, 'family_4_3'],
  ['the first one, where they have had none', false, 'classic_2_2'],
])('a switch from ready meals to a kit selects %s', async (_, isChosen, tag) => {
  const [own, readyMeals] = ['family_4_3', 'heatneat_1_6'];
  // The ready meals are selected last, so they are the current plan when the step opens. If a
  // family kit was selected before them, the switch returns to family_4_3; otherwise it takes
  // classic_2_2, the first kit in the list.
  const store = await open(
    [
      readyMealsAreSoldIn('ON'),
      plansArrive(['classic_2_2', own, readyMeals]),
      ...(isChosen ? [setSelectedPlan({ code: 'family', plan: aPlan(own) })] : []),
      setSelectedPlan({ code: 'heatneat', plan: aPlan(readyMeals) }),
    ],
    () => <ReactivationPlanSelectionScreen />,
  );
  await fireEvent.press(screen.getByText('Kits'));
  await fireEvent.press(screen.getByText('Update'));
  expect(selectOwnPlan(store.getState()).plan?.planTag).toBe(tag);
});

test('a switch back to ready meals selects as many as before', async () => {
  // The eight meals were selected before the kit. The switch back must find them again instead of
  // starting from the smallest plan, which has six.
  const after = [
    readyMealsAreSoldIn('ON'),
    setSelectedPlan({ code: 'heatneat', plan: aPlan('heatneat_1_8') }),
    setSelectedPlan({ code: 'classic', plan: aPlan('classic_2_4') }),
  ];
  const store = await open(after, () => <ReactivationPlanSelectionScreen />);
  await fireEvent.press(screen.getByText('Ready meals'));
  await fireEvent.press(screen.getByText('Update'));
  expect(selectOwnPlan(store.getState()).plan?.planTag).toBe('heatneat_1_8');
});

test('the card step names a move that waits for the card', async () => {
  play();
  const addressFormatted = anAddress({ address_line_1: '9 Oak Street' });
  // The move is kept with the payment state until there is a card, and it changes nothing in the
  // address of the user record.
  const move = setPendingProfileUpdate({ addressFormatted, userFormatted: {} });
  // The step is opened directly, without a press on the page before it.
  await open([move], ReactivationUpdatePayment);
  expect(screen.getByText(/we deliver to: 9 Oak Street/)).toBeVisible();
});
