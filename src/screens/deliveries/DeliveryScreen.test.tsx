/*
 * Opens the delivery screen with one box on its way and counts the weeks shown as scheduled beside
 * it. The cases differ in the user alone, whose carts and earliest delivery date fill the store
 * before the screen is read.
 */
import { screen } from '@testing-library/react-native';
import { setDeliveryFromUser, setUpcomingDeliveries } from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import { aSubscriber, aUser } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { DeliveryScreen } from './DeliveryScreen';

const WEEK = '2024-05-06';
/** Several days ahead of that. */
const ARRIVAL = '2024-05-01';

// The number is how many weeks should read "Scheduled". In the last case the user's only cart has
// the date of the box on its way, so it must not count as another.
test.each([
  ['a subscriber', aSubscriber({ carts: [aUserCart(WEEK)] }), 1],
  ['somebody who has cancelled', aUser({ earliest_delivery_date: WEEK }), 0],
  ['somebody who has cancelled too late', aUser({ carts: [aUserCart(WEEK)] }), 1],
  ['a subscriber whose week has just left', aSubscriber({ carts: [aUserCart(ARRIVAL)] }), 0],
])('with a box on its way, %s reads of the weeks that bring another', async (_, user, weeks) => {
  const onItsWay = anOrder({
    status: 'ENROUTE',
    delivery_date: ARRIVAL,
  });
  await openScreen('Cart', DeliveryScreen, {
    after: [setUser(user), setDeliveryFromUser(user), setUpcomingDeliveries([onItsWay])],
  });
  expect(screen.getByText('Order #9001')).toBeOnTheScreen();
  // `queryAllByText` gives an empty list where `getAllByText` would throw, which the cases that
  // expect 0 need.
  expect(screen.queryAllByText('Scheduled')).toHaveLength(weeks);
});
