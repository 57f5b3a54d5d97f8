import { fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '@/testing/openScreen';
import { WebScreen } from './WebScreen';

jest.mock('@/services/webView', () => jest.requireActual('@/services/webView/index.native'));
jest.mock('react-native-webview', () => {
  const { createElement } = jest.requireActual('react');
  return { WebView: (props: object) => createElement('WebView', { ...props, testID: 'page' }) };
});

test.each(['renderProcessGone', 'contentProcessDidTerminate'])(
  'a web page that the phone has ended (%s) can be loaded again',
  async (event) => {
    await openScreen('WebView', WebScreen, {
      params: { uri: 'https://www.vessimo.example/terms' },
    });
    await fireEvent(screen.getByTestId('page'), 'load');
    await fireEvent(screen.getByTestId('page'), event);
    expect(screen.queryByTestId('page')).toBeNull();
    await fireEvent.press(screen.getByText('Try again'));
    expect(screen.getByTestId('page')).toBeOnTheScreen();
  },
);
