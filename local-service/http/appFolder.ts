import { readFile, realpath } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';

import type { Handler } from 'hono';
import { getMimeType } from 'hono/utils/mime';

/** Serves the browser build. An address without a file of its own opens the app. */
export function serveFolder(folder: string): Handler {
  return async (c) => {
    const file = await readWithin(folder, c.req.path);
    if (file) return c.body(file.content, 200, { 'content-type': file.type });
    if (extname(c.req.path)) return c.notFound();
    const start = await readWithin(folder, 'index.html');
    return start ? c.body(start.content, 200, { 'content-type': start.type }) : c.notFound();
  };
}

/** A file of the folder; nothing for an unreadable path, or one that leads out of it. */
async function readWithin(folder: string, path: string) {
  try {
    const root = await realpath(folder);
    const file = await realpath(join(root, decodeURIComponent(path)));
    if (!file.startsWith(root + sep)) return undefined;
    return {
      content: new Uint8Array(await readFile(file)),
      type: getMimeType(file) ?? 'application/octet-stream',
    };
  } catch {
    return undefined;
  }
}
