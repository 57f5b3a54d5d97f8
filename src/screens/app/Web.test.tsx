/*
 * Opens the web screen with the native web view service, but with an inert element in place of the
 * library's view. The tests play the phone's part by firing events on that element or calling its
 * props, then check whether the page, the busy sign, the retry button or an outside app comes up.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { device } from '@/services/device';
import { openScreen } from '@/testing/openScreen';
import { WebScreen } from './WebScreen';

jest.mock('@/services/webView', () => jest.requireActual('@/services/webView/index.native'));
// Jest moves this call above the imports, so React has to be required inside. All props are kept
// on the element, where the tests can reach them.
jest.mock('react-native-webview', () => {
  const { createElement } = jest.requireActual('react');
  return { WebView: (props: object) => createElement('WebView', { ...props, testID: 'page' }) };
});

// Only the test of the time limit uses fake timers. Resetting them here works even when it fails.
afterEach(() => jest.useRealTimers());

// The first event is Android's, the second is that of iOS.
test.each(['renderProcessGone', 'contentProcessDidTerminate'])(
  'a web page that the phone has ended (%s) can be loaded again',
  async (event) => {
    await openScreen('WebView', WebScreen, {
      params: { uri: 'https://www.vessimo.example/terms' },
    });
    // The page has loaded before it ends, so the error has to replace a success here.
    await fireEvent(screen.getByTestId('page'), 'load');
    await fireEvent(screen.getByTestId('page'), event);
    expect(screen.queryByTestId('page')).toBeNull();
    await fireEvent.press(screen.getByText('Try again'));
    expect(screen.getByTestId('page')).toBeOnTheScreen();
  },
);

test('an error page of the service, which loads like any other, is not shown', async () => {
  await openScreen('WebView', WebScreen, { params: { uri: 'https://www.vessimo.example/terms' } });
  // Both handlers are taken from one render, so the second call can't rely on what the first has
  // changed on screen.
  const { onHttpError, onLoad } = screen.getByTestId('page').props;
  // A phone can hand over both before the app draws.
  await act(() => {
    onHttpError();
    onLoad();
  });
  expect(screen.queryByTestId('page')).toBeNull();
  expect(screen.getByText('Try again')).toBeOnTheScreen();
});

test.each([
  ['shows after 30 seconds what there is', [0.1, 0.8], false],
  ['can be loaded again when nothing has come', [0.1, 0.5], true],
  ['can be loaded again when it led to another, and that has not come', [0.8, 0.1], true],
])('a web page that never ends loading %s', async (_, steps, hasFailed) => {
  jest.useFakeTimers();
  await openScreen('WebView', WebScreen, { params: { uri: 'https://www.vessimo.example/terms' } });
  for (const progress of steps) {
    await fireEvent(screen.getByTestId('page'), 'loadProgress', { nativeEvent: { progress } });
  }
  // Checked one second before the limit and right at it, so a limit that is shorter or longer
  // fails.
  await act(() => jest.advanceTimersByTime(29_000));
  const isBusy = () => screen.queryByTestId('loading-indicator') !== null;
  expect(isBusy()).toBe(true);
  await act(() => jest.advanceTimersByTime(1_000));
  expect([isBusy(), screen.queryByText('Try again') !== null]).toEqual([false, hasFailed]);
});

/** As the library asks for each address: those that aren't listed never come to us. */
const { createOnShouldStartLoadWithRequest: askingFor } = jest.requireActual(
  'react-native-webview/lib/WebViewShared',
);

test.each([
  ['https://www.vessimo.example/help', true, 'in its place'],
  ['about:srcdoc', false, 'in its place'],
  ['mailto:help@vessimo.example', true, 'outside'],
  // An iPhone doesn't count a phone number as the page's own next address.
  ['tel:+15145550199', false, 'outside'],
])('a web page’s link to %s (in the top frame: %s) opens %s', async (url, isTopFrame, place) => {
  const openUrl = jest.spyOn(device, 'openUrl').mockReturnValue();
  await openScreen('WebView', WebScreen, { params: { uri: 'https://www.vessimo.example' } });
  const page = screen.getByTestId('page').props;
  const answer = jest.fn();
  // The library compares the address with the whitelist before it asks our handler, so both are
  // tested together. The first argument of the answer says whether the page may load.
  const ask = askingFor(answer, page.originWhitelist, page.onShouldStartLoadWithRequest);
  ask({ nativeEvent: { url, isTopFrame } });
  expect(answer.mock.lastCall?.[0]).toBe(place === 'in its place');
  expect(openUrl.mock.calls).toEqual(place === 'outside' ? [[url]] : []);
  // Without this, the next case would still see the calls of this one.
  openUrl.mockRestore();
});
