import { setTimeout as wait } from 'node:timers/promises';
import { parseArgs } from 'node:util';

import { readHabits } from '../local-service/habits.ts';
import { findScenario, firstScenario } from '../local-service/scenarios/index.ts';
import { startService } from '../local-service/server.ts';
import { startBundler, type Bundler } from './bundler.ts';
import { Problem } from './problem.js';

/** What the bundler and each opened page say to everybody, and nobody here needs. */
const NOISE = new RegExp(
  [
    '^Web Bundled.*\\n',
    '^.*resolve manifest assets.*\\n',
    '^Web +LOG +Running application[^]*?optimizations: \\w+\\.\\n',
    '^Web +INFO +%cDownload the React DevTools.*\\n',
    '^ +at .*node_modules.*\\n',
  ].join('|'),
  'gm',
);

const started = performance.now();

try {
  await start();
} catch (error) {
  console.error(error instanceof Problem ? `\n${error.message}` : error);
  process.exit(1);
}

async function start(): Promise<void> {
  const { port, scenario, habits } = readOptions();
  const bundler = await startBundler();
  const end = () => {
    bundler.stop();
    process.exit();
  };
  process.on('SIGINT', end);
  process.on('SIGTERM', end);
  process.on('exit', () => bundler.stop());

  const address = await openService({ port, scenario, habits, appProxy: bundler.address });
  console.log('Building the app …');
  await buildOnce(bundler);
  bundler.tell((text) => process.stdout.write(text.replace(NOISE, '')));

  const seconds = ((performance.now() - started) / 1000).toFixed(1);
  console.log(`\n  Vessimo is ready at ${address}   (${seconds} s)\n`);
  for (const { email, password } of findScenario(scenario)?.people ?? []) {
    console.log(`  Log in as ${email} with "${password}".`);
  }
  console.log('  A changed file shows at once. Ctrl-C ends it all.\n');
  await bundler.ended;
}

function readOptions() {
  try {
    const { values } = parseArgs({
      options: {
        port: { type: 'string', default: process.env.PORT || '4000' },
        scenario: { type: 'string', default: firstScenario },
        habits: { type: 'string' },
      },
    });
    const port = Number(values.port);
    if (!(port >= 0 && port < 65_536)) throw new Error(`There is no port ${values.port}.`);
    return { ...values, port, habits: values.habits ? readHabits(values.habits) : [] };
  } catch {
    throw new Problem('Options: npm start -- --port 4001 --scenario "card expired"');
  }
}

/** The one address that the person opens: the local service, and behind it the app. */
async function openService(options: Parameters<typeof startService>[0]): Promise<string> {
  const { port } = options;
  try {
    return (await startService(options)).address;
  } catch (error) {
    if (!(error instanceof Error)) throw error;
    const isTaken = 'code' in error && error.code === 'EADDRINUSE';
    throw new Problem(
      isTaken
        ? `Port ${port} is taken, perhaps by an earlier "npm start". End that one, or choose ` +
            `another port: npm start -- --port ${port + 1}`
        : error.message,
    );
  }
}

/** Asks for the app as a browser does, so that the person's first look doesn't wait for the build. */
async function buildOnce(bundler: Bundler): Promise<void> {
  const script = await bundler.script();
  // Where the bundler ends, its connection breaks a moment before its own words are known.
  const lost = (error: unknown) =>
    Promise.race([bundler.ended, wait(1_000).then(() => Promise.reject(error))]);
  const answer = await fetch(script).catch(lost);
  const text = await answer.text().catch(lost);
  // The page shows the mistake too, and opens the app once it is mended.
  if (!answer.ok) console.error(`\nThe app does not build yet:\n\n${reason(text)}`);
}

function reason(answer: string): string {
  try {
    return JSON.parse(answer).message ?? answer;
  } catch {
    return answer;
  }
}
