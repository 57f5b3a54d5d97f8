import type { Context, MiddlewareHandler } from 'hono';

import { records, type World } from '../world.ts';
import { isFields, parseJson } from './bodies.ts';

/** One request as it arrived. Passwords, cards and tokens are shortened before it is kept. */
export type LogEntry = {
  at: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** The fields of a JSON or form body, or the text of any other. */
  body?: unknown;
  /** Absent as long as there is no answer. */
  status?: number;
};

export const requestLog = records((): LogEntry[] => []);

const headersThatMatter = [
  'authorization',
  'accept-language',
  'user-agent',
  'content-type',
  'cookie',
  'origin',
];
const secretFields = /^(id|access|refresh|auth)_?token$|^oobCode$/i;
const secretsInText = /(?<=(?:id|access|refresh|auth)_token=)[^&]+|eyJ[\w-]+\.[\w-]+\.[\w-]*/g;

// The end of a token tells two of them apart; its beginning is the same for all.
const shorten = (secret: string): string => `…${secret.slice(-6)}`;

function withoutSecrets(value: unknown, name = ''): unknown {
  if (name === 'card') return '…';
  if (typeof value === 'string') {
    if (/password/i.test(name)) return '…';
    return secretFields.test(name) ? shorten(value) : value.replace(secretsInText, shorten);
  }
  if (Array.isArray(value)) return value.map((one) => withoutSecrets(one));
  if (!isFields(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([field, inner]) => [field, withoutSecrets(inner, field)]),
  );
}

async function bodyOf(c: Context): Promise<unknown> {
  const text = await c.req.text();
  const json = parseJson(text);
  if (json !== undefined) return json;
  const isForm = c.req.header('content-type')?.startsWith('application/x-www-form-urlencoded');
  return isForm ? Object.fromEntries(new URLSearchParams(text)) : text || undefined;
}

export function keepLog(world: World, onAnswer?: (entry: LogEntry) => void): MiddlewareHandler {
  return async (c, next) => {
    const entry: LogEntry = {
      at: world.now().toISOString(),
      method: c.req.method,
      path: c.req.path,
      query: c.req.query(),
      headers: {},
    };
    requestLog(world).push(entry);
    for (const name of headersThatMatter) {
      const value = c.req.header(name);
      if (value) entry.headers[name] = value.replace(secretsInText, shorten);
    }
    entry.body = withoutSecrets(await bodyOf(c));
    await next();
    entry.status = c.res.status;
    onAnswer?.(entry);
  };
}
