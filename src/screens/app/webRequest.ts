import { config } from '@/services/config';
import type { WebViewParams } from '@/navigation/routes';
import type { WebRequest } from '@/services/webView';
import { parseUrl } from '@/utilities/parseUrl';

/** Counts as our own only in a build that lives off it. */
const localOrigin = config.apiBaseUrl.startsWith(config.localService)
  ? parseUrl(config.localService)?.origin
  : undefined;

/** Only the service's own pages may learn who the customer is, and only where nobody listens in. */
function isOwnPage(address: string | undefined): boolean {
  const url = parseUrl(address);
  if (!url) return false;
  if (url.origin === localOrigin) return true;
  return url.protocol === 'https:' && config.ownHosts.includes(url.hostname);
}

const isIdentityHeader = (name: string, value: string): boolean =>
  name.toLowerCase() === 'cookie' && value.includes('fbtoken=');

/** The page wants to know who is there: it is sent a form, or its caller asks for the cookie. */
export const needsIdentity = ({ uri, requestType, header = {} }: WebViewParams): boolean =>
  isOwnPage(uri) &&
  (requestType === 'POST' ||
    Object.entries(header).some(([name, value]) => isIdentityHeader(name, value)));

/** The first load. A page of somebody else never gets a token, whatever the caller passed. */
export function webRequestOf(
  { uri = '', requestType = 'GET', body = '', header = {} }: WebViewParams,
  identityToken: string | undefined,
): WebRequest {
  const isOwn = isOwnPage(uri);
  const headers = Object.fromEntries(
    Object.entries(header).flatMap(([name, value]) => {
      if (!isIdentityHeader(name, value)) return [[name, value]];
      return isOwn && identityToken ? [[name, `fbtoken=${identityToken}`]] : [];
    }),
  );
  if (requestType !== 'POST') return { uri, method: requestType, headers };
  return {
    uri,
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded', ...headers },
    body: isOwn && identityToken ? `${body}&auth_token=${identityToken}` : body,
  };
}

/** Whether the page may move there. The web view writes addresses in full, with a slash after the host. */
export const mayLoad = ({ uri, isPreventNavigation }: WebViewParams, address: string): boolean =>
  !isPreventNavigation || address === uri || parseUrl(address)?.href === parseUrl(uri)?.href;
