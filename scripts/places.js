import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));
export const BIN = join(ROOT, 'node_modules/.bin');

/** The Node that comes with the packages. Everything but set-up runs on it. */
export const NODE = join(BIN, 'node');
