/*
 * Starts the local service from the command line. The options are read and converted first, then
 * either the help is printed or the service is started with them. Once it answers, its address,
 * the scenario and the sign-ins that go with it are printed. A failed start is reported as one
 * line of text and a failing exit code.
 */
import { parseArgs } from 'node:util';

import { HABITS, readHabits } from './habits.ts';
import { findScenario, firstScenario, scenarios } from './scenarios/index.ts';
import { startService } from './server.ts';

/**
 * Habits and scenarios are listed from their own definitions, so a new one shows up here by
 * itself.
 */
const usage = `node local-service/main.ts [options]

  --port <number>        4000 when absent
  --scenario <name>      "${firstScenario}" when absent
  --clock <moment>       what time it is at the start, such as 2026-05-06T09:00
  --app-folder <folder>  the app's browser build
  --app-proxy <address>  the development server that builds the app
  --habits <names>       as other services do: the names below with commas, or "all"
  --requests             print each request

Habits:
${Object.entries(HABITS)
  .map(([name, about]) => `  ${name.padEnd(15)}${about}`)
  .join('\n')}

Scenarios:
${scenarios.map(({ name, about }) => `  ${name.padEnd(30)}${about}`).join('\n')}`;

/**
 * Unknown options make parseArgs throw. The converted port, clock and habits come after the
 * spread, so they replace the raw texts of the same names.
 */
function readOptions() {
  const { values } = parseArgs({
    options: {
      port: { type: 'string', default: '4000' },
      scenario: { type: 'string', default: firstScenario },
      clock: { type: 'string' },
      'app-folder': { type: 'string' },
      'app-proxy': { type: 'string' },
      habits: { type: 'string' },
      requests: { type: 'boolean' },
      help: { type: 'boolean' },
    },
  });
  // A moment without an offset, such as 2026-05-06T09:00, is read in the time zone of this
  // machine.
  const clock = values.clock ? new Date(values.clock) : undefined;
  // An unreadable text gives a Date without a valid time instead of an error, hence the check.
  if (clock && Number.isNaN(clock.getTime())) throw new Error(`"${values.clock}" is no moment.`);
  const habits = values.habits ? readHabits(values.habits) : [];
  return { ...values, port: Number(values.port), clock, habits };
}

/**
 * Node's message for a port in use doesn't say what to do about it, so that case gets its own
 * text; other errors keep theirs.
 */
function explain(error: unknown, port: number): string {
  if (!(error instanceof Error)) return String(error);
  return 'code' in error && error.code === 'EADDRINUSE'
    ? `Port ${port} is taken. End what runs there, or choose another one with --port.`
    : error.message;
}

async function main(): Promise<void> {
  const options = readOptions();
  if (options.help) return console.log(usage);
  try {
    const { address } = await startService({
      port: options.port,
      scenario: options.scenario,
      clock: options.clock,
      habits: options.habits,
      appFolder: options['app-folder'],
      appProxy: options['app-proxy'],
      onAnswer: options.requests
        ? ({ method, path, status }) => console.log(status, method, path)
        : undefined,
    });
    console.log(`The local service answers at ${address} (controls: ${address}/control)`);
    console.log(`Scenario "${options.scenario}": ${findScenario(options.scenario)?.about}`);
    // The passwords are those of the scenario, as they stand at the start.
    for (const { email, password } of findScenario(options.scenario)?.people ?? []) {
      console.log(`  sign in as ${email} with "${password}"`);
    }
  } catch (error) {
    console.error(explain(error, options.port));
    // Setting the code, rather than exiting at once, lets pending output finish.
    process.exitCode = 1;
  }
}

await main();
