import type { RemoteMessage } from '@react-native-firebase/messaging';
import {
  addNotificationResponseReceivedListener,
  scheduleNotificationAsync,
  setNotificationHandler,
  type Notification,
} from 'expo-notifications';

import { messagingLibrary, needed } from '../vendors.native';
import type { Push, PushMessage } from './types';

export type { LocalNotification, Push, PushMessage } from './types';

const toPushMessage = ({ notification, data = {} }: RemoteMessage): PushMessage => ({
  notification: notification && { title: notification.title, body: notification.body },
  data: Object.fromEntries(
    Object.entries(data).map(([name, value]) => [
      name,
      typeof value === 'string' ? value : JSON.stringify(value),
    ]),
  ),
});

type Library = NonNullable<ReturnType<typeof messagingLibrary>>;

/** Nothing in a build without push messages. */
function withMessaging<Result>(
  ask: (library: Library, client: ReturnType<Library['getMessaging']>) => Result,
): Result | undefined {
  const library = messagingLibrary();
  return library && ask(library, library.getMessaging());
}

const NOTHING_TO_STOP = () => {};

/**
 * An iPhone would show a push message by itself too, beside the notification that the app makes of it.
 * Left to the phone are those of which the app makes none: the marketing service's own (`ems`), and
 * those without a title and a message.
 */
function isToldByTheApp({ request: { content, trigger } }: Notification): boolean {
  if (!trigger || !('type' in trigger) || trigger.type !== 'push') return false;
  const { ems, message } = trigger.payload ?? {};
  return !ems && !!(content.title || message);
}

export const push: Push = {
  // What the library says of an iPhone was so when the app began, before it could be registered. Its
  // token is refused while it isn't.
  isRegistered: async () => !!messagingLibrary(),
  getToken: async () => needed(withMessaging((library, client) => library.getToken(client))),
  async getInitialNotification() {
    const message = await withMessaging((library, client) =>
      library.getInitialNotification(client),
    );
    return message ? toPushMessage(message) : undefined;
  },
  presentInForeground() {
    setNotificationHandler({
      async handleNotification(notification) {
        const isShown = !isToldByTheApp(notification);
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          shouldPlaySound: isShown,
          shouldSetBadge: false,
        };
      },
    });
  },
  setBackgroundHandler: (handler) =>
    withMessaging((library, client) =>
      library.setBackgroundMessageHandler(client, (message) => handler(toPushMessage(message))),
    ),
  onMessage: (listener) =>
    withMessaging((library, client) =>
      library.onMessage(client, (message) => listener(toPushMessage(message))),
    ) ?? NOTHING_TO_STOP,
  onTokenRefresh: (listener) =>
    withMessaging((library, client) => library.onTokenRefresh(client, listener)) ?? NOTHING_TO_STOP,
  onNotificationOpened(listener) {
    const subscription = addNotificationResponseReceivedListener(() => listener());
    return () => subscription.remove();
  },
  async showNotification({ title, body, userInfo }) {
    await scheduleNotificationAsync({
      content: { title, body, data: userInfo, sound: true },
      trigger: null,
    });
  },
};
