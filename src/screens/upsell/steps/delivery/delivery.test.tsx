import { act, fireEvent, screen } from '@testing-library/react-native';

import type { AppAction } from '@/state/contract';
import { setPastSubscriptionInfo } from '@/state/upsell/actions';
import { setAvailableCycleDates, setUser, setUserAnonymous } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aGuest, anAddress, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { mockApi } from '@/testing/mockApi';
import type { StepParams } from '../../types';
import { moves, useMockFunnel } from '../testing';
import { UpsellDeliveryStep } from './UpsellDeliveryStep';

jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => null },
}));

const CYCLES = 'GET /delivery/available-cycles/v2/M5V%202T6';
const datesOf = (...dates: string[]) => ({ body: dates.map((date) => ({ delivery_date: date })) });
const DATES = datesOf('2024-05-06', '2024-05-09');
const ann = (phone?: string) => setUser(aUser({ phone, addresses: [anAddress()] }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

const pass = (time = 100) => act(() => jest.advanceTimersByTimeAsync(time));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

async function press(name: string) {
  await fireEvent.press(screen.getByRole('button', { name }));
  await pass();
}

async function open(after: AppAction[], params?: StepParams) {
  const Step = () => <UpsellDeliveryStep {...useMockFunnel(params)} />;
  const store = await openScreen('Upsell', Step, { after, middlewares: [fetchMiddleware] });
  await pass();
  return store;
}

async function typeContact() {
  await type('First name', 'Ann');
  await type('Last name', 'Roy');
  await type('Phone', '(514) 555-0142');
}

test('complete details are only shown, and "Continue" keeps the date and saves nothing', async () => {
  const asked = mockApi({ [CYCLES]: [DATES], 'PATCH /user/7': [200], 'POST /address': [200] });
  const store = await open([ann('5145551234')]);
  expect(screen.getByText('(514) 555-1234')).toBeOnTheScreen();
  expect(screen.getByText('12 Maple Street, Toronto ON M5V 2T6')).toBeOnTheScreen();
  await press('Continue');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  expect(store.getState().userReducer).toMatchObject({ deliveryDate: '2024-05-06' });
  expect(asked.map(({ call }) => call)).toEqual([CYCLES]);
});

test('who subscribed before is offered the weekday that they had', async () => {
  mockApi({ [CYCLES]: [DATES] });
  const create_payload = { delivery_day: 'THURSDAY' };
  const known = setAvailableCycleDates(DATES.body);
  await open([
    ann('5145551234'),
    known,
    setPastSubscriptionInfo({ id: 1, state: 'CANCELLED', create_payload }),
  ]);
  expect(screen.getByText('Thursday (May 9)')).toBeOnTheScreen();
});

test('without a phone the form begins with the stored address, and saves it as a new one', async () => {
  const asked = mockApi({
    [CYCLES]: [DATES],
    'PATCH /user/7': [{ body: aUser() }],
    'POST /address': [{ body: anAddress({ id: 32 }) }],
  });
  await open([ann()]);
  expect(screen.getByLabelText('First name')).toHaveDisplayValue('');
  await typeContact();
  await press('Continue');
  expect(moves.goToNext).toHaveBeenCalledTimes(1);
  // The dates were read a moment ago.
  expect(asked.map(({ call }) => call)).toEqual([CYCLES, 'PATCH /user/7', 'POST /address']);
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

test('the first date is kept with its address, or not at all', async () => {
  mockApi({
    [CYCLES]: [DATES],
    'PATCH /user/7': [{ body: aUser() }],
    'POST /address': [400, { body: anAddress({ id: 32 }) }],
  });
  const { getState } = await open([ann()]);
  await typeContact();
  await press('Continue');
  expect(getState().userReducer.deliveryDate).toBeUndefined();
  await press('Continue');
  expect(getState().userReducer.deliveryDate).toBe('2024-05-06');
});

test('a date that has closed while the form was open is not changed behind her back', async () => {
  mockApi({ [CYCLES]: [DATES, datesOf('2024-05-09', '2024-05-13')] });
  await open([ann()]);
  await typeContact();
  await pass(6 * 60_000);
  await press('Continue');
  expect(screen.getByText(/^That date isn’t available/)).toBeOnTheScreen();
  expect(screen.getByText('Thursday (May 9)')).toBeOnTheScreen();
  expect(moves.goToNext).not.toHaveBeenCalled();
});

test('a correction that failed stays open, and is sent to the same address again', async () => {
  const asked = mockApi({
    [CYCLES]: [DATES],
    'PATCH /user/7': [{ body: aUser() }],
    'PATCH /address/31': [400, { body: anAddress() }],
  });
  await open([ann('5145551234')], { showEditDeliveryPage: true });
  await press('Update');
  expect(screen.getByText(/^We saved your contact details, but not/)).toBeOnTheScreen();
  await press('Update');
  expect(screen.getByText('Your information has been updated.')).toBeOnTheScreen();
  expect(asked.filter(({ call }) => call === 'PATCH /address/31')).toHaveLength(2);
});

test('a record that never comes ends the wait, and who is signed out begins again', async () => {
  mockApi({});
  await open([setUser(aGuest()), setUserAnonymous(false)]);
  expect(screen.getByText('Setting up your account…')).toBeOnTheScreen();
  await pass(8_000);
  await press('Try again');
  expect(moves.goToStep).toHaveBeenCalledWith('createAccount');
});
