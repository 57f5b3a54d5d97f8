/*
 * Plays the part of a phone's push service in the browser. Messages come in through phoneEvents,
 * and phoneRecord.isInSight decides whether the background handler or the listeners of onMessage
 * receive them. A press on a drawn alert is told through phoneEvents too, which is how it reaches
 * onNotificationOpened.
 */
import { phoneEvents, phoneRecord, phoneSettings } from '../device/browserPhone';
import { getUniqueDeviceId } from '../device/uniqueDeviceId';
import { showAlert } from './showAlert';
import type { Push, PushMessage } from './types';

export type { LocalNotification, Push, PushMessage } from './types';

let showsAlerts = false;
let handleInBackground: ((message: PushMessage) => Promise<void>) | undefined;

// Added once on loading, so a new background handler replaces the former one. Without a handler
// the message is dropped.
phoneEvents.pushMessage.add((message) => {
  if (!phoneRecord.isInSight) void handleInBackground?.(message);
});

export const push: Push = {
  isRegistered: async () => true,
  getToken: async () => `push-${await getUniqueDeviceId()}`,
  // A page is never opened by one of our notifications.
  getInitialNotification: async () => undefined,
  presentInForeground() {
    showsAlerts = true;
  },
  setBackgroundHandler(handler) {
    handleInBackground = handler;
  },
  onMessage: (listener) =>
    phoneEvents.pushMessage.add((message) => {
      if (phoneRecord.isInSight) listener(message);
    }),
  onTokenRefresh: phoneEvents.pushToken.add,
  onNotificationOpened: phoneEvents.notificationOpened.add,
  async showNotification(notification) {
    if (!['granted', 'provisional'].includes(phoneSettings.notifications)) return;
    phoneRecord.notifications.push(notification);
    // In sight, an alert is drawn only after presentInForeground; the notification is recorded
    // either way.
    if (showsAlerts || !phoneRecord.isInSight)
      showAlert(notification, () => phoneEvents.notificationOpened.tell());
  },
};
