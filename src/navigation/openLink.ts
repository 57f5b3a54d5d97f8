import { device } from '@/services/device';
import { getParamsFromLinkingURL, leadsOutside } from './links';

/** In milliseconds, within which presses on a link are one. */
const ONE_PRESS = 1_000;

let last = { url: '', time: -Infinity };

/** Hands an address to the system and does not wait for its answer. Links in a text are pressed without a guard. */
export function openExternalLink(url = ''): void {
  const time = performance.now();
  if (!url || (url === last.url && time - last.time < ONE_PRESS)) return;
  last = { url, time };
  device.openUrl(url);
}

/** The same for an address that came with a text: a web page, an e-mail or a call, and nothing else. */
export const openContentLink = (url = ''): void => {
  if (leadsOutside(url)) openExternalLink(url);
};

/** Press handler of the marketing banners: links that lead out of the app open in the browser. */
export const handleBannerCTAClick = (link?: string): void => {
  if (link && getParamsFromLinkingURL(link).length === 0) openContentLink(link);
};
