import type { IncomingMessage } from 'node:http';
import { isIP } from 'node:net';

const loopbackPage = /^https?:\/\/(localhost|127\.0\.0\.1|\[::1\])(:\d+)?(\/|$)/;

export const isLoopbackPage = (address: string): boolean => loopbackPage.test(address);

/**
 * A page from elsewhere can point a domain name of its own to this machine, and the browser then takes it for
 * ours. The name gives it away.
 */
function asksForThisMachine(host: string): boolean {
  const name = host.replace(/:\d+$/, '');
  return name === 'localhost' || isIP(name.replace(/^\[(.*)\]$/, '$1')) > 0;
}

/**
 * Any page that the developer visits can send requests here, though it can't read the answers. Scripts,
 * pictures and frames name no origin: for them the browser says at least that they come from elsewhere.
 */
function comesFromOurPage({ headers }: IncomingMessage): boolean {
  const isLink =
    headers['sec-fetch-mode'] === 'navigate' && headers['sec-fetch-dest'] === 'document';
  if (headers.origin !== undefined) return isLoopbackPage(headers.origin);
  return (
    headers['sec-fetch-site'] !== 'cross-site' || isLink || isLoopbackPage(headers.referer ?? '')
  );
}

/** The path as the routes will read it: "/web/../control" is no page of the web site. */
export const pathOf = ({ url = '/' }: IncomingMessage): string =>
  URL.parse(url.startsWith('/') ? `http://localhost${url}` : url)?.pathname ?? '/';

/** Whether the service answers at all. Its web site is there for everybody's links and forms. */
export const isWelcome = (request: IncomingMessage): boolean =>
  asksForThisMachine(request.headers.host ?? '') &&
  (pathOf(request).startsWith('/web/') || comesFromOurPage(request));
