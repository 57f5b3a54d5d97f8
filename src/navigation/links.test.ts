/*
 * Presses banner links and looks at which addresses reach `device.openUrl`, which is replaced so
 * that nothing really opens.
 */
import { config } from '@/services/config';
import { device } from '@/services/device';
import { handleBannerCTAClick } from './openLink';

jest.mock('@/services/device', () => ({ device: { openUrl: jest.fn() } }));

// An address opens when no path inside the app is found and its scheme is one for content.
// `sms:5145550100` splits into a path of one part, so it stays closed. The last opened address is
// remembered between cases: the same one must not be expected to open twice in a row.
test.each([
  ['another site', 'https://recipes.example/tacos', true],
  ['our own site without a path', 'https://www.vessimo.example/', true],
  ['a page of our own site', 'https://www.vessimo.example/en/menu', false],
  ['the first page of a site that begins below its domain', `${config.webSiteUrl}/`, true],
  ['another page of that site', `${config.webSiteUrl}/en/menu`, false],
  ['a place inside the app', 'vessimo://menu/family', false],
  ['a site whose address names ours', 'https://vessimo.example.evil.example/en', true],
  ['a site whose path names ours', 'https://news.example/vessimo/menu', true],
  ['a site without encryption', 'http://recipes.example/tacos', true],
  ['an e-mail', 'mailto:chef@recipes.example', true],
  ['a script', 'javascript:alert(1)', false],
  ['a text message', 'sms:5145550100', false],
  ['nowhere', '', false],
  ['nowhere', undefined, false],
])('a banner that leads to %s (%s) opens the browser: %s', (_, link, isOpened) => {
  jest.mocked(device.openUrl).mockClear();
  handleBannerCTAClick(link);
  expect(jest.mocked(device.openUrl).mock.calls).toEqual(isOpened ? [[link]] : []);
});

test('a link that somebody keeps pressing leads out of the app once a second', () => {
  jest.useFakeTimers();
  jest.mocked(device.openUrl).mockClear();
  // The presses come at 0, 600, 1200 and 1800 ms. The one at 600 is ignored and does not start the
  // second anew, so 1200 opens again; 1800 is only 600 after that.
  const opened = [0, 600, 600, 600].map((wait) => {
    jest.advanceTimersByTime(wait);
    handleBannerCTAClick('https://recipes.example/soup');
    return jest.mocked(device.openUrl).mock.calls.length;
  });
  expect(opened).toEqual([1, 1, 2, 2]);
});
