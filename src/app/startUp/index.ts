import { loadFonts } from '@/components/kit/style/fonts';
import { appTracking } from '@/services/permissions';
import { reportAs } from '@/services/crashReporter/reportAs';
import { device } from '@/services/device';
import { identity } from '@/services/identity';
import { fetchRemoteConfig } from '@/state/remoteConfig/fetchRemoteConfig';
import { store } from '@/store/store';
import { forgetCookies } from '@/services/webView/cookies';
import { refreshOnReturn } from './appState';
import { requestContents } from './contents';
import { followIdentity } from './identityEvents';
import { followPushMessages } from './pushMessages';
import { replayProductionSessions } from './replayProductionSessions';
import { checkVersion } from './versionCheck';

const TRACKING_DELAY = 2_000;

/**
 * Everything that does not wait for a screen. The order matters to the service: the remote
 * settings are asked for first, then the contents, and the version as soon as the device has told which one
 * is installed. Gives the end of that check.
 */
export function startUp(): Promise<void> {
  loadFonts().catch(reportAs('fonts'));
  // A web page that was open when the app closed has left the token of its customer behind.
  forgetCookies();
  setTimeout(askForTracking, TRACKING_DELAY);
  void fetchRemoteConfig(store);
  const versionCheck = checkVersion(store);
  requestContents(store);
  void replayProductionSessions();
  followPushMessages(store);
  const finishIdentity = followIdentity(store, identity);
  refreshOnReturn(store, finishIdentity);
  // Once the identity service answers, reads that failed in a start offline can succeed.
  identity.onAuthStateChanged((current) => {
    if (current) store.dispatch({ type: 'REPEAT_FAILED_READS' });
  });
  device.onNetworkReturn(() => store.dispatch({ type: 'REPEAT_FAILED_READS' }));
  return versionCheck;
}

async function askForTracking(): Promise<void> {
  try {
    if ((await appTracking.check()) === 'denied') await appTracking.request();
  } catch (error) {
    reportAs('app-tracking')(error);
  }
}
