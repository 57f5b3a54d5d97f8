import { config } from '@/services/config';
import { parseUrl } from '@/utilities/parseUrl';

/** The service's own web domains. */
export const ASSOCIATED_DOMAINS: readonly string[] = config.associatedDomains;

const CONTENT_SCHEMES = ['https:', 'http:', 'mailto:', 'tel:'];

/** Whether an address that somebody wrote into a text may be handed to the phone. */
export const leadsOutside = (link: string): boolean =>
  CONTENT_SCHEMES.includes(parseUrl(link)?.protocol ?? '');

export const isOnOwnSite = ({ protocol, host, hostname }: URL): boolean =>
  (protocol === 'https:' || protocol === 'http:') &&
  (host === parseUrl(config.webSiteUrl)?.host ||
    ASSOCIATED_DOMAINS.some((own) => hostname === own || hostname.endsWith(`.${own}`)));

/** The site can begin below its domain, as the local service's does. */
const pathOnSite = ({ pathname }: URL): string => {
  const start = parseUrl(config.webSiteUrl)?.pathname.replace(/\/$/, '') ?? '';
  return `${pathname}/`.startsWith(`${start}/`) ? pathname.slice(start.length) : pathname;
};

/** The path inside the app that a link names; empty for a link that leads out of it. */
export function getParamsFromLinkingURL(link = ''): string[] {
  const url = parseUrl(link);
  if (!url || !leadsOutside(link)) return link.split(/[:/]/).slice(1);
  return isOnOwnSite(url) ? pathOnSite(url).split('/').filter(Boolean) : [];
}
