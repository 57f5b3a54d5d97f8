/*
 * Renders the phone's chat frame with a mocked web view that catches injected scripts and exposes
 * its props. One test runs the caught script under two origins, the other calls the load handler
 * as the web view would.
 */
import { render, screen } from '@testing-library/react-native';

import { config } from '../config';
import { device } from '../device';
import { ChatFrame } from './ChatFrame.native';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockInject = jest.fn<void, [string]>();

jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle } = jest.requireActual('react');
  return {
    WebView({ ref, ...props }: { ref: unknown }) {
      useImperativeHandle(ref, () => ({ injectJavaScript: mockInject }));
      return createElement('WebView', props);
    },
  };
});

const show = (message?: string) =>
  render(
    <ChatFrame title="Chat" html="" message={message} onMessage={() => {}} onCrash={() => {}} />,
  );

test('on a phone the message reaches our own page as it is, and no other page', async () => {
  // The quotes and the newline would end the script's text early if they were pasted in unescaped.
  const message = JSON.stringify({ name: `O'Neil"); alert(1); //\n</script>` });
  await show(message);
  const heardAt = (origin: string) => {
    const heard: unknown[] = [];
    // The script's globals become parameters, so each run has its own `location` and collects what
    // that page would hear.
    const run = new Function(
      'location',
      'dispatchEvent',
      'CustomEvent',
      mockInject.mock.lastCall?.[0] ?? '',
    );
    run({ origin }, (event: CustomEvent) => heard.push(event.detail), CustomEvent);
    return heard;
  };
  expect(heardAt(new URL(config.webSiteUrl).origin)).toEqual([message]);
  expect(heardAt('https://example.com')).toEqual([]);
});

test('on a phone a link opens outside, while the page and its frames load', async () => {
  const openUrl = jest.spyOn(device, 'openUrl').mockImplementation(() => {});
  await show();
  const { source, onShouldStartLoadWithRequest: mayLoad } = screen.getByLabelText('Chat').props;
  expect(mayLoad({ url: source.baseUrl, isTopFrame: true })).toBe(true);
  expect(mayLoad({ url: 'https://example.com/frame', isTopFrame: false })).toBe(true);
  expect(mayLoad({ url: 'https://example.com/help' })).toBe(false);
  expect(openUrl.mock.calls).toEqual([['https://example.com/help']]);
});
