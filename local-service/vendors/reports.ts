import { isFields, parseJson, readFields, type Fields } from '../http/bodies.ts';
import { refusal } from '../http/refusal.ts';
import type { Module } from '../module.ts';
import { records } from '../world.ts';

const kinds = ['crashes', 'analytics', 'push'] as const;

const hasText = (value: unknown): boolean => typeof value === 'string' && value !== '';

/** The vendor takes no event that belongs to nobody. */
const isSearchEvent = (event: unknown): event is Fields =>
  isFields(event) &&
  [event.eventType, event.eventName, event.index].every(hasText) &&
  /^[\w=/+-]{1,129}$/.test(String(event.userToken ?? '')) &&
  Array.isArray(event.objectIDs) &&
  event.objectIDs.length > 0 &&
  event.objectIDs.every(hasText);

/** What the app reported, oldest first. */
export const reports = records((): Record<(typeof kinds)[number], unknown[]> => ({
  crashes: [],
  analytics: [],
  push: [],
}));

export const reportsModule: Module = (server, world) => {
  for (const kind of kinds) {
    server.get(`/reports/${kind}`, (c) => c.json(reports(world)[kind]));
    server.post(`/reports/${kind}`, async (c) => {
      const text = await c.req.text();
      reports(world)[kind].push(parseJson(text) ?? text);
      return c.body(null, 204);
    });
  }

  // The search service learns what people look at and buy. It is one more sink of the analytics.
  server.post('/search-insights/1/events', async (c) => {
    const { events } = await readFields(c);
    if (!Array.isArray(events) || !events.every(isSearchEvent)) throw refusal(422);
    reports(world).analytics.push(...events.map((event) => ({ sink: 'insights', ...event })));
    return c.json({ status: 200, message: 'OK' });
  });
};
