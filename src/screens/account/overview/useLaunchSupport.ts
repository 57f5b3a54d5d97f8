/*
 * Supplies a callback that opens customer support and decides on the destination at each press.
 * The remote config number is read from the store at that moment, so a value that arrived after
 * rendering counts too. A 1 leads to the Support page of the account, and other values lead to a
 * web view that posts to the web site.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';

import { useAccountNavigation } from '@/hooks/navigation';
import { useAppStore } from '@/hooks/store';
import { useThrottledCallback } from '@/hooks/timing/useThrottledCallback';
import translate from '@/i18n';
import type { RootParams } from '@/navigation/routes';
import { WEB_END_POINTS } from '@/navigation/webEndPoints';
import { config } from '@/services/config';
import { readRemoteNumber, remoteConfigKeys } from '@/state/remoteConfig/keys';

/** Opens the chat in the app if that is enabled, otherwise the one on the web site. */
export function useLaunchSupport(): () => void {
  const navigation = useNavigation<NavigationProp<RootParams>>();
  const openInAccount = useAccountNavigation();
  // With getState instead of a selector, changes of the remote config don't render the calling
  // component again.
  const { getState } = useAppStore();

  const launchSupport = () => {
    if (
      readRemoteNumber(getState().remoteConfigReducer.params, remoteConfigKeys.ADA_ENABLED) === 1
    ) {
      openInAccount('Support');
      return;
    }
    navigation.navigate('WebView', {
      title: translate('profileScreen.title.support'),
      uri: `${config.webSiteUrl}/webview/${config.webViewPageId}`,
      requestType: 'POST',
      body: WEB_END_POINTS.support,
    });
  };

  // Without the throttle of 1,000 ms, a quick second tap could start the navigation again.
  return useThrottledCallback(launchSupport, { timeout: 1_000 });
}
