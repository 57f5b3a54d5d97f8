// `npm start`, `npm test` and `npm run bench` begin here. This file and set-up run on any Node from
// 20 on and use nothing but Node's own modules; everything else runs on the Node that they install.
import { spawn } from 'node:child_process';
import { delimiter } from 'node:path';
import { fileURLToPath } from 'node:url';

import { Problem } from './problem.js';
import { BIN, NODE, ROOT, setUp } from './setUp.js';

const [task = '', ...options] = process.argv.slice(2);

try {
  await setUp({ needsBrowser: task !== 'start' });
} catch (error) {
  if (!(error instanceof Problem)) throw error;
  console.error(`\n${error.message}`);
  process.exit(1);
}

const script = fileURLToPath(new URL(`${task}.ts`, import.meta.url));
const child = spawn(NODE, [script, ...options], {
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
// Ctrl-C reaches the child too. It tidies up, and then we end with it.
process.on('SIGINT', () => {});
process.on('SIGTERM', () => child.kill());
child.on('exit', (code) => process.exit(code ?? 1));
