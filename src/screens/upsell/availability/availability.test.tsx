/*
 * Runs the delivery confirmation overlay against a real store and a mocked API, from typing a
 * postal code to leaving the funnel step or joining the waitlist. `open` prepares the state and
 * the route params, `enters` and `presses` act as the visitor, and the assertions look at the
 * texts, the store and the list of calls made. Replies given as a list are used up in turn, so
 * their order matters where a test makes the same call twice.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { allowFunctionsInRoutes } from '@/navigation/allowFunctionsInRoutes';
import { setContentfulContent } from '@/state/cms/actions';
import { CMS_CONTENT_TYPES } from '@/state/cms/contentTypes';
import type { AppAction } from '@/state/contract';
import { setLocation } from '@/state/location/actions';
import { setParentPlan } from '@/state/upsell/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aPriceList, plansArrive } from '@/testing/aPlan';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import { DeliveryConfirmationOverlay } from './DeliveryConfirmationOverlay';

const LOOK_UP = 'GET /delivery/earliest-date';
const NOT_HERE = 'Vozu & Vuz isn’t available in your area yet.';
const province = (province_code: string): Reply => ({ body: { province_code } });
const PRICES: Reply = { body: aPriceList('heatneat_1_8') };

/**
 * Ready-to-eat is limited to QC here. A look-up that answers QC therefore leads to the good news,
 * and one that answers BC to the text in `NOT_HERE`.
 */
const CATEGORIES = setContentfulContent(
  {
    data: {
      planL1CategoryCollection: {
        items: [{ code: 'Ready-to-cook' }, { code: 'Ready-to-eat', provinces: ['QC'] }],
      },
    },
  },
  { contentType: CMS_CONTENT_TYPES.PLAN_L1_CATEGORY_COLLECTION, source: '' },
);
/**
 * The state `open` starts from unless a test passes its own. With plans and categories present,
 * `lookUp` has neither of them to load.
 */
const KNOWN = [
  CATEGORIES,
  plansArrive(['classic_2_3', 'heatneat_1_8']),
  setParentPlan('Ready-to-eat'),
];

allowFunctionsInRoutes();
beforeEach(() => jest.useFakeTimers());

/**
 * The two funnel callbacks are mocks passed as route params, so a test can see where the overlay
 * sends the visitor. `flag` is a function because it has to read the store at the time of the
 * assertion.
 */
async function open(after: readonly AppAction[] = KNOWN) {
  const funnel = { setCurrentSignupStep: jest.fn(), setParentPlan: jest.fn() };
  const store = await openScreen('DeliveryConfirmation', DeliveryConfirmationOverlay, {
    after,
    params: { ...funnel, nextStep: 'getting-to-know-you-step-4' },
    middlewares: [fetchMiddleware],
  });
  return { ...funnel, store, flag: () => store.getState().deliveryReducer.heatEatAvailable };
}

const enters = (text: string, label = 'Postal code') =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const presses = async (name: string) =>
  fireEvent.press(await screen.findByRole('button', { name }));

// The texts have the full length of six, so they bring up the error rather than count as
// unfinished. The empty call list proves that the check happens before a request is made.
test.each(['W2X1Y4', 'H2D1Y4', '123456'])(
  '%s is no postal code, and is not looked up',
  async (code) => {
    const asked = mockApi({ [LOOK_UP]: [province('QC')] });
    await open();
    await enters(code);
    expect(screen.getByText('Please enter a valid postal code')).toBeOnTheScreen();
    expect(screen.getByRole('button', { name: 'Continue' })).toBeDisabled();
    expect(asked).toEqual([]);
  },
);

test('where the meals go, the campaign code is offered and the funnel goes on', async () => {
  // The 404 answers the check of the campaign code. Having a reply for it lets the test count that
  // call.
  const asked = mockApi({ [LOOK_UP]: [province('QC')], 'GET /coupon/is-valid/READYMEAL40': [404] });
  const { setCurrentSignupStep, flag } = await open();
  await enters('h2x 1y4');
  await screen.findByText('Good news!');
  // The blank is dropped from the field but the case is kept. Upper case is applied later, when
  // `bringPlansTo` stores the address.
  expect(screen.getByLabelText('Postal code')).toHaveDisplayValue('h2x1y4');
  await presses('Continue');
  expect(flag()).toBe(true);
  // The look-up and the coupon check. A third call would mean that the plans were loaded again
  // although the visitor had no need to change province.
  expect(asked).toHaveLength(2);
  expect(setCurrentSignupStep).toHaveBeenCalledWith('getting-to-know-you-step-4');
});

test('the return key goes on as soon as the button does', async () => {
  mockApi({ [LOOK_UP]: [province('QC')] });
  const { setCurrentSignupStep } = await open();
  // Bypasses the disabled button, so the first press shows that the field's own submit handler
  // holds back an unfinished code.
  const pressReturn = () => fireEvent(screen.getByLabelText('Postal code'), 'submitEditing');
  await enters('H2X');
  await pressReturn();
  expect(setCurrentSignupStep).not.toHaveBeenCalled();
  await enters('H2X1Y4');
  await screen.findByText('Good news!');
  await pressReturn();
  expect(setCurrentSignupStep).toHaveBeenCalledWith('getting-to-know-you-step-4');
});

// The rows differ in which plan is held at the start and in how `GET /plan` answers. With a 400,
// `bringPlansTo` returns false, the province is left out of the reply, and the visitor sees the
// failure text instead of prices from another province.
test.each<[string, string, Reply, string | RegExp]>([
  ['classic_2_3', 'come', PRICES, 'Good news!'],
  ['classic_2_3', 'do not come', 400, /^We couldn’t check this postal code/],
  ['heatneat_1_8', 'come', PRICES, 'Good news!'],
])(
  'a visitor who has seen the prices of another province (%s) gets their own, if they %s',
  async (held, _, plans, words) => {
    const asked = mockApi({ [LOOK_UP]: [province('QC')], 'GET /plan': [plans] });
    // Starts the visitor in BC. As the look-up says QC, where ready-to-eat is sold, and no address
    // is known, the overlay has to switch the location and load plans again.
    const vancouver = setLocation({ postal: 'V6B1A1', region_code: 'BC', country_code: 'CA' });
    const { store } = await open([CATEGORIES, vancouver, plansArrive([held])]);
    await enters('h2x 1y4');
    await screen.findByText(words);
    // Holds in the failing row too, because the location is dispatched before the plans are
    // requested.
    expect(store.getState().locationReducer.location).toMatchObject({
      postal: 'H2X1Y4',
      region_code: 'QC',
    });
    expect(asked.map(({ call }) => call)).toContain('GET /plan');
  },
);

test('the last postal code counts, and "View plans" leaves ready-to-eat for good', async () => {
  // H2X1Y4 gets the first reply and V6B1A1 the second. The flag must go from true back to false
  // between them.
  mockApi({ [LOOK_UP]: [province('QC'), province('BC')] });
  const { flag, setParentPlan: choosesKind, setCurrentSignupStep } = await open();
  await enters('H2X1Y4');
  await screen.findByText('Good news!');
  await enters('V6B1A1');
  await screen.findByText(NOT_HERE);
  expect(flag()).toBe(false);
  await presses('View plans');
  expect(choosesKind).toHaveBeenCalledWith('Ready-to-cook');
  expect(setCurrentSignupStep).toHaveBeenCalledWith('getting-to-know-you-step-1');
});

// Guards the `isLatest` check in `useAvailability`. Without it the QC answer for the first code
// would replace the BC answer for the second and set the flag.
test('a late answer about an earlier postal code changes nothing', async () => {
  // Listed in order of arrival, not of typing: the reply to H2X1Y4 is held back, so V6B1A1 takes
  // BC and the held call gets QC afterwards.
  mockApi({ [LOOK_UP]: [province('BC'), province('QC')] });
  const arrive = holdReplies('H2X');
  const { flag } = await open();
  await enters('H2X1Y4');
  await enters('V6B1A1');
  await screen.findByText(NOT_HERE);
  // Releasing the reply isn't enough. The fake clock has to move on so that a wrong update would
  // have time to show before the assertions.
  await act(async () => {
    arrive();
    await jest.advanceTimersByTimeAsync(20);
  });
  expect(screen.getByText(NOT_HERE)).toBeOnTheScreen();
  expect(flag()).toBe(false);
});

// Three causes with one outcome. In the last row the province is known, but without plans
// `hasPrices` is false and `judge` still ends at 'failed'.
test.each([
  ['the look-up fails', 400, KNOWN],
  ['its answer names no province', 200, KNOWN],
  ['the plans could not be read', province('QC'), [CATEGORIES]],
])('when %s, that is said and the visitor may go on', async (_, reply, after) => {
  mockApi({ [LOOK_UP]: [reply] });
  const { flag, setCurrentSignupStep } = await open(after);
  await enters('H2X1Y4');
  await screen.findByText(/We couldn’t check this postal code/);
  await presses('Continue');
  expect(setCurrentSignupStep).toHaveBeenCalled();
  // Going on after a failed check must not count as a yes, so the flag is false although the
  // funnel continues.
  expect(flag()).toBe(false);
});

test('the waitlist takes a whole address, and a failure can be tried again', async () => {
  // The first lead is refused and the second accepted, which is why the same button is pressed
  // again without new text.
  const asked = mockApi({ [LOOK_UP]: [province('BC')], 'POST /user/lead': [400, 201] });
  await open();
  await enters('V6B1A1');
  await presses('Join the waitlist');
  await enters('write to kim@example.com', 'Email address');
  await presses('Join the waitlist');
  expect(screen.getByText('Invalid email address')).toBeOnTheScreen();
  await enters('kim@example.com ', 'Email address');
  await presses('Join the waitlist');
  await screen.findByText('A problem occurred, please try again');
  await presses('Join the waitlist');
  await screen.findByText('You’re on the list!');
  // One look-up and two leads. The incomplete address made no call.
  expect(asked).toHaveLength(3);
  // The second lead carries the trimmed address, and the first three characters of V6B1A1 as
  // `fsa`.
  expect(asked[2]?.body).toEqual({
    email: 'kim@example.com',
    fsa: 'V6B',
    language: 'en',
    metadata: { source: 'heat-and-eat' },
  });
});
