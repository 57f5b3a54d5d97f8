import { device } from '@/services/device';
import { getParamsFromLinkingURL, leadsOutside } from './links';

/** Hands an address to the system and does not wait for its answer. */
export const openExternalLink = (url = ''): void => {
  if (url) device.openUrl(url);
};

/** The same for an address that came with a text: a web page, an e-mail or a call, and nothing else. */
export const openContentLink = (url = ''): void => {
  if (leadsOutside(url)) openExternalLink(url);
};

/** Press handler of the marketing banners: links that lead out of the app open in the browser. */
export const handleBannerCTAClick = (link?: string): void => {
  if (link && getParamsFromLinkingURL(link).length === 0) openContentLink(link);
};
