import { readFile, realpath, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, sep } from 'node:path';

import { getMimeType } from 'hono/utils/mime';

import { pathOf } from './visitors.ts';

/**
 * Answers with a file of the browser build. An address without a file of its own opens the app. Large
 * scripts go out as they are held: a copy of one takes longer than its way to the browser.
 */
export async function sendFile(
  folder: string,
  incoming: IncomingMessage,
  outgoing: ServerResponse,
): Promise<void> {
  const path = pathOf(incoming);
  const file =
    (await readWithin(folder, path)) ??
    (extname(path) ? undefined : await readWithin(folder, 'index.html'));
  if (!file) return void outgoing.writeHead(404).end();
  outgoing.writeHead(200, { 'content-type': file.type, 'content-length': file.content.length });
  outgoing.end(incoming.method === 'HEAD' ? undefined : file.content);
}

/** A file of the folder; nothing for an unreadable path, or one that leads out of it. */
async function readWithin(folder: string, path: string) {
  try {
    const root = await realpath(folder);
    const file = await realpath(join(root, decodeURIComponent(path)));
    if (!file.startsWith(root + sep)) return undefined;
    return {
      content: await contentOf(file),
      type: getMimeType(file) ?? 'application/octet-stream',
    };
  } catch {
    return undefined;
  }
}

const held = new Map<string, { changed: number; content: Buffer }>();

/** What the file holds, read again only after it has changed. */
async function contentOf(file: string): Promise<Buffer> {
  const { mtimeMs: changed } = await stat(file);
  const known = held.get(file);
  if (known?.changed === changed) return known.content;
  const content = await readFile(file);
  held.set(file, { changed, content });
  return content;
}
