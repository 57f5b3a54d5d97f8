/*
 * Opens the screen for a subscriber and for somebody without a subscription, and counts the rows
 * that are called scheduled.
 */
import { screen } from '@testing-library/react-native';
import { setDeliveryFromUser, setFutureSkippedDeliveries } from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import { aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { ManageFutureDeliveriesScreen } from './ManageFutureDeliveriesScreen';

// The last value is the expected number of rows. The subscriber holds one cart and still gets
// five, so the list reaches further than the carts; the other user has a date but gets none.
test.each([
  ['a subscriber', aSubscriber({ carts: [aUserCart('2024-05-06')] }), 5],
  ['somebody who has cancelled', aUser({ earliest_delivery_date: '2024-05-06' }), 0],
])('only deliveries that will come are called scheduled: %s', async (_, user, weeks) => {
  // Its own route lies inside a tab: any of the root stack will do here.
  await openScreen('Cart', ManageFutureDeliveriesScreen, {
    after: [setUser(user), setDeliveryFromUser(user), setFutureSkippedDeliveries([])],
  });
  expect(screen.queryAllByText('Delivery Scheduled')).toHaveLength(weeks);
});
