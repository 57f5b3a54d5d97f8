import type { WebViewParams } from '@/navigation/routes';
import { config } from '@/services/config';
import { parseUrl } from '@/utilities/parseUrl';

export interface WebPage {
  URL?: string;
  /** A form body. Without a `URL` it names the page of the client area: "redirect_uri=/en/orders". */
  body?: string;
  requestType?: string;
  pageTitle?: string;
  /** The page is told who is signed in, if it is one of the service's own. */
  authenticate?: boolean;
}

/** The local service is on this machine and speaks plain HTTP alone. */
const secured = (address: string): string =>
  parseUrl(address)?.origin === config.localService
    ? address
    : address.replace(/^http:\/\//, 'https://');

/** What the route "WebView" is given; nothing when there is no web page to open. */
export function webViewParamsOf({
  URL: address,
  body,
  requestType = 'GET',
  pageTitle = '',
  authenticate = false,
}: WebPage): WebViewParams | undefined {
  const inClientArea = body && `${config.clientAreaUrl}${body.replace('redirect_uri=', '')}`;
  const uri = address ? secured(address) : inClientArea;
  if (!uri || !/^https?:$/.test(parseUrl(uri)?.protocol ?? '')) return undefined;
  // The web page fills in the token of that moment: it never lies in the navigation's state.
  const header = authenticate ? { Cookie: 'fbtoken=' } : undefined;
  return { requestType, uri, title: pageTitle, header, body };
}
