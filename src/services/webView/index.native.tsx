import { useRef } from 'react';
import { Platform, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import { device } from '../device';
import { IS_ANDROID } from '../device/platform';
import type { WebRequest, WebViewComponent } from './types';

export type { WebRequest, WebViewComponent, WebViewProps } from './types';

const OPEN_IN_PLACE = `
  window.open = function (url) {
    if (url) window.location.href = url;
    return null;
  };
  true;
`;

/** Android takes no headers with a POST. It says by itself that the body is a form. */
const sourceOf = ({ headers, ...request }: WebRequest) =>
  IS_ANDROID && request.method === 'POST' ? request : { ...request, headers };

/** Others are for the mail program, the phone and the like. */
const isForWebView = (url: string): boolean => /^(https?|about):/i.test(url);

export const WebView: WebViewComponent = ({ request, mayLoad, onLoad, onProgress, onFail }) => {
  // An error page of the service counts as loaded too, after it was reported as an error.
  const hasFailed = useRef(false);
  const fail = () => {
    hasFailed.current = true;
    onFail();
  };
  return (
    <NativeWebView
      source={sourceOf(request)}
      cacheEnabled
      incognito
      androidLayerType="software"
      hideKeyboardAccessoryView
      setSupportMultipleWindows={false}
      injectedJavaScript={OPEN_IN_PLACE}
      // An iPhone runs that script only if somebody listens to the page.
      onMessage={Platform.OS === 'ios' ? () => {} : undefined}
      // Every address comes to us: of those that aren't listed, Android would open none.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        if (!isForWebView(url)) {
          device.openUrl(url);
          return false;
        }
        // Frames inside the page load freely. Android says nothing about them.
        return isTopFrame === false || mayLoad(url);
      }}
      onLoadStart={() => {
        hasFailed.current = false;
      }}
      onLoad={() => {
        if (!hasFailed.current) onLoad();
      }}
      // An iPhone comes to the half with the first layout. Android has most of what matters by then.
      onLoadProgress={({ nativeEvent }) => onProgress(nativeEvent.progress > 0.5)}
      onError={fail}
      onHttpError={fail}
      // While another app is in front, a phone may end the page and leave a white view.
      onRenderProcessGone={fail}
      onContentProcessDidTerminate={fail}
      renderError={() => <View />}
    />
  );
};
