import { Hono, type Context, type MiddlewareHandler } from 'hono';

import { apiModules } from '../api/modules.ts';
import { accountOfToken } from '../vendors/identity/tokens.ts';
import { records, type World } from '../world.ts';
import { isFields, parseJson, type Fields } from './bodies.ts';
import { matchesPath } from './faults.ts';

/** What a test prepares or checks by itself is no part of what the app does. */
const isFromApp = (c: Context): boolean =>
  c.req.path.startsWith('/api/') && c.req.header('user-agent') !== 'node';

const UNREAD = [
  'POST /api/cart/user/*/skip',
  'POST /api/cart/user/*/skip-future',
  'POST /api/cart/user/*/unskip-future',
  'POST /api/v2/cart/*/items/add',
  'POST /api/v2/cart/*/items/remove',
  'POST /api/v2/ratings/save',
  'POST /api/user/*/promotion/freebox',
  'POST /api/coupon/giveget/lead',
  'POST /api/coupon/giveget/send-nudge',
  'POST /api/user/*/cancel',
  'DELETE /api/user/*',
];

export const leaveRepliesEmpty =
  (world: World): MiddlewareHandler =>
  async (c, next) => {
    await next();
    if (!world.habits.has('emptyReplies') || !isFromApp(c) || !c.res.ok) return;
    const request = `${c.req.method} ${c.req.path}`;
    if (UNREAD.some((pattern) => matchesPath(pattern, request))) c.res = c.body('');
  };

/** In milliseconds. */
const BEHIND = 1_000;

/** The app posts these too, and no read tells of them. */
const NO_CHANGES = ['/api/algolia/search-key', '/api/notification/token'];

/** What the app's reads would have said before one of its changes, by their names. */
type Past = { answers: Map<string, Response>; changedAt?: Date };

/** A move of the clock makes every change an old one. */
const isRecent = (world: World, { changedAt }: Past): boolean => {
  const age = changedAt ? world.now().getTime() - changedAt.getTime() : 0;
  return age >= 0 && age < BEHIND;
};

/** What the identity provider's client asks as soon as the app is opened anew, or somebody signs in. */
const OPENING = /\/accounts:lookup$/;

const memory = records(() => ({ reads: new Map<string, string>(), pasts: [] as Past[] }));

/** The address with those of its parameters that are among these fields. */
function addressWith(address: string, fields: Fields): string {
  const url = new URL(address);
  const query = new URLSearchParams(url.search);
  for (const [name, value] of url.searchParams) query.set(name, String(fields[name] ?? value));
  url.search = String(query);
  return url.href;
}

/**
 * Before each change, notes what all that the app has read so far says then. It may ask for another postal code next:
 * that of its customer, or of the address that the change names. Those answers are noted too. When the app is opened
 * anew, the service has caught up: nobody closes and opens it within a second.
 */
export function answerFromThePast(world: World): MiddlewareHandler {
  // The same routes once more, so that what is read for this stands in no log.
  const server = new Hono();
  for (const module of apiModules) module(server, world);

  return async (c, next) => {
    if (OPENING.test(c.req.path)) memory(world).pasts.length = 0;
    const isAllLate = world.habits.has('lateReads');
    if (!(isAllLate || world.habits.has('lateBoxes')) || !isFromApp(c)) return next();
    if (!isAllLate && c.req.path === '/api/user') return next();
    const { authorization = '', 'accept-language': language = '' } = c.req.header();
    const token = authorization.replace('Bearer ', '');
    const reader = `${accountOfToken(world, token)?.uid} ${language} `;
    const held = memory(world);
    held.pasts = held.pasts.filter((past) => isRecent(world, past));

    if (c.req.method === 'GET') {
      const name = reader + addressWith(c.req.url, {});
      held.reads.set(name, c.req.url);
      const past = held.pasts.find(({ answers }) => answers.has(name));
      return past ? past.answers.get(name)?.clone() : next();
    }
    if (NO_CHANGES.includes(c.req.path)) return next();
    const answers = new Map<string, Response>();
    const headers = { authorization, 'accept-language': language };
    const read = async (url: string) => server.request(url, { headers });
    const customer = parseJson(await (await read(new URL('/api/user', c.req.url).href)).text());
    const homes = isFields(customer) ? [customer.addresses].flat() : [];
    const places = [{}, ...homes, parseJson(await c.req.text())].filter(isFields);
    for (const [name, url] of held.reads) {
      if (!name.startsWith(reader)) continue;
      for (const address of new Set(places.map((place) => addressWith(url, place)))) {
        answers.set(reader + address, await read(address));
      }
    }
    const past: Past = { answers };
    held.pasts.push(past);
    await next();
    past.changedAt = world.now();
    return undefined;
  };
}
