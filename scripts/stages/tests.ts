import { bringChromium } from '../chromium.js';
import { run } from '../command.ts';
import { Problem } from '../problem.js';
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

/** In the last browser build. */
export async function journeys(): Promise<Result> {
  try {
    bringChromium();
  } catch (error) {
    if (!(error instanceof Problem)) throw error;
    return { succeeded: false, summary: 'no browser', failure: error.message };
  }
  return nodeTests('e2e/**/*.journey.ts');
}

async function nodeTests(files: string): Promise<Result> {
  // Half the machine: bundles are built at the same time.
  const args = ['--test', '--test-reporter=spec', '--test-concurrency=4', files];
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
