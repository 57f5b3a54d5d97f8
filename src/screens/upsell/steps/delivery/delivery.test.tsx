/*
 * Tests the delivery step from the outside: each test opens it with a prepared store, answers its
 * requests through mockApi, and checks the texts, the moves of the funnel and the calls that were
 * made. Time is faked, so waits of seconds or minutes are passed with the pass helper. Whether a
 * customer begins with the view or with the form depends on her phone number, and the date tests
 * use both.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { PurchaseContext } from '@/hooks/plan/purchase';
import type { AppAction } from '@/state/contract';
import { setPendingProfileUpdate } from '@/state/payment/actions';
import { fetchPastSubscriptionInfo, setFirstDate } from '@/state/upsell/actions';
import { selectFirstDate } from '@/state/upsell/firstDate';
import { setAvailableCycleDates, setUser, setUserAnonymous } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aGuest, anAddress, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import type { StepParams } from '../../types';
import { moves, useMockFunnel } from '../testing';
import { UpsellDeliveryStep } from './UpsellDeliveryStep';

// Having no current user is what the last test relies on: its retry finds nobody signed in.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => null },
}));

/**
 * The key holds the encoded postal code of the stored address, M5V 2T6. Dates for another code
 * would not match it.
 */
const CYCLES = 'GET /delivery/available-cycles/v2/M5V%202T6';
const datesOf = (...dates: string[]) => ({ body: dates.map((date) => ({ delivery_date: date })) });
/**
 * A Monday and a Thursday, so that a preferred weekday can be told from the first date.
 */
const DATES = datesOf('2024-05-06', '2024-05-09');
/**
 * With a phone her details are complete and the view opens. Without one, the step begins with the
 * form.
 */
const ann = (phone?: string) => setUser(aUser({ phone, addresses: [anAddress()] }));

beforeEach(() => {
  // The clock stands a few days before the first offered date. The moves are shared by the tests,
  // so their calls have to be cleared.
  jest.useFakeTimers({ now: new Date('2024-05-02T12:00') });
  jest.clearAllMocks();
});

/**
 * The async variant also lets promises settle between timers, which the mocked replies need.
 */
const pass = (time = 100) => act(() => jest.advanceTimersByTimeAsync(time));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

/**
 * The pause after the press gives the requests and the renders that follow time to finish.
 */
async function press(name: string) {
  await fireEvent.press(screen.getByRole('button', { name }));
  await pass();
}

/**
 * Opens the step with the given actions and params. The fetch middleware is the real one, so an
 * action such as fetchPastSubscriptionInfo ends up as a call to mockApi.
 */
async function open(after: AppAction[], params?: StepParams) {
  const Step = () => (
    <PurchaseContext value="signup">
      <UpsellDeliveryStep {...useMockFunnel(params)} />
    </PurchaseContext>
  );
  const store = await openScreen('Upsell', Step, { after, middlewares: [fetchMiddleware] });
  await pass();
  return store;
}

/**
 * Reads with the key "signup", which has to be the value of the PurchaseContext in open.
 */
const firstDate = ({ getState }: Awaited<ReturnType<typeof open>>) =>
  selectFirstDate(getState(), 'signup').date;

/**
 * Fills in just the contact details, since the address comes from the stored record.
 */
async function typeContact() {
  await type('First name', 'Ann');
  await type('Last name', 'Roy');
  await type('Phone', '(514) 555-0142');
}

const PAST = 'GET /user/7/subscription/last-cancelled';
/**
 * Thursday matches the second offered date, May 9, so a result of May 6 means that this record was
 * not used.
 */
const FORMER = { id: 1, state: 'CANCELLED', delivery_day: 'THURSDAY' };

test('complete details are only shown, and "Continue" saves nothing and chooses nothing', async () => {
  const asked = mockApi({ [CYCLES]: [DATES], [PAST]: [{ body: null }] });
  const store = await open([ann('5145551234'), fetchPastSubscriptionInfo(7)]);
  expect(screen.getByText('(514) 555-1234')).toBeOnTheScreen();
  expect(screen.getByText('12 Maple Street, Toronto ON M5V 2T6')).toBeOnTheScreen();
  await press('Continue');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  const { choices } = store.getState().upsellReducer;
  // The date in force is the first one offered, yet no choice is stored.
  expect([firstDate(store), choices.signup.firstDate]).toEqual(['2024-05-06', undefined]);
  // The two reads are the only calls, which proves that nothing was saved.
  expect(asked.map(({ call }) => call)).toEqual([PAST, CYCLES]);
});

test.each<[string, Reply, string]>([
  ['her former weekday, which is waited for', { body: FORMER }, 'Thursday (May 9)'],
  ['the first date, where that could not be read', 400, 'Monday (May 6)'],
])('a customer is offered %s', async (_, reply, date) => {
  mockApi({ [CYCLES]: [DATES], [PAST]: [reply] });
  // Keeps the reply back until arrive is called, so the wait itself can be checked.
  const arrive = holdReplies('last-cancelled');
  const { dispatch } = await open([ann('5145551234'), fetchPastSubscriptionInfo(7)]);
  // Neither a button nor a date may appear yet, because a quick press would take the wrong
  // weekday.
  expect(screen.queryByText('Continue')).toBeNull();
  arrive();
  await pass();
  expect(screen.getByText(date)).toBeOnTheScreen();
  // It is read again whenever her record is.
  holdReplies('last-cancelled');
  // This second reply is never released. The button must stay all the same, because the step does
  // not return to its spinner.
  await act(async () => dispatch(fetchPastSubscriptionInfo(7)));
  expect(screen.getByText('Continue')).toBeOnTheScreen();
});

test('nobody waits without end for a former subscription, which then changes no date any more', async () => {
  mockApi({ [CYCLES]: [DATES], [PAST]: [{ body: FORMER }] });
  const arrive = holdReplies('last-cancelled');
  const store = await open([ann('5145551234'), fetchPastSubscriptionInfo(7)]);
  // As long as LONGEST_SEARCH in the step, after which Continue appears without an answer.
  await pass(8_000);
  await press('Continue');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  // The answer comes after she has gone on. It is stored, but the date stays May 6 and does not
  // jump to Thursday, May 9.
  arrive();
  await pass();
  expect(store.getState().upsellReducer.pastSubscriptionInfo).toMatchObject(FORMER);
  expect(firstDate(store)).toBe('2024-05-06');
});

test('without a phone the form begins with the stored address, and saves it as a new one', async () => {
  const asked = mockApi({
    [CYCLES]: [DATES],
    'PATCH /user/7': [{ body: aUser() }],
    'POST /address': [{ body: anAddress({ id: 32 }) }],
  });
  await open([ann()]);
  // The stored address fills the form, but her name does not, so the contact details have to be
  // typed.
  expect(screen.getByLabelText('First name')).toHaveDisplayValue('');
  await typeContact();
  await press('Continue');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  // The dates were read a moment ago.
  expect(asked.map(({ call }) => call)).toEqual([CYCLES, 'PATCH /user/7', 'POST /address']);
  // The body has no id of the stored address, and the new one becomes the default.
  expect(asked.at(-1)).toEqual({
    call: 'POST /address',
    body: {
      user_id: 7,
      address_line_1: '12 Maple Street',
      address_line_2: '',
      city: 'Toronto',
      province_code: 'ON',
      building_type: 'house',
      country_code: 'CA',
      postal_code: 'M5V 2T6',
      company: '',
      special_instructions: '',
      is_default: true,
    },
  });
});

/**
 * The message for a replaced date: first the wanted day, then the one that takes its place.
 */
const gone = (wanted: string, date: string) =>
  `We can’t deliver to your address on ${wanted}. Your first box comes on ${date}.`;
const ELSEWHERE = { postalCode: 'V6B 1A1' };
/**
 * Neither is among the usual dates, so each can serve as a date that the address does not have.
 */
const [TUESDAY, NEXT_TUESDAY] = ['2024-05-07', '2024-05-14'];

test('a date that she chose is hers again at an address that has it, though she has gone on without', async () => {
  mockApi({ [CYCLES]: [DATES] });
  const store = await open([ann('5145551234'), setFirstDate('signup', TUESDAY)]);
  expect(screen.getByText('Monday (May 6)')).toBeOnTheScreen();
  expect(screen.getByText(gone('Tuesday, May 7', 'Monday, May 6'))).toBeOnTheScreen();
  await press('Continue');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  expect(firstDate(store)).toBe('2024-05-06');
  // Offers Tuesday at another postal code. Her choice was kept although May 6 took its place here,
  // so it counts again there.
  await act(() => store.dispatch(setAvailableCycleDates([{ delivery_date: TUESDAY }], ELSEWHERE)));
  expect(selectFirstDate(store.getState(), 'signup', ELSEWHERE.postalCode).date).toBe(TUESDAY);
});

// The last column is the number of moves to the next step. With one date she moves on, and with
// none she stays.
test.each([
  ['the only date there is', [NEXT_TUESDAY], 'Tuesday (May 14)', 1],
  ['none, and says so', [], /^There’s no delivery date/, 0],
])('whatever the form begins with, it offers %s', async (_, offered, told, moved) => {
  const saved = { 'PATCH /user/7': [{ body: aUser() }], 'POST /address': [{ body: anAddress() }] };
  // The first round opens the view, the second the form.
  for (const phone of ['5145551234', undefined]) {
    // beforeEach runs once per test and not per round, so the count must be cleared here.
    moves.goToNext.mockClear();
    mockApi({ [CYCLES]: [datesOf(...offered)], ...saved });
    // The record names May 7 as the earliest date, but the address does not offer it. The step
    // must go by the offered dates.
    await open([
      setUser(aUser({ phone, addresses: [anAddress()], earliest_delivery_date: TUESDAY })),
    ]);
    expect(screen.getByText(told)).toBeOnTheScreen();
    if (!phone) await typeContact();
    await press('Continue');
    expect(moves.goToNext).toHaveBeenCalledTimes(moved);
    // The banner is the counterpart of the move: 1 - 1 gives none after a move, and 1 - 0 gives
    // one when she stays.
    expect(screen.queryAllByText(/^Please fix the errors above/)).toHaveLength(1 - moved);
    // Otherwise the next round would open beside this screen, and the queries could find both.
    await screen.unmount();
  }
});

// The second list of dates lacks May 6, so the date she saw is gone by the time she saves.
test('a date that has closed while the form was open is not changed behind her back', async () => {
  mockApi({
    [CYCLES]: [DATES, datesOf('2024-05-09', '2024-05-13')],
    'PATCH /user/7': [{ body: aUser() }],
    'POST /address': [{ body: anAddress() }],
  });
  const store = await open([ann()]);
  await typeContact();
  // Six minutes make the dates old enough to be read again with the save. In the test above, where
  // they were fresh, they were read once.
  await pass(6 * 60_000);
  await press('Continue');
  expect(screen.getByText(gone('Monday, May 6', 'Thursday, May 9'))).toBeOnTheScreen();
  expect(screen.getByText('Thursday (May 9)')).toBeOnTheScreen();
  expect(moves.goToNext).not.toHaveBeenCalled();
  // The first press told her about May 9. The second one accepts it.
  await press('Continue');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  expect(firstDate(store)).toBe('2024-05-09');
});

test('a correction that failed stays open, and is sent to the same address again', async () => {
  const asked = mockApi({
    [CYCLES]: [DATES],
    'PATCH /user/7': [{ body: aUser() }],
    'PATCH /address/31': [400, { body: anAddress() }],
  });
  // No redirectToStep is given, so the step returns to its own view after the save.
  await open([ann('5145551234')], { showEditDeliveryPage: true });
  await press('Update');
  expect(screen.getByText(/^We saved your contact details, but not/)).toBeOnTheScreen();
  await press('Update');
  expect(screen.getByText('Your information has been updated.')).toBeOnTheScreen();
  // Both attempts went to address 31, so the failure did not lead to a second address.
  expect(asked.filter(({ call }) => call === 'PATCH /address/31')).toHaveLength(2);
});

test('a move that waits for the card is named beside the stored address, but not above the form that saves it', async () => {
  const moved = anAddress({ address_line_1: '9 Oak Street' });
  const asked = mockApi({
    [CYCLES]: [DATES],
    'PATCH /user/7': [{ body: aUser() }],
    'PATCH /address/31': [{ body: moved }],
  });
  // A move that is already entered but not saved, because it waits for a card.
  const move = setPendingProfileUpdate({ addressFormatted: moved, userFormatted: aUser() });
  await open([ann('5145551234'), move]);
  expect(screen.getByText('12 Maple Street, Toronto ON M5V 2T6')).toBeOnTheScreen();
  expect(screen.getByText(/^We’ll save your new details once/)).toBeOnTheScreen();
  await screen.unmount();

  // The same state again, now with the correction form, which must begin with the waiting address.
  const { getState } = await open([ann('5145551234'), move], { showEditDeliveryPage: true });
  expect(screen.queryByText(/^We’ll save your new details once/)).toBeNull();
  await press('Update');
  expect(asked.at(-1)?.body).toMatchObject({ address_line_1: '9 Oak Street' });
  // The save has sent the waiting details, so they must not be applied a second time later.
  expect(getState().paymentReducer.pendingProfileUpdate).toBeUndefined();
});

// No request runs and none has failed, so the time limit alone ends the wait. The retry then leads
// to the step that creates the account.
test('a record that never comes ends the wait, and a customer who was signed out begins again', async () => {
  mockApi({});
  // The guest has no id, which keeps the step waiting, although the store no longer calls the user
  // anonymous.
  await open([setUser(aGuest()), setUserAnonymous(false)]);
  expect(screen.getByText('Setting up your account…')).toBeOnTheScreen();
  await pass(8_000);
  await press('Try again');
  expect(moves.goToStep).toHaveBeenCalledWith('createAccount');
});
