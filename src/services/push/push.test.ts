/*
 * Checks which notifications the phone shows by itself while the app is in sight. The mocked
 * setNotificationHandler catches the handler that presentInForeground sets, and the test then
 * calls it directly.
 */
import { setNotificationHandler, type Notification } from 'expo-notifications';
import { push } from './index.native';

jest.mock('expo-notifications', () => ({ setNotificationHandler: jest.fn() }));
// An empty module is enough, as presentInForeground uses nothing from it.
jest.mock('../vendors.native', () => ({}));

const pushed = (payload: object) => ({ trigger: { type: 'push', payload } });

test.each<[string, object, boolean]>([
  ['what the app makes of a push message', { trigger: null }, true],
  ['the push message itself', pushed({ message: 'On its way' }), false],
  ['one with a title alone', { ...pushed({}), content: { title: 'Hello' } }, false],
  ['one that the app leaves alone', pushed({ ems: '1', message: 'Sale' }), true],
  ['one of which the app can make nothing', pushed({}), true],
])('%s is shown while the app is in sight: %j, %s', async (_, request, isShown) => {
  push.presentInForeground();
  const handler = jest.mocked(setNotificationHandler).mock.lastCall?.[0];
  // Content is empty unless a row brings its own, so just the row with a title tests that a title
  // alone counts.
  const notification = { request: { content: {}, ...request } } as Notification;
  expect(await handler?.handleNotification(notification)).toMatchObject({
    shouldShowBanner: isShown,
    shouldPlaySound: isShown,
  });
});
