/*
 * Answers the app's questions about a real phone through Expo and React Native. Values the system
 * lacks become empty strings, and a failure to open an address or the settings is swallowed. App
 * state and back button hand out a function that ends the listening; the network listener stays
 * for good.
 */
import {
  applicationId,
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { addNetworkStateListener } from 'expo-network';
import { AppState, BackHandler, Linking, PixelRatio } from 'react-native';

import { canOpen } from './canOpen';
import { IS_IOS } from './platform';
import type { Device } from './types';

export type { AppState, Device } from './types';

export const device: Device = {
  getVersion: async () => nativeApplicationVersion ?? '',
  getBuildNumber: async () => nativeBuildVersion ?? '',
  getBundleId: async () => applicationId ?? '',
  getUniqueDeviceId: async () =>
    IS_IOS ? ((await getIosIdForVendorAsync()) ?? '') : getAndroidId(),
  getFontScale: async () => PixelRatio.getFontScale(),
  getPixelRatio: () => PixelRatio.get(),
  onAppStateChange(listener) {
    const subscription = AppState.addEventListener('change', (state) => {
      // React Native knows further states, such as "unknown", which `AppState` here does not
      // admit.
      if (state === 'active' || state === 'background' || state === 'inactive') listener(state);
    });
    return () => subscription.remove();
  },
  onNetworkReturn(listener) {
    // Begins as false, so the first report of a reachable network counts as a return. Reports of
    // true, true, false, true call the listener twice.
    let wasReachable = false;
    // Android also reports each change of the signal. In a tunnel it may stay connected, but reach nothing.
    addNetworkStateListener(({ isInternetReachable = false }) => {
      if (isInternetReachable && !wasReachable) listener();
      wasReachable = isInternetReachable;
    });
  },
  onBackPress(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
  openUrl(url) {
    if (canOpen(url)) Linking.openURL(url).catch(() => undefined);
  },
  openSettings() {
    Linking.openSettings().catch(() => undefined);
  },
};
