import { device } from '@/services/device';
import { getParamsFromLinkingURL } from './links';

/** Hands an address to the system and does not wait for its answer. */
export const openExternalLink = (url = ''): void => {
  if (url) device.openUrl(url);
};

/** Press handler of the marketing banners: links that lead out of the app open in the browser. */
export const handleBannerCTAClick = (link?: string): void => {
  if (link && getParamsFromLinkingURL(link).length === 0) openExternalLink(link);
};
