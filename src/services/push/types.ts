/** What the service sends to a phone. */
export type PushMessage = {
  notification?: { title?: string; body?: string };
  data?: { [name: string]: string | undefined };
};

/** What the app itself shows among the phone's notifications. */
export type LocalNotification = {
  title: string;
  body: string;
  userInfo: { [name: string]: string | undefined };
};

type StopListening = () => void;

export type Push = {
  /** Whether the phone accepts messages from the network at all. */
  isRegistered(): Promise<boolean>;
  getToken(): Promise<string>;
  /** The notification whose press started the app, if one did. */
  getInitialNotification(): Promise<PushMessage | undefined>;
  /** Notifications that arrive while the app is in sight show an alert and sound. */
  presentInForeground(): void;
  /** What arrives while the app is not in sight. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<void>): void;
  /** What arrives while the app is in sight. */
  onMessage(listener: (message: PushMessage) => void): StopListening;
  onTokenRefresh(listener: (token: string) => void): StopListening;
  /** The press on a notification, whether the phone or the app has shown it. */
  onNotificationOpened(listener: () => void): StopListening;
  showNotification(notification: LocalNotification): Promise<void>;
};
