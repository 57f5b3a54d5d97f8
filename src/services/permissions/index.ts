/*
 * Answers for notification and tracking permissions in the browser out of the shared
 * phoneSettings. A request that finds a setting undetermined copies the preset answer into it, and
 * later checks read it from there.
 */
import { phoneSettings } from '../device/browserPhone';
import {
  type AppTracking,
  NOTIFICATION_PERMISSIONS,
  type Notifications,
  type TrackingPermission,
} from './types';

export * from './types';

const { NOT_DETERMINED, DENIED, AUTHORIZED, PROVISIONAL } = NOTIFICATION_PERMISSIONS;

function readNotifications() {
  switch (phoneSettings.notifications) {
    case 'granted':
      return AUTHORIZED;
    case 'provisional':
      return PROVISIONAL;
    case 'denied':
      return DENIED;
    case 'undetermined':
      // On Android a check therefore gives 0 both before and after a refusal, and only canAsk
      // tells the two apart.
      return phoneSettings.platform === 'ios' ? NOT_DETERMINED : DENIED;
  }
}

export const notifications: Notifications = {
  check: async () => readNotifications(),
  async request() {
    // Once the setting is 'denied', a new answer of 'granted' changes nothing until the setting is
    // undetermined again.
    if (phoneSettings.notifications === 'undetermined') {
      phoneSettings.notifications = phoneSettings.answer;
    }
    return readNotifications();
  },
  canAsk: async () => phoneSettings.notifications === 'undetermined',
};

const trackingAnswers: Record<typeof phoneSettings.tracking, TrackingPermission> = {
  undetermined: 'denied',
  denied: 'blocked',
  granted: 'granted',
};

export const appTracking: AppTracking = {
  check: async () => trackingAnswers[phoneSettings.tracking],
  async request() {
    if (phoneSettings.tracking === 'undetermined') phoneSettings.tracking = phoneSettings.answer;
    return trackingAnswers[phoneSettings.tracking];
  },
};
