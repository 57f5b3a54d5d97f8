import {
  getInitialNotification,
  getMessaging,
  getToken,
  isDeviceRegisteredForRemoteMessages,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  type RemoteMessage,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging';
import { scheduleNotificationAsync, setNotificationHandler } from 'expo-notifications';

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

export const push: Push = {
  isRegistered: async () => isDeviceRegisteredForRemoteMessages(getMessaging()),
  getToken: () => getToken(getMessaging()),
  async getInitialNotification() {
    const message = await getInitialNotification(getMessaging());
    return message ? toPushMessage(message) : undefined;
  },
  presentInForeground() {
    setNotificationHandler({
      handleNotification: async () => ({
        shouldShowBanner: true,
        shouldShowList: true,
        shouldPlaySound: true,
        shouldSetBadge: false,
      }),
    });
  },
  setBackgroundHandler: (handler) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handler(toPushMessage(message))),
  onMessage: (listener) => onMessage(getMessaging(), (message) => listener(toPushMessage(message))),
  onTokenRefresh: (listener) => onTokenRefresh(getMessaging(), listener),
  onNotificationOpened: (listener) =>
    onNotificationOpenedApp(getMessaging(), (message) => listener(toPushMessage(message))),
  async showNotification({ title, body, userInfo }) {
    await scheduleNotificationAsync({
      content: { title, body, data: userInfo, sound: true },
      trigger: null,
    });
  },
};
