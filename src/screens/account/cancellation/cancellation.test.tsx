/*
 * Follows a cancellation from the buttons that start it to the message at its end. The first tests
 * open single pages with a prepared store, to see which boxes are listed and who is offered the
 * button. The last one runs the request against a mocked API and holds back the reply, so that the
 * customer can leave before it comes.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { toast } from '@/services/toast';
import { setUpcomingDeliveries } from '@/state/delivery/actions';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aSubscriber, aUser } from '@/testing/aUser';
import { anOrder } from '@/testing/aWeek';
import { holdReplies, mockApi } from '@/testing/mockApi';
import { openScreen } from '@/testing/openScreen';
import { PrivacySettingsScreen } from '../settings/PrivacySettingsScreen';
import { UserSubscriptionsScreen } from '../subscriptions/UserSubscriptionsScreen';
import { CancelSubscriptionReasonsScreen } from './CancelSubscriptionReasonsScreen';
import { SubscriptionCancelled } from './SubscriptionCancelled';

test('after a cancellation, only the boxes that still arrive are listed', async () => {
  // The clock decides which orders are on their way: on this morning the cut-off for May 7 has
  // passed and that for May 14 hasn't.
  jest.useFakeTimers({ now: new Date('2024-05-02T08:00-04:00') });
  // The cut-off of the first one has passed, whatever it is called.
  const orders = [
    anOrder({ order_id: 1, delivery_date: '2024-05-07', status: 'SCHEDULED' }),
    anOrder({ order_id: 2, delivery_date: '2024-05-14', status: 'SCHEDULED' }),
  ];
  await openScreen('EditDelivery', SubscriptionCancelled, {
    after: [setUpcomingDeliveries(orders)],
  });
  expect(screen.getByText(/^Your box for Tuesday, May 7 is already on its way/)).toBeVisible();
  expect(screen.queryByText(/May 14/)).toBeNull();
  // The last test waits for a reply and runs on the real clock.
  jest.useRealTimers();
});

test.each([
  [UserSubscriptionsScreen, 'Cancel subscription'],
  [PrivacySettingsScreen, 'Unsubscribe'],
])('only a subscriber can cancel (%p)', async (page, name) => {
  // Switched on for both users, so that the missing button can be due to nothing but the missing
  // subscription.
  const isOn = setRemoteConfigParams({ mobile_cancellation_enabled: { _value: '1' } });
  const store = await openScreen('EditDelivery', page, { after: [isOn, setUser(aUser())] });
  expect(screen.queryByRole('button', { name })).toBeNull();
  // The user changes while the page is open, so the button must appear without the page being
  // opened again.
  await act(async () => void store.dispatch(setUser(aSubscriber())));
  expect(screen.getByRole('button', { name })).toBeVisible();
});

test('who has another subscription than the weekly boxes can unsubscribe too', async () => {
  // Active, but of another type than the weekly boxes; the button to unsubscribe must not depend
  // on those.
  const membership = { id: 91, subscription_type: 'MEMBERSHIP', state: 'ACTIVE' };
  const member = setUser(aUser({ subscriptions: [membership] }));
  await openScreen('EditDelivery', PrivacySettingsScreen, { after: [member] });
  expect(screen.getByRole('button', { name: 'Unsubscribe' })).toBeVisible();
});

test.each([
  [400, 'error', 'We couldn’t cancel your subscription. Please try again.'],
  [200, 'success', 'Your subscription has been cancelled'],
])('who leaves before the answer (%d) hears how it ended', async (status, type, text) => {
  // The second row may get the spy of the first one back, so its calls are cleared; the check at
  // the end compares the whole list.
  const told = jest.spyOn(toast, 'show').mockClear();
  mockApi({ 'POST /user/7/cancel': [status] });
  // The reply waits until arrive() is called, which makes the order certain: press, leave, then
  // answer.
  const arrive = holdReplies();
  await openScreen('EditDelivery', CancelSubscriptionReasonsScreen, {
    after: [setUser(aSubscriber())],
    middlewares: [fetchMiddleware],
  });
  // A listed reason has to be chosen first, as the button to continue is disabled without one.
  await fireEvent.press(screen.getByText('There is too much packaging'));
  await fireEvent.press(screen.getByText('Continue'));
  // With the page gone, the result can't be shown there and has to come as a toast.
  await screen.unmount();
  arrive();
  // Compares all calls, so a second toast would fail the test as much as a missing one.
  await waitFor(() => expect(told.mock.calls).toEqual([[{ type, text, position: 'top' }]]));
});
