import { browserBundle, phoneBundles } from './stages/bundles.ts';
import { bringChromium } from './chromium.js';
import { readable } from './command.ts';
import { style, types } from './stages/checks.ts';
import { phoneProjects } from './stages/phoneProjects.ts';
import type { Result, Tell } from './stages/result.ts';
import { startCommand } from './stages/startCommand.ts';
import {
  habitJourneys,
  journeys,
  phoneFaces,
  serviceTests,
  unitTests,
  walkFaster,
  wholeLife,
} from './stages/tests.ts';

const LIFE = "a customer's life";

/** They tell within minutes whether the app works. */
const FIRST_LOOK = [
  'types',
  'lint and format',
  'unit tests',
  'service tests',
  'browser bundle',
  LIFE,
];

/**
 * `npm test` takes a first look, `npm test all` leaves nothing out, `npm test unit types` runs only the stages
 * with these words in their names.
 */
const wanted = process.argv.slice(2);

const started = performance.now();
const results: Result[] = [];

const seconds = (since: number, digits = 1): string =>
  `${((performance.now() - since) / 1000).toFixed(digits)} s`;

function isWanted(name: string): boolean {
  if (wanted.length === 0) return FIRST_LOOK.includes(name);
  // Among all journeys is this one too.
  if (wanted.includes('all')) return name !== LIFE;
  return wanted.some((word) => name.includes(word));
}

/** What is under way, and how far. In a window the last line tells it. */
const underWay = new Map<string, string>();
const CLEAR_LINE = process.stdout.isTTY ? '\r\x1b[K' : '';

function tellProgress(): void {
  const stages = [...underWay].map(([name, progress]) => name + progress);
  const line = `… ${seconds(started, 0)}   ${stages.join(', ')}`;
  process.stdout.write(CLEAR_LINE + line.slice(0, (process.stdout.columns || 80) - 1));
}
if (CLEAR_LINE) setInterval(tellProgress, 1000).unref();

/** Runs a stage if it is wanted. Tells whether what builds on it may go on. */
async function stage(name: string, work: (tell: Tell) => Promise<Result>): Promise<boolean> {
  if (!isWanted(name)) return true;
  const begin = performance.now();
  underWay.set(name, '');
  const result = await work((progress) => underWay.set(name, ` (${progress})`));
  underWay.delete(name);
  results.push(result);
  const mark = result.succeeded ? '✓' : '✗';
  const time = seconds(begin).padStart(8);
  console.log(`${CLEAR_LINE}${mark} ${name.padEnd(18)} ${time}   ${result.summary}`);
  if (!result.succeeded) console.log(`\n${readable(result.failure).trim()}\n`);
  return result.succeeded;
}

// The longest way is through the browser, so it begins at once. Where no browser can be brought, the
// journeys say so.
if (['browser journeys', LIFE].some(isWanted)) bringChromium().catch(() => undefined);
const build = stage('browser bundle', browserBundle);
const unit = stage('unit tests', unitTests);

// Of the rest, what takes seconds comes first: a slip shows at once.
await Promise.all([
  stage('types', types),
  stage('lint and format', style),
  stage('phone projects', phoneProjects),
]);
const bundles = stage('phone bundles', phoneBundles);
// What is left beside the journeys then needs less than two cores.
void Promise.all([unit, bundles]).then(walkFaster);
const otherStages = Promise.all([
  unit.then(() => stage('service tests', serviceTests)),
  bundles.then(() => stage('npm start', startCommand)).then(() => stage('phone faces', phoneFaces)),
]);
if (await build) {
  await Promise.all([
    stage(LIFE, wholeLife),
    stage('browser journeys', journeys),
    stage('other habits', habitJourneys),
  ]);
}
await otherStages;

const sum = (count: (result: Result) => number | undefined): number =>
  results.reduce((total, result) => total + (count(result) ?? 0), 0);
const failures = results.filter(({ succeeded }) => !succeeded).length;
const hasPassed = results.length > 0 && failures === 0;

if (results.length === 0) console.log(`No stage is called "${wanted.join('" or "')}".`);
console.log(
  `\n${results.length - failures} of ${results.length} stages passed after ${seconds(started)}.`,
);
console.log(`Tests: ${sum(({ passed }) => passed)} passed, ${sum(({ failed }) => failed)} failed`);
process.exitCode = hasPassed ? 0 : 1;
