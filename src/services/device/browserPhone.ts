import { Platform } from 'react-native';

import type { LocalNotification, PushMessage } from '../push/types';
import { createListeners } from './listeners';
import { type PhoneSettings, readPhoneSettings } from './phoneSettings';
import type { AppState } from './types';

const pageQuery = typeof document === 'undefined' ? '' : document.location.search;

/** The settings of the phone that the browser plays. They begin as the page's address says. */
export const phoneSettings: PhoneSettings = readPhoneSettings(
  pageQuery,
  // Unit tests bring a platform of their own.
  Platform.OS === 'ios' ? 'ios' : 'android',
);

/** What happens to the phone; the browser's faces of the services listen here. */
export const phoneEvents = {
  appState: createListeners<AppState>(),
  networkReturn: createListeners<void>(),
  pushMessage: createListeners<PushMessage>(),
  notificationOpened: createListeners<void>(),
  pushToken: createListeners<string>(),
  /** The last one to listen is asked first, and who answers true keeps the press. */
  backPress: new Set<() => boolean>(),
};

/** What the app did to the phone. */
export const phoneRecord = {
  isInSight: true,
  notifications: new Array<LocalNotification>(),
  openedUrls: new Array<string>(),
  shared: new Array<string>(),
  settingsOpened: 0,
  reviewRequests: 0,
};

/**
 * The phone in the hands of a test, or of a person at the browser's console:
 * `vessimoPhone.receivePush({ data: { message: 'Your box is here' } })`.
 *
 * What the phone is at the start comes from the page's address: each field of `PhoneSettings` can
 * stand there, as in `?platform=ios&fontScale=1.5&notifications=undetermined`.
 */
export const vessimoPhone = {
  settings: (): Readonly<PhoneSettings> => phoneSettings,

  /**
   * The person changes the phone's settings. The app learns of it when it asks again, which it does
   * after `comeBack()`. The platform is fixed when the page loads: ask for it in the address.
   */
  change(settings: Partial<Omit<PhoneSettings, 'platform' | 'platformVersion' | 'isTablet'>>) {
    Object.assign(phoneSettings, settings);
  },

  /** The person goes to another app … */
  leave() {
    phoneRecord.isInSight = false;
    phoneEvents.appState.tell('background');
  },
  /** … and returns to ours. */
  comeBack() {
    phoneRecord.isInSight = true;
    phoneEvents.appState.tell('active');
  },

  /** The back button of an Android phone. Tells whether the app did something with it. */
  pressBack(): boolean {
    return [...phoneEvents.backPress].reverse().some((answer) => answer());
  },

  receivePush(message: PushMessage) {
    phoneEvents.pushMessage.tell(message);
  },
  /** The person presses a notification while the app is in the background. */
  openNotification() {
    this.comeBack();
    phoneEvents.notificationOpened.tell();
  },
  renewPushToken(token: string) {
    phoneEvents.pushToken.tell(token);
  },

  /** What the app showed among the phone's notifications, oldest first. */
  localNotifications: (): readonly LocalNotification[] => phoneRecord.notifications,
  /** Addresses that the app handed to the phone, oldest first. */
  openedUrls: (): readonly string[] => phoneRecord.openedUrls,
  /** What the app handed to the share sheet, oldest first. */
  shared: (): readonly string[] => phoneRecord.shared,
  /** How often the app opened its page in the phone's settings. */
  settingsOpened: (): number => phoneRecord.settingsOpened,
  /** How often the app asked for a review in the store. */
  reviewRequests: (): number => phoneRecord.reviewRequests,
};

declare global {
  interface Window {
    /** Only in the browser build. */
    vessimoPhone?: typeof vessimoPhone;
  }
}

if (typeof document !== 'undefined') {
  window.vessimoPhone = vessimoPhone;
  window.addEventListener('online', () => phoneEvents.networkReturn.tell());
  document.addEventListener('visibilitychange', () =>
    document.visibilityState === 'visible' ? vessimoPhone.comeBack() : vessimoPhone.leave(),
  );
}
