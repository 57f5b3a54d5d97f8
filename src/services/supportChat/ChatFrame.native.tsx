import { useEffect, useRef } from 'react';
import { WebView } from 'react-native-webview';

import { config } from '../config';
import { device } from '../device';
import { MESSAGE_EVENT } from './hostPage';
import type { ChatFrameComponent } from './types';

/** Nothing is loaded from there. The provider admits the chat on pages of our web site only. */
const PAGE = new URL(`${config.webSiteUrl}/app-chat`);

/** Android goes on to a page when we are slow to refuse it, so the page is asked where it is. */
const handOver = (message: string): string => `
  if (location.origin === ${JSON.stringify(PAGE.origin)}) {
    dispatchEvent(new CustomEvent('${MESSAGE_EVENT}', { detail: ${JSON.stringify(message)} }));
  }
  true;
`;

/** The chat's own frames load freely. A link is opened outside, and the conversation stays. */
function mayLoad({ url, isTopFrame }: { url: string; isTopFrame?: boolean }): boolean {
  if (isTopFrame === false || url === PAGE.href || url === 'about:blank') return true;
  device.openUrl(url);
  return false;
}

export const ChatFrame: ChatFrameComponent = ({ title, html, message, onMessage, onCrash }) => {
  const view = useRef<WebView<object>>(null);

  useEffect(() => {
    if (message) view.current?.injectJavaScript(handOver(message));
  }, [message]);

  return (
    <WebView
      ref={view}
      aria-label={title}
      source={{ html, baseUrl: PAGE.href }}
      // Every address comes to `mayLoad`: those that are not listed would be opened unasked.
      originWhitelist={['*']}
      hideKeyboardAccessoryView
      // Opened from a modal, an iPhone shows the chat over the tab bar, down to the screen's edge.
      contentInsetAdjustmentBehavior="automatic"
      onShouldStartLoadWithRequest={mayLoad}
      onOpenWindow={({ nativeEvent }) => device.openUrl(nativeEvent.targetUrl)}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onRenderProcessGone={onCrash}
      onContentProcessDidTerminate={onCrash}
    />
  );
};
