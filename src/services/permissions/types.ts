/** Whether notifications may be shown, in the numbers that the push service gives them. */
export const NOTIFICATION_PERMISSIONS = {
  NOT_DETERMINED: -1,
  DENIED: 0,
  AUTHORIZED: 1,
  PROVISIONAL: 2,
} as const;

export type NotificationPermission =
  (typeof NOTIFICATION_PERMISSIONS)[keyof typeof NOTIFICATION_PERMISSIONS];

export type Notifications = {
  /** An Android phone that was never asked answers DENIED, as one that was refused. */
  check(): Promise<NotificationPermission>;
  /** Asks the person if the phone still lets us; otherwise it just answers. */
  request(): Promise<NotificationPermission>;
  /** Whether permission is missing and a request would still reach the person. */
  canAsk(): Promise<boolean>;
};

/** "denied" can still be asked for; "blocked" was refused for good. */
export type TrackingPermission = 'granted' | 'denied' | 'blocked';

export type AppTracking = {
  check(): Promise<TrackingPermission>;
  request(): Promise<TrackingPermission>;
};
