/*
 * Renders small readers of `DeviceInfoContext` and checks that the provider follows the device's
 * text size, and that it judges height by what the system's bars leave free.
 */
import { act, render, screen } from '@testing-library/react-native';
import { use } from 'react';
import { Dimensions, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { vessimoPhone } from '@/services/device/browserPhone';
import { DeviceInfoContext, DeviceInfoProvider } from '.';

const Layout = () => {
  const { fontScale, hasActiveZoomText } = use(DeviceInfoContext);
  return <Text>{`${fontScale} ${hasActiveZoomText ? 'stacked' : 'side by side'}`}</Text>;
};

test('layouts follow the text size that the person chose while away', async () => {
  await render(
    <DeviceInfoProvider>
      <Layout />
    </DeviceInfoProvider>,
  );
  // Both calls share one `act`, so the new size is drawn before the text is looked up.
  const comeBackWith = (fontScale: number) =>
    act(async () => {
      vessimoPhone.change({ fontScale });
      vessimoPhone.comeBack();
    });
  // Goes up and then down again: a layout that stacked at 1.5 has to return to side by side.
  for (const [scale, layout] of [
    [1.5, '1.5 stacked'],
    [1.2, '1.2 side by side'],
    [0.85, '0.85 side by side'],
  ] as const) {
    await comeBackWith(scale);
    expect(screen.getByText(layout)).toBeOnTheScreen();
  }
});

// Short means less than 640 points between the bars: 640 - 24 - 48 = 568 is short, a full 640 is
// not, and 800 - 72 = 728 is long.
test.each([
  [640, { top: 24, bottom: 48 }, 'short'],
  [640, { top: 0, bottom: 0 }, 'long'],
  [800, { top: 24, bottom: 48 }, 'long'],
])('in a window of %i points with bars of %j, pages are %s', async (height, bars, layout) => {
  // Set before the render, because the provider takes the height from React Native's window and
  // the bars from the insets.
  Dimensions.set({ window: { ...Dimensions.get('window'), height } });
  const frame = { x: 0, y: 0, width: 360, height };
  const Room = () => <Text>{use(DeviceInfoContext).isShort ? 'short' : 'long'}</Text>;
  await render(
    <SafeAreaProvider initialMetrics={{ frame, insets: { ...bars, left: 0, right: 0 } }}>
      <DeviceInfoProvider>
        <Room />
      </DeviceInfoProvider>
    </SafeAreaProvider>,
  );
  expect(screen.getByText(layout)).toBeOnTheScreen();
});
