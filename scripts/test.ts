import { browserBundle, phoneBundles } from './stages/bundles.ts';
import { bringChromium } from './chromium.js';
import { style, types } from './stages/checks.ts';
import { phoneProjects } from './stages/phoneProjects.ts';
import type { Result } from './stages/result.ts';
import { startCommand } from './stages/startCommand.ts';
import {
  habitJourneys,
  journeys,
  phoneFaces,
  serviceTests,
  unitTests,
  walkFaster,
} from './stages/tests.ts';

/** `npm test` runs everything, `npm test unit types` only the stages with these words in their names. */
const wanted = process.argv.slice(2);

const started = performance.now();
const results: Result[] = [];

const seconds = (since: number): string => `${((performance.now() - since) / 1000).toFixed(1)} s`;

const isWanted = (name: string): boolean =>
  wanted.length === 0 || wanted.some((word) => name.includes(word));

/** Runs a stage if it is wanted. Tells whether what builds on it may go on. */
async function stage(name: string, work: () => Promise<Result>): Promise<boolean> {
  if (!isWanted(name)) return true;
  const begin = performance.now();
  const result = await work();
  results.push(result);
  const mark = result.succeeded ? '✓' : '✗';
  console.log(`${mark} ${name.padEnd(18)} ${seconds(begin).padStart(8)}   ${result.summary}`);
  if (!result.succeeded) console.log(`\n${result.failure?.trim()}\n`);
  return result.succeeded;
}

// The longest way is through the browser, so it begins at once. Where no browser can be brought, the
// journeys say so.
if (isWanted('browser journeys')) bringChromium().catch(() => undefined);
const build = stage('browser bundle', browserBundle);

// Of the rest, what takes seconds comes first: a slip shows at once.
await Promise.all([
  stage('types', types),
  stage('lint and format', style),
  stage('phone projects', phoneProjects),
]);
const unit = stage('unit tests', unitTests);
const bundles = stage('phone bundles', phoneBundles);
// What is left beside the journeys then needs less than two cores.
void Promise.all([unit, bundles]).then(walkFaster);
const otherStages = Promise.all([
  unit.then(() => stage('service tests', serviceTests)),
  bundles.then(() => stage('npm start', startCommand)).then(() => stage('phone faces', phoneFaces)),
]);
if (await build) {
  await Promise.all([stage('browser journeys', journeys), stage('other habits', habitJourneys)]);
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
