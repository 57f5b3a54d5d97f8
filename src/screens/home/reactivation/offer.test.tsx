/*
 * Renders the offer with a store filled by real actions and checks what it tells the customer:
 * whether the plan is her former one, whether a coupon fits it, and when prices may appear. The
 * later tests dispatch once more after opening, to see the same screen change.
 */
import { act, screen } from '@testing-library/react-native';

import { fetchDefaultCoupon, setCoupon } from '@/state/coupon/actions';
import { selectPlan, setPastSubscriptionInfo } from '@/state/upsell/actions';
import { setUser } from '@/state/user/actions';
import { aCoupon } from '@/testing/aCoupon';
import { aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { OneClickReactivation } from './OneClickReactivation';

// Jest's automatic mock stands in for the module's functions, so that the tests log nothing.
jest.mock('@/services/analytics/logAnalytics');

// The last value is how often "previous plan" should appear. Only classic_2_4 is on sale, so a
// former classic matches the offer and gives 1, while a former lumora gives 0.
test.each([
  ['the plan that she had', 'classic_2_4', 1],
  ['a substitute for one that is no longer sold', 'lumora_2_4', 0],
])('the offer of %s says which it is', async (_, formerPlan, count) => {
  const product = aSubscribedPlan(formerPlan);
  await openScreen('EditDelivery', OneClickReactivation, {
    after: [
      setUser(aUser()),
      setPastSubscriptionInfo({ id: 90, state: 'CANCELLED', product }),
      plansArrive(['classic_2_4']),
      selectPlan('classic'),
    ],
  });
  expect(screen.getByText('Classic plan')).toBeVisible();
  // queryAllByText returns an empty list where getAllByText would throw, so a count of 0 can be
  // checked too.
  expect(screen.queryAllByText(/previous plan/)).toHaveLength(count);
});

test('the offer names a coupon only beside a plan that it applies to', async () => {
  const { dispatch } = await openScreen('EditDelivery', OneClickReactivation, {
    after: [
      setUser(aUser()),
      plansArrive(['classic_2_4', 'heatneat_1_6']),
      setCoupon(aCoupon({ message: '30% off your next box' })),
      selectPlan('heatneat'),
    ],
  });
  // Checked first, because the coupon would also be absent if no offer were drawn at all.
  expect(screen.getByText('6 meals per week')).toBeVisible();
  expect(screen.queryByText(/30% off|SAVE20/)).toBeNull();

  // The coupon in the store stays the same. Only the plan changes, so the texts that now appear
  // depend on the plan alone.
  await act(() => dispatch(selectPlan('classic')));
  expect(screen.getByText('30% off your next box')).toBeVisible();
  expect(screen.getByText('(CODE: SAVE20)')).toBeVisible();
});

test('no price stands there before the service has told the discount', async () => {
  // Kept in a constant, so that its own error action can be dispatched later to end the wait.
  const request = fetchDefaultCoupon('CURATED');
  const { dispatch } = await openScreen('EditDelivery', OneClickReactivation, {
    after: [setUser(aUser()), plansArrive(['classic_2_4']), selectPlan('classic'), request],
  });
  expect(screen.getByText('First box total')).toBeVisible();
  // The label of the row is there, but without an amount as long as the request is open.
  expect(screen.queryByText(/\$/)).toBeNull();

  // A failed request ends the wait just as an answer would, and the price shows.
  await act(() => dispatch(request.fetch.errorAction({ message: 'Offline' }, {})));
  expect(screen.getAllByText('$91.92')).not.toHaveLength(0);
});
