/*
 * Gives the provider a safe area frame that differs from React Native's window, and reads what
 * `useWindowDimensions` tells after the correction.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Dimensions, Text, useWindowDimensions } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { DeviceInfoProvider } from '.';

const SCREEN = { width: 1024, height: 1366, scale: 2, fontScale: 1.2 };

/**
 * Prints width, height, scale and font scale, in that order.
 */
const Size = () => <Text>{Object.values(useWindowDimensions()).join(' ')}</Text>;

test('an iPad’s pages follow its window, of which React Native tells only as it was', async () => {
  Dimensions.set({ window: SCREEN, screen: SCREEN });
  const insets = { top: 24, bottom: 20, left: 0, right: 0 };
  const inWindow = (width: number, height: number) => (
    <SafeAreaProvider initialMetrics={{ frame: { x: 0, y: 0, width, height }, insets }}>
      <DeviceInfoProvider>
        <Size />
      </DeviceInfoProvider>
    </SafeAreaProvider>
  );
  // The app has 507 of the screen's 1024 points. The scales stay, as the correction replaces only
  // width and height.
  await render(inWindow(507, 1366));
  expect(screen.getByText('507 1366 2 1.2')).toBeOnTheScreen();

  // As when the app comes back to the front.
  await act(async () => Dimensions.set({ window: SCREEN, screen: SCREEN }));
  // The full size was set again, so the correction had to run a second time.
  expect(screen.getByText('507 1366 2 1.2')).toBeOnTheScreen();

  await screen.rerender(inWindow(1366, 1024));
  expect(screen.getByText('1366 1024 2 1.2')).toBeOnTheScreen();
  // The window is corrected, never the screen.
  expect(Dimensions.get('screen')).toEqual(SCREEN);
});
