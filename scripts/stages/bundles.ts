import { readdir, stat } from 'node:fs/promises';
import { join } from 'node:path';

import { run } from '../command.ts';
import type { Result } from './result.ts';

export const BROWSER_BUILD = 'dist/browser';
const PHONE_BUILDS = 'dist/phones';

export const browserBundle = (): Promise<Result> =>
  bundle(BROWSER_BUILD, { web: '.js' }, '--platform', 'web');

/** Compiled for Hermes, the engine that runs the app on phones. */
export const phoneBundles = (): Promise<Result> =>
  bundle(
    PHONE_BUILDS,
    { android: '.hbc', ios: '.hbc' },
    '--platform',
    'android',
    '--platform',
    'ios',
  );

async function bundle(
  folder: string,
  endings: Readonly<Record<string, string>>,
  ...options: string[]
): Promise<Result> {
  const { succeeded, output } = await run('expo', ['export', '--output-dir', folder, ...options], {
    CI: '1',
  });
  if (!succeeded) return { succeeded, summary: 'failed', failure: output };
  const sizes = await Promise.all(
    Object.entries(endings).map(async ([platform, ending]) => {
      const size = await codeSize(join(folder, '_expo/static/js', platform), ending);
      return { platform, size };
    }),
  );
  return {
    succeeded: sizes.every(({ size }) => size > 0),
    summary: sizes.map(({ platform, size }) => `${platform} ${megabytes(size)}`).join(', '),
    failure: output,
  };
}

const megabytes = (bytes: number): string => `${(bytes / 2 ** 20).toFixed(1)} MB`;

async function codeSize(folder: string, ending: string): Promise<number> {
  const names = await readdir(folder).catch(() => []);
  const files = names.filter((name) => name.endsWith(ending));
  const sizes = await Promise.all(files.map(async (name) => (await stat(join(folder, name))).size));
  return sizes.reduce((sum, size) => sum + size, 0);
}
