import { screen } from '@testing-library/react-native';

import { setUpcomingDeliveries } from '@/state/delivery/actions';
import { anOrder } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { SubscriptionCancelled } from './SubscriptionCancelled';

test('who cancels is told of the box that still comes, and of none that does not', async () => {
  const orders = [
    anOrder({ order_id: 1, delivery_date: '2024-05-07', status: 'ENROUTE' }),
    anOrder({ order_id: 2, delivery_date: '2024-05-14', status: 'ACTIVE' }),
  ];
  await openScreen('EditDelivery', SubscriptionCancelled, {
    after: [setUpcomingDeliveries(orders)],
  });
  expect(screen.getByText(/^Your box for Tuesday, May 7 is already on its way/)).toBeVisible();
  expect(screen.queryByText(/May 14/)).toBeNull();
});
