import type { Context } from 'hono';

import { isFields, parseJson, type Fields } from '../../http/bodies.ts';
import type { Module } from '../../module.ts';
import { searchError } from './errors.ts';
import { indexOf, INDICES, type IndexRecord } from './indices.ts';
import { dayOfKey } from './keys.ts';
import { search } from './search.ts';

/** What the app sends where nothing else is configured. */
const APPLICATION_ID = 'LOCAL00000';

/** Parameters that are texts even where they look like a number or a list. */
const TEXTS = ['query', 'filters'];

/** A browser's client puts these into the address, which spares it a preflight. */
const credential = (c: Context, name: string): string =>
  c.req.header(name) ?? c.req.query(name) ?? '';

function fieldsOf(value: unknown): Fields {
  if (!isFields(value)) throw searchError(400, 'Expected a JSON object');
  return value;
}

/** Parameters stand in the request itself or below `params`, as fields or as a query string. */
function parametersOf({ params = {}, ...beside }: Fields): Fields {
  if (typeof params !== 'string') return { ...beside, ...fieldsOf(params) };
  const entries = [...new URLSearchParams(params)].map(([name, text]) => [
    name,
    TEXTS.includes(name) ? text : (parseJson(text) ?? text),
  ]);
  return { ...beside, ...Object.fromEntries(entries) };
}

/** The hosted search service. A key opens the menu of one delivery day, in both languages. */
export const searchModule: Module = (server, world) => {
  function searcherFor(c: Context) {
    const day = dayOfKey(credential(c, 'x-algolia-api-key'));
    if (!day || credential(c, 'x-algolia-application-id') !== APPLICATION_ID) {
      throw searchError(403, 'Invalid Application-ID or API key');
    }
    const { origin } = new URL(c.req.url);
    const opened = new Map<string, IndexRecord[]>();

    return (name: string, request: Fields) => {
      const started = Date.now();
      const language = INDICES.get(name);
      if (!language) throw searchError(404, `Index ${name} does not exist`);
      const index = opened.get(name) ?? indexOf(day, { world, language, origin });
      opened.set(name, index);
      const result = search(index, parametersOf(request));
      return { ...result, index: name, params: '', processingTimeMS: Date.now() - started };
    };
  }

  const bodyOf = async (c: Context) => fieldsOf(parseJson(await c.req.text()));

  server.post('/1/indexes/:all{\\*}/queries', async (c) => {
    const searchIn = searcherFor(c);
    const { requests } = await bodyOf(c);
    if (!Array.isArray(requests)) throw searchError(400, 'Expected a list of "requests"');
    const results = requests
      .map(fieldsOf)
      .map(({ indexName, ...request }) => searchIn(String(indexName), request));
    return c.json({ results });
  });

  server.post('/1/indexes/:index/query', async (c) =>
    c.json(searcherFor(c)(c.req.param('index'), await bodyOf(c))),
  );
};
