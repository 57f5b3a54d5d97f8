import { readdir, readFile, rm, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { run } from '../command.ts';
import type { Result } from './result.ts';

export const BROWSER_BUILD = 'dist/browser';
const PHONE_BUILDS = 'dist/phones';

export async function browserBundle(): Promise<Result> {
  const result = await bundle(BROWSER_BUILD, { web: '.js' }, '--platform', 'web');
  if (result.succeeded) await cutFirstScript(BROWSER_BUILD);
  return result;
}

/**
 * Browsers read two halves of a script side by side, and the whole of it from end to end. That is 4 of the
 * 265 ms of a cold start, which has no more room than that: it can go once `npm run bench` shows some.
 */
async function cutFirstScript(folder: string): Promise<void> {
  const page = join(folder, 'index.html');
  const html = await readFile(page, 'utf8');
  const [tag, address] = /<script src="([^"]+\/entry-[^"]+)" defer><\/script>/.exec(html) ?? [];
  if (!tag || !address) throw new Error('The page names no first script');
  const script = join(folder, address);
  const code = await readFile(script, 'utf8');
  // A module begins its line.
  const middle = code.indexOf('\n__d(', code.length / 2) + 1;
  const halves = { '-1.js': code.slice(0, middle), '-2.js': code.slice(middle) };
  const tags = Object.entries(halves).map(async ([ending, half]) => {
    await writeFile(script.replace(/\.js$/, ending), half);
    return tag.replace(/\.js(?=")/, ending);
  });
  await writeFile(page, html.replace(tag, (await Promise.all(tags)).join('')));
  await rm(script);
}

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
