/*
 * Plays the phone for the browser build: answers come from the phone settings, listeners join the
 * phone's events, and addresses opened or visits to the settings are noted in the phone's record.
 */
import { PixelRatio } from 'react-native';

import { phoneEvents, phoneRecord, phoneSettings } from './browserPhone';
import { canOpen } from './canOpen';
import { getUniqueDeviceId } from './uniqueDeviceId';
import type { Device } from './types';

export type { AppState, Device } from './types';

export const device: Device = {
  getVersion: async () => phoneSettings.appVersion,
  getBuildNumber: async () => phoneSettings.buildNumber,
  getBundleId: async () => phoneSettings.bundleId,
  getUniqueDeviceId,
  // Read anew at each call, so a changed setting shows at the next question.
  getFontScale: async () => phoneSettings.fontScale,
  getPixelRatio: () => PixelRatio.get(),
  onAppStateChange: phoneEvents.appState.add,
  onNetworkReturn: phoneEvents.networkReturn.add,
  onBackPress(listener) {
    // A set keeps the order of arrival, which asking the last listener first relies on.
    phoneEvents.backPress.add(listener);
    return () => void phoneEvents.backPress.delete(listener);
  },
  openUrl(url) {
    if (!canOpen(url)) return;
    phoneRecord.openedUrls.push(url);
    // Mail and telephone programs take the address from this tab; a new one would stay empty.
    if (/^https?:/i.test(url)) window.open(url, '_blank', 'noopener');
    else window.location.assign(url);
  },
  openSettings() {
    phoneRecord.settingsOpened += 1;
  },
};
