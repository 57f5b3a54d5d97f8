import { glob, stat } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { stripVTControlCharacters } from 'node:util';

import { bringChromium } from '../chromium.js';
import { run } from '../command.ts';
import { Problem } from '../problem.js';
import type { Result, Tell } from './result.ts';

export const unitTests = (): Promise<Result> => jestTests('--maxWorkers=50%');

/** The whole app as Android and iOS run it. Its timers never end, so the run is ended for it. */
export const phoneFaces = (): Promise<Result> =>
  jestTests('--config=phone/jest.config.js', '--forceExit');

/** Tests pass on any computer, so they run as on one that differs from most of ours. */
const ELSEWHERE = { LC_ALL: 'fr_CA.UTF-8', TZ: 'America/Vancouver' };

async function jestTests(...options: string[]): Promise<Result> {
  const { succeeded, output } = await run('jest', ['--ci', ...options], ELSEWHERE);
  const [, counts = ''] = /^Tests: +(.*)$/m.exec(stripVTControlCharacters(output)) ?? [];
  return tested(
    succeeded,
    Number(/(\d+) passed/.exec(counts)?.[1] ?? 0),
    Number(/(\d+) failed/.exec(counts)?.[1] ?? 0),
    // The word stands behind its colours.
    output.replace(/^\S*m PASS .*\n/gm, ''),
  );
}

export const serviceTests = (): Promise<Result> => nodeTests('local-service/**/*.test.ts');

/** As many files at a time take half of the machine: a browser needs more than one core. */
const HALF = Math.ceil(availableParallelism() / 2);

/** The files with journeys that wait for their turn, whatever stage they belong to: none runs alone at the end. */
const line: (() => Promise<void>)[] = [];
let walking = 0;
let mostAtOnce = HALF;

function goOn(): void {
  while (walking < mostAtOnce) {
    const walk = line.shift();
    if (!walk) return;
    walking += 1;
    void walk().then(() => {
      walking -= 1;
      goOn();
    });
  }
}

/** From now on journeys take the whole machine. */
export function walkFaster(): void {
  mostAtOnce = 2 * HALF;
  goOn();
}

/** In the last browser build. */
export const journeys = (tell: Tell): Promise<Result> => walkAll(tell, ['e2e/**/*.journey.ts']);

/** The one that goes through the whole app. */
export const wholeLife = (tell: Tell): Promise<Result> =>
  walkAll(tell, ['e2e/life/life.journey.ts']);

/** Purchases, weeks, cart, profile and gift cards once more, with a service that has the habits of others. */
export const habitJourneys = (tell: Tell): Promise<Result> =>
  walkAll(
    tell,
    ['e2e/{subscription,deliveries,cart,address}/*.journey.ts', 'e2e/account/giftCard.journey.ts'],
    { HABITS: 'all' },
  );

async function walkAll(
  tell: Tell,
  patterns: string[],
  settings?: Readonly<Record<string, string>>,
): Promise<Result> {
  try {
    await bringChromium();
  } catch (error) {
    if (!(error instanceof Problem)) throw error;
    return { succeeded: false, summary: 'no browser', failure: error.message };
  }
  const files = await longestFirst(patterns);
  let walked = 0;
  const results = await Promise.all(
    files.map(
      (file) =>
        new Promise<Result>((resolve) => {
          line.push(async () => {
            resolve(await nodeTests(file, settings));
            walked += 1;
            tell(`${walked} of ${files.length}`);
          });
          goOn();
        }),
    ),
  );

  const failures = results.filter(({ succeeded }) => !succeeded);
  const sum = (count: 'passed' | 'failed') =>
    results.reduce((total, result) => total + (result[count] ?? 0), 0);
  const output = failures.map(({ failure }) => failure).join('\n');
  return tested(failures.length === 0, sum('passed'), sum('failed'), output);
}

/** So that none is left to run alone at the end. */
async function longestFirst(patterns: string[]): Promise<string[]> {
  const files: { file: string; size: number }[] = [];
  for await (const file of glob(patterns)) files.push({ file, size: (await stat(file)).size });
  return files.sort((one, other) => other.size - one.size).map(({ file }) => file);
}

async function nodeTests(
  files: string,
  settings?: Readonly<Record<string, string>>,
): Promise<Result> {
  const args = ['--test', '--test-reporter=spec', `--test-concurrency=${HALF}`, files];
  const { succeeded, output } = await run('node', args, settings);
  const plain = stripVTControlCharacters(output);
  const count = (name: string) =>
    Number(new RegExp(`^ℹ ${name} (\\d+)$`, 'm').exec(plain)?.[1] ?? 0);
  // The reporter tells each failure twice, and the second time in full.
  const [, failures = output] = output.split(/^.*✖ failing tests:.*$/m);
  return tested(succeeded, count('pass'), count('fail') + count('cancelled'), failures);
}

function tested(succeeded: boolean, passed: number, failed: number, output: string): Result {
  if (succeeded && passed === 0) {
    return { succeeded: false, summary: 'no test ran', failure: output };
  }
  const summary = failed > 0 ? `${failed} failed, ${passed} passed` : `${passed} passed`;
  return { succeeded, summary, failure: output, passed, failed };
}
