import { setTimeout as wait } from 'node:timers/promises';

import type { Context, MiddlewareHandler } from 'hono';
import type { ContentfulStatusCode } from 'hono/utils/http-status';

import { records, type World } from '../world.ts';
import { isFields, type Fields } from './bodies.ts';
import { breakOffAnswer, cutConnection } from './connections.ts';
import { refusal, refusalBody } from './refusal.ts';

const ANSWERS = ['none', 'broken', 'closed', 'page', 'lost'] as const;

/** Something that goes wrong on purpose, for the requests that it describes. */
export type Fault = {
  /** The path; "*" stands for any text. */
  path: string;
  method?: string;
  /** Only requests whose query or body contains this text. */
  containing?: string;
  /** How many requests it meets; all of them when absent. */
  times?: number;
  /** One status for each request to come; one below 400 lets the request through. */
  statuses?: number[];
  status?: number;
  /** The error code and its details that go with a status. */
  code?: string;
  meta?: Fields;
  /** Milliseconds before anything else happens. */
  delay?: number;
  /**
   * "none": never any answer. "broken": JSON that ends too early. "closed": the line is cut.
   * "page": a web page, as from a hotel's network. "lost": unlike with all others the work is done,
   * and then the line breaks, or `status` comes in place of the answer, as from a gateway.
   */
  answer?: (typeof ANSWERS)[number];
  /** A JSON answer in place of the real one. */
  body?: unknown;
};

export const faults = records((): Fault[] => []);

export function readFault(value: unknown): Fault {
  if (!isFields(value) || !hasForm(value)) throw refusal(400);
  return { ...value, ...(value.statuses && { times: value.statuses.length }) };
}

const isOptional = (value: unknown, type: string) => value === undefined || typeof value === type;

const hasForm = (value: Fields): value is Fault =>
  typeof value.path === 'string' &&
  isOptional(value.method, 'string') &&
  isOptional(value.containing, 'string') &&
  isOptional(value.code, 'string') &&
  isOptional(value.times, 'number') &&
  isOptional(value.delay, 'number') &&
  (value.meta === undefined || isFields(value.meta)) &&
  (value.status === undefined || isStatus(value.status)) &&
  (value.statuses === undefined ||
    (Array.isArray(value.statuses) && value.statuses.every(isStatus))) &&
  [undefined, ...ANSWERS].some((answer) => answer === value.answer);

const isStatus = (value: unknown): value is ContentfulStatusCode =>
  typeof value === 'number' && Number.isInteger(value) && value >= 200 && value <= 599;

export const matchesPath = (pattern: string, path: string): boolean => {
  const parts = pattern.split('*').map((part) => part.replace(/[.+?^${}()|[\]\\]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
};

async function meets(fault: Fault, c: Context): Promise<boolean> {
  if (fault.times === 0 || !matchesPath(fault.path, c.req.path)) return false;
  if (fault.method && fault.method.toUpperCase() !== c.req.method) return false;
  if (!fault.containing) return true;
  const query = Object.values(c.req.query()).join('\n');
  return `${query}\n${await c.req.text()}`.includes(fault.containing);
}

async function findFault(world: World, c: Context): Promise<Fault | undefined> {
  for (const fault of faults(world)) {
    if (await meets(fault, c)) return fault;
  }
  return undefined;
}

/** Lets the first fault that fits a request happen to it. */
export const letFaultsHappen =
  (world: World): MiddlewareHandler =>
  async (c, next) => {
    const fault = await findFault(world, c);
    if (!fault) return next();
    const status = fault.statuses?.[fault.statuses.length - (fault.times ?? 0)] ?? fault.status;
    if (fault.times !== undefined) fault.times -= 1;
    if (fault.delay) await wait(fault.delay);

    if (fault.answer === 'none') return new Promise<never>(() => {});
    if (fault.answer === 'closed') {
      cutConnection(c.req.raw);
      return new Promise<never>(() => {});
    }
    if (fault.answer === 'broken') {
      return c.body('{"id": 12, "na', 200, { 'content-type': 'application/json' });
    }
    if (fault.answer === 'page') return c.html('<!doctype html><h1>Welcome to our network</h1>');
    if (fault.answer === 'lost') {
      await next();
      if (isStatus(status)) c.res = c.json(refusalBody('generic'), status);
      else breakOffAnswer(c.req.raw);
      return undefined;
    }
    const answerStatus = isStatus(status) ? status : 200;
    if (fault.body !== undefined) return Response.json(fault.body, { status: answerStatus });
    if (answerStatus < 400) return next();
    return c.json(refusalBody(fault.code ?? 'generic', fault.meta), answerStatus);
  };
