import { Networking } from 'react-native';

/**
 * Android's web views share their cookies with the app's own requests, and keep them on disk. An
 * iPhone's private web view has none that outlive it.
 */
export function forgetCookies(): void {
  Networking.clearCookies(() => {});
}
