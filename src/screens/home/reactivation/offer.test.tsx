import { act, screen } from '@testing-library/react-native';

import { setCoupon } from '@/state/coupon/actions';
import { selectPlan } from '@/state/upsell/actions';
import { setUser } from '@/state/user/actions';
import { aCoupon } from '@/testing/aCoupon';
import { plansArrive } from '@/testing/aPlan';
import { aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { OneClickReactivationSignup } from './OneClickReactivationSignup';

jest.mock('@/services/analytics/logAnalytics');

test('the offer names a coupon only beside a plan that it applies to', async () => {
  const { dispatch } = await openScreen('EditDelivery', () => <OneClickReactivationSignup />, {
    after: [
      setUser(aUser()),
      plansArrive(['classic_2_4', 'heatneat_1_6']),
      setCoupon(aCoupon({ message: '30% off your next box' })),
      selectPlan('heatneat'),
    ],
  });
  expect(screen.getByText('6 meals per week')).toBeVisible();
  expect(screen.queryByText(/30% off|SAVE20/)).toBeNull();

  await act(() => dispatch(selectPlan('classic')));
  expect(screen.getByText('30% off your next box')).toBeVisible();
  expect(screen.getByText('(CODE: SAVE20)')).toBeVisible();
});
