/*
 * Runs the static checks of the code as two stages: the type checks, and style with its linter,
 * formatter and search for unused exports. Each stage starts its tools side by side, and
 * together() folds their outcomes into one result once the last has ended.
 */
import { run, type Outcome } from '../command.ts';
import type { Result } from './result.ts';

const TYPE_CHECKS = [
  'tsconfig.json',
  // Reads the phone's files in place of the browser's.
  'tsconfig.native.json',
  'local-service/tsconfig.json',
  'scripts/tsconfig.json',
  'e2e/tsconfig.json',
];

export async function types(): Promise<Result> {
  return together(TYPE_CHECKS.map((project) => run('tsc', ['--project', project])));
}

export async function style(): Promise<Result> {
  return together([
    run('oxlint', ['--deny-warnings']),
    run('prettier', ['--check', '--log-level=warn', '.']),
    exportsInUse(),
  ]);
}

const UNUSED = `
Only tests import these, or nobody. Remove what has no use. What stays because it belongs to a whole
set, such as a slice's actions, has @public in its comment.
`;

async function exportsInUse(): Promise<Outcome> {
  const { succeeded, output } = await run('knip', ['--production']);
  // Added on success too, but together() passes on the output of failed checks alone.
  return { succeeded, output: output + UNUSED };
}

async function together(checks: Promise<Outcome>[]): Promise<Result> {
  const failures = (await Promise.all(checks)).filter(({ succeeded }) => !succeeded);
  return {
    succeeded: failures.length === 0,
    summary: failures.length === 0 ? '' : 'failed',
    failure: failures.map(({ output }) => output).join('\n'),
  };
}
