import { createHash, randomUUID } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';

import sharp from 'sharp';

/** Beside the packages, and shared by all services of this checkout: each test starts its own. */
const ALBUM = new URL('../../node_modules/.cache/pictures/', import.meta.url);

/**
 * A drawing as WebP, as the real service sends its dishes. A browser would read the hundreds of
 * shapes of a drawing on the thread that scrolls the menu.
 */
export async function photograph(drawing: string): Promise<Buffer> {
  const file = new URL(`${createHash('sha256').update(drawing).digest('hex')}.webp`, ALBUM);
  const kept = await readFile(file).catch(() => undefined);
  if (kept) return kept;
  const picture = await sharp(Buffer.from(drawing)).webp({ quality: 90, effort: 0 }).toBuffer();
  await keep(picture, file).catch(() => undefined);
  return picture;
}

/** Under its name only when it is whole: another service may be about to read it. */
async function keep(picture: Buffer, file: URL): Promise<void> {
  const unfinished = new URL(randomUUID(), ALBUM);
  await mkdir(ALBUM, { recursive: true });
  await writeFile(unfinished, picture);
  await rename(unfinished, file);
}
