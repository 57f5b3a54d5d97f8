/*
 * Tests the entry of promo codes from the field to the store. The section runs with its real hook
 * and the real fetch and coupon middlewares, and only the API's replies and the analytics are
 * mocked. Most tests open the screen with some actions already dispatched, type a code, press
 * Apply, and then look at both the drawn text and the coupon state.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { logAnalytics } from '@/services/analytics/logAnalytics';
import type { AppAction } from '@/state/contract';
import { setCouponError, setDefaultCoupon } from '@/state/coupon/actions';
import { couponMiddleware } from '@/state/coupon/middleware';
import { selectIsCouponAwaited, selectIsCouponEntered } from '@/state/coupon/selectors';
import { setPastSubscriptionInfo } from '@/state/upsell/actions';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCoupon } from '@/testing/aCoupon';
import { aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { holdReplies, mockApi, type Reply } from '@/testing/mockApi';
import { CouponSection } from './CouponSection';
import { useCouponFunctions } from './useCouponFunctions';

jest.mock('@/services/analytics/logAnalytics', () => ({ logAnalytics: jest.fn() }));

const GENERIC = 'Please enter valid coupon code.';
/**
 * The coupon in force before a test begins. Refused and withdrawn codes must leave it in place.
 */
const HELLO = setDefaultCoupon(aCoupon({ code: 'HELLO', only_for_old_clients: true }));
const CHECK = 'GET /coupon/is-valid/MINE';
const mine = (fields = {}): Reply => ({ body: aCoupon({ code: 'MINE', ...fields }) });

/**
 * The test's props are spread last, so they override both the hook's values and the defaults here.
 */
function show(after: AppAction[], props: Partial<ComponentProps<typeof CouponSection>> = {}) {
  const Block = () => (
    <CouponSection
      {...useCouponFunctions()}
      enableCouponChange
      isSubscriptionForm
      allowEmptyCoupon
      {...props}
    />
  );
  return openScreen('Upsell', Block, { after, middlewares: [fetchMiddleware, couponMiddleware] });
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Gives null while the form is closed, so tests can also assert its absence. The lookup in enter()
 * throws instead.
 */
const field = () => screen.queryByLabelText('Enter a promo code');

async function enter(code: string) {
  await fireEvent.changeText(screen.getByLabelText('Enter a promo code'), code);
  await press('Apply');
}

beforeEach(() => {
  jest.useFakeTimers();
  // The first test compares the full list of analytics calls, so none may be left from an earlier
  // test.
  jest.clearAllMocks();
});

test('a good code takes the place of the form, and counts as the customer’s own', async () => {
  mockApi({ [CHECK]: [mine({ message: '$10 off' })] });
  const { getState } = await show([]);
  await press('Apply a coupon');
  // The blanks around the code must be gone from the request, whose path ends in MINE, and from
  // the field when it opens again.
  await enter(' MINE ');
  await screen.findByText('(CODE: MINE)');
  screen.getByText('$10 off');
  expect(field()).toBeNull();
  expect(selectIsCouponEntered(getState())).toBe(true);

  await press('Change');
  expect(field()).toHaveDisplayValue('MINE');
  expect(field()).toHaveProp('selectTextOnFocus', true);
  // The presses themselves are logged too and are filtered out. The rest must be exactly these two
  // calls in this order.
  expect(jest.mocked(logAnalytics).mock.calls.filter(([name]) => name !== 'pressable')).toEqual([
    ['checkout_coupon', 'on-demand-coupon-field-open', 'Open coupon field'],
    ['flex_reactivate', 'reactivation-coupon-change-click', 'Coupon - Change Button'],
  ]);
});

/**
 * A customer with a cancelled subscription. The reply in that row is the same as for a good code,
 * so here the refusal comes from the app and not from the API.
 */
const FORMER = [setUser(aUser()), setPastSubscriptionInfo({ id: 1, state: 'CANCELLED' })];

test.each<[string, Reply, AppAction[], string]>([
  ['has expired', mine({ is_valid: false, error: 'coupon-expired' }), [], 'Coupon has expired.'],
  ['is invalid for no reason', mine({ is_valid: false }), [], GENERIC],
  ['is for newcomers only', mine(), FORMER, GENERIC],
  ['can’t be checked', 400, [], GENERIC],
])('a code that %s is refused, and the old one stays', async (_, reply, customer, text) => {
  mockApi({ [CHECK]: [reply] });
  await show([HELLO, ...customer]);
  await press('Change');
  await enter('MINE');
  expect(await screen.findByRole('alert')).toHaveTextContent(text);
  expect(field()).toHaveDisplayValue('MINE');

  // The refused code was never put in force, so closing the form brings HELLO back into view.
  await press('Cancel');
  screen.getByText('(CODE: HELLO)');
});

test.each<[string, Reply]>([
  ['good', mine()],
  ['refused', mine({ is_valid: false })],
  ['not answered', 400],
])('a code that is taken back while it is checked changes nothing: %s', async (_, reply) => {
  mockApi({ [CHECK]: [reply] });
  // Replies wait until arrive() is called. That puts Cancel between the question and its answer.
  const arrive = holdReplies();

  const { getState } = await show([HELLO]);
  await press('Change');
  await enter('MINE');
  await press('Cancel');
  // Taken after Cancel, so the comparison below catches only what the late answer changes.
  const before = getState().couponReducer;
  // Who has taken it back can buy at once.
  expect(selectIsCouponAwaited(getState())).toBe(false);
  await act(async () => arrive());
  expect(getState().couponReducer).toMatchObject({
    coupon: before.coupon,
    latestCouponApplied: before.latestCouponApplied,
  });
  screen.getByText('(CODE: HELLO)');
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a refusal does not fail the next try', async () => {
  // The replies are used in turn: the first try fails, the second succeeds.
  mockApi({ [CHECK]: [400, mine()] });
  await show([]);
  await press('Apply a coupon');
  await enter('MINE');
  await screen.findByText(GENERIC);
  // The code is not typed again, because a refusal leaves it in the field.
  await press('Apply');
  await screen.findByText('(CODE: MINE)');
  expect(screen.queryByText(GENERIC)).toBeNull();
});

test.each([
  [true, 1],
  [false, 0],
])(
  'blanks are not sent; with allowEmptyCoupon %s: %i complaint',
  async (allowEmptyCoupon, count) => {
    const { actions } = await show([], { allowEmptyCoupon });
    await press('Apply a coupon');
    await enter('  ');
    expect(screen.queryAllByText(GENERIC)).toHaveLength(count);
    // Requests are the actions with a "fetch" key. None may go out, whether or not the customer
    // sees a complaint.
    expect(actions.filter((action) => 'fetch' in action)).toEqual([]);
  },
);

test('a code for a cart is checked for that customer and cart', async () => {
  const user = aUser();
  // A signed-in customer and a form that is not for a subscription lead to this path, which names
  // the user, instead of the general check.
  mockApi({ [`GET /user/${user.id}/does-coupon-apply/MINE`]: [mine()] });
  const { getState } = await show([setUser(user)], {
    isSubscriptionForm: false,
    cartOrigin: 'STANDARD',
  });
  await press('Apply a coupon');
  await enter('MINE');
  await screen.findByText('(CODE: MINE)');
  // The cart's origin is kept with the coupon that was applied for it.
  expect(getState().couponReducer.latestCouponApplied.origin).toBe('STANDARD');
  expect(selectIsCouponEntered(getState())).toBe(true);
});

test('the offer to return shows no form unasked, not even after a refusal', async () => {
  const { dispatch } = await show([], { isReactivation: true, showCouponToggle: false });
  // An error alone would bring up the form. For a reactivation the section must still draw
  // nothing.
  await act(() => dispatch(setCouponError('coupon-expired')));
  expect(field()).toBeNull();
});

// Entities may be encoded twice: "&amp;amp;" has to end as "&". Tags are dropped even when they
// arrive as entities, while a "<" followed by a blank is no tag and stays.
test.each([
  ['Fish &amp;amp; chips, <b>20%</b> off', 'Fish & chips, 20% off'],
  ['&lt;a href="https://example.com"&gt;Save&lt;/a&gt; <img src=x onerror=steal()>now', 'Save now'],
  ['Under $5 &lt; a coffee', 'Under $5 < a coffee'],
])('the message %s is drawn as the plain text %s', async (message, text) => {
  mockApi({});
  await show([setDefaultCoupon(aCoupon({ message }))], { enableCouponChange: false });
  // A single string as the only child shows that the message is drawn as text, with no nested
  // elements.
  expect(screen.getByText(text).children).toEqual([text]);
  expect(screen.queryByRole('button')).toBeNull();
});
