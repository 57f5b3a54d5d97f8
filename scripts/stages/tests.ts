import { run } from '../command.ts';
import type { Result } from './result.ts';

export const unitTests = (): Promise<Result> => jestTests('--maxWorkers=50%');

/** The whole app as Android and iOS run it. Its timers never end, so the run is ended for it. */
export const phoneFaces = (): Promise<Result> =>
  jestTests('--config=phone/jest.config.js', '--forceExit');

async function jestTests(...options: string[]): Promise<Result> {
  const { succeeded, output } = await run('jest', ['--ci', ...options]);
  const [, counts = ''] = /^Tests: +(.*)$/m.exec(output) ?? [];
  return tested(
    succeeded,
    Number(/(\d+) passed/.exec(counts)?.[1] ?? 0),
    Number(/(\d+) failed/.exec(counts)?.[1] ?? 0),
    output.replace(/^PASS .*\n/gm, ''),
  );
}

export const serviceTests = (): Promise<Result> => nodeTests('local-service/**/*.test.ts');

const JOURNEYS = 'e2e/**/*.journey.ts';
/** More than so many failures are no accident. */
const MOST_SECOND_TRIES = 4;

/**
 * In the last browser build. A journey can lose a race on a busy machine, so a few that fail are
 * walked once more. Each is named with its first failure all the same: there is a race to mend.
 */
export async function journeys(): Promise<Result> {
  const first = await nodeTests(JOURNEYS);
  const { passed = 0, failed = 0, failure = '' } = first;
  const names = [...failure.matchAll(/^✖ (.+) \([\d.]+ms\)$/gm)].map(([, name = '']) => name);
  if (failed === 0 || failed > MOST_SECOND_TRIES || names.length !== failed) return first;

  const patterns = names.map((name) => `--test-name-pattern=^${name.replace(/\W/g, '.')}$`);
  const second = await nodeTests(JOURNEYS, ...patterns);
  if (!second.succeeded || !names.every((name) => second.failure?.includes(`✔ ${name} (`))) {
    return first;
  }
  console.log(`These journeys failed, and passed when they were walked again:\n${failure}`);
  const summary = `${passed + failed} passed, ${failed} of them at the second try`;
  return { succeeded: true, summary, passed: passed + failed, failed: 0 };
}

async function nodeTests(files: string, ...options: string[]): Promise<Result> {
  // Half the machine: bundles are built at the same time.
  const args = ['--test', '--test-reporter=spec', '--test-concurrency=4', ...options, files];
  const { succeeded, output } = await run('node', args);
  const count = (name: string) =>
    Number(new RegExp(`^ℹ ${name} (\\d+)$`, 'm').exec(output)?.[1] ?? 0);
  // The reporter tells each failure twice, and the second time in full.
  const [, failures = output] = output.split(/^✖ failing tests:$/m);
  return tested(succeeded, count('pass'), count('fail') + count('cancelled'), failures);
}

function tested(succeeded: boolean, passed: number, failed: number, output: string): Result {
  if (succeeded && passed === 0) {
    return { succeeded: false, summary: 'no test ran', failure: output };
  }
  const summary = failed > 0 ? `${failed} failed, ${passed} passed` : `${passed} passed`;
  return { succeeded, summary, failure: output, passed, failed };
}
