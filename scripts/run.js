// Each npm script begins here. This file and set-up run on any Node from 20 on and use nothing but
// Node's own modules; everything else runs on the Node that they install.
import { spawn } from 'node:child_process';
import { delimiter, join } from 'node:path';

import { BIN, NODE, ROOT } from './places.js';
import { Problem } from './problem.js';
import { setUp } from './setUp.js';

const [task = '', ...options] = process.argv.slice(2);

/** Until the task runs there is nothing else to end. @type {(signal: NodeJS.Signals) => void} */
let end = () => process.exit(130);
process.on('SIGINT', (signal) => end(signal)).on('SIGTERM', (signal) => end(signal));
// Tools that stop npm alone leave us behind: the shell between us does not pass it on.
const shell = process.ppid;
setInterval(() => process.ppid === shell || end('SIGTERM'), 500);

try {
  await setUp();
} catch (error) {
  if (!(error instanceof Problem)) throw error;
  console.error(`\n${error.message}`);
  process.exit(1);
}
// `npm run android` and `npm run ios` only want what is missing, and go on with Expo's own commands.
if (!task) process.exit();

const child = spawn(NODE, [join(ROOT, 'scripts', `${task}.ts`), ...options], {
  cwd: ROOT,
  stdio: 'inherit',
  env: {
    ...process.env,
    PATH: `${BIN}${delimiter}${process.env.PATH}`,
    // The bundler neither looks for news of itself nor tells anybody about its use.
    EXPO_OFFLINE: '1',
    EXPO_NO_TELEMETRY: '1',
    // A .env file holds the settings of phone builds. Here the app talks to the local service.
    EXPO_NO_DOTENV: '1',
  },
});
// Ctrl-C reaches the child by itself, unless it was pressed a moment before there was one.
end = (signal) => child.kill(signal);
child.on('exit', (code) => process.exit(code ?? 1));
