import { act, render, screen } from '@testing-library/react-native';
import { use } from 'react';
import { Text } from 'react-native';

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
  const comeBackWith = (fontScale: number) =>
    act(async () => {
      vessimoPhone.change({ fontScale });
      vessimoPhone.comeBack();
    });
  for (const [scale, layout] of [
    [1.5, '1.5 stacked'],
    [1.2, '1.2 side by side'],
    [0.85, '0.85 side by side'],
  ] as const) {
    await comeBackWith(scale);
    expect(screen.getByText(layout)).toBeOnTheScreen();
  }
});
