import { device } from '@/services/device';
import { handleBannerCTAClick } from './openLink';

jest.mock('@/services/device', () => ({ device: { openUrl: jest.fn() } }));

test.each([
  ['another site', 'https://recipes.example/tacos', true],
  ['our own site without a path', 'https://www.vessimo.example/', true],
  ['a page of our own site', 'https://www.vessimo.example/en/menu', false],
  ['a place inside the app', 'vessimo://menu/family', false],
  ['nowhere', '', false],
  ['nowhere', undefined, false],
])('a banner that leads to %s (%s) opens the browser: %s', (_, link, isOpened) => {
  jest.mocked(device.openUrl).mockClear();
  handleBannerCTAClick(link);
  expect(jest.mocked(device.openUrl).mock.calls).toEqual(isOpened ? [[link]] : []);
});
