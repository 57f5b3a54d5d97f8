/*
 * Reads and requests the phone's permissions for notifications and for tracking, and translates
 * the answers of the two Expo libraries into the app's own values. A check and a request go
 * through the same translation, so both report a state alike. Nothing is kept here: each call asks
 * the library anew.
 */
import {
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  requestPermissionsAsync,
} from 'expo-notifications';
import {
  getTrackingPermissionsAsync,
  type PermissionResponse,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

import {
  type AppTracking,
  NOTIFICATION_PERMISSIONS,
  type NotificationPermission,
  type Notifications,
  type TrackingPermission,
} from './types';

export * from './types';

const { NOT_DETERMINED, DENIED, AUTHORIZED, PROVISIONAL } = NOTIFICATION_PERMISSIONS;

/**
 * The Record type demands an entry for each status, so a status added by the library fails to
 * compile until it is mapped. EPHEMERAL has no value of its own in the app and counts as
 * AUTHORIZED.
 */
const iosAnswers: Record<IosAuthorizationStatus, NotificationPermission> = {
  [IosAuthorizationStatus.NOT_DETERMINED]: NOT_DETERMINED,
  [IosAuthorizationStatus.DENIED]: DENIED,
  [IosAuthorizationStatus.AUTHORIZED]: AUTHORIZED,
  [IosAuthorizationStatus.PROVISIONAL]: PROVISIONAL,
  [IosAuthorizationStatus.EPHEMERAL]: AUTHORIZED,
};

const toNotificationPermission = ({
  granted,
  ios,
}: NotificationPermissionsStatus): NotificationPermission => {
  // The iOS status goes first because it tells more than a yes or no, such as PROVISIONAL apart
  // from AUTHORIZED.
  if (ios) return iosAnswers[ios.status];
  return granted ? AUTHORIZED : DENIED;
};

export const notifications: Notifications = {
  check: async () => toNotificationPermission(await getPermissionsAsync()),
  request: async () =>
    toNotificationPermission(
      await requestPermissionsAsync({
        ios: {
          allowAlert: true,
          allowBadge: true,
          allowSound: true,
          allowDisplayInCarPlay: true,
        },
      }),
    ),
  async canAsk() {
    const { granted, canAskAgain } = await getPermissionsAsync();
    return !granted && canAskAgain;
  },
};

const toTrackingPermission = ({ granted, canAskAgain }: PermissionResponse): TrackingPermission => {
  // This has to come first: canAskAgain alone would turn a granted permission into 'denied' or
  // 'blocked'.
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
};

export const appTracking: AppTracking = {
  check: async () => toTrackingPermission(await getTrackingPermissionsAsync()),
  request: async () => toTrackingPermission(await requestTrackingPermissionsAsync()),
};
