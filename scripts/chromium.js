import { execFile } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { promisify } from 'node:util';
import { chromium } from 'playwright-core';

import { BIN } from './places.js';
import { Problem } from './problem.js';

const NAMES = [
  // It has no windows to set up for each journey, and needs little more than half the processor.
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/** Where browsers lie that don't put themselves on the path. */
const PLACES = [
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
];

const isProgram = (/** @type {string} */ file) => {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
};

/** Gives what went wrong; nothing where all went well. */
const run = (/** @type {string} */ program, /** @type {string[]} */ ...args) =>
  promisify(execFile)(program, args, {
    env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
  }).then(
    () => '',
    (error) => String(error.stderr || error.message),
  );

/** The browser that CHROMIUM_PATH names, else Playwright's own, one from the path or its usual place. */
async function findChromium() {
  const setting = process.env.CHROMIUM_PATH;
  if (setting) {
    if (isProgram(setting)) return setting;
    throw new Problem(`CHROMIUM_PATH names "${setting}", and there is no program.`);
  }
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  for (const program of [chromium.executablePath(), ...onPath, ...PLACES]) {
    // Ubuntu has a program of that name on the path that is no browser, and another may lack its libraries.
    if (isProgram(program) && !(await run(program, '--version'))) return program;
  }
  return undefined;
}

/** @type {Promise<string> | undefined} */
let brought;

/** The same, and where there is none, one is brought: by Debian's package manager if we may ask it, else by Playwright. */
export const bringChromium = () => (brought ??= findOrInstall());

async function findOrInstall() {
  const present = await findChromium();
  if (present) return present;
  console.log('Installing Chromium …');
  let complaints = '';
  const isRoot = process.getuid?.() === 0;
  if (isRoot && isProgram('/usr/bin/apt-get')) {
    // A machine that was just started is busy with its own packages. The installation can wait for that by itself.
    for (let tries = 30; tries > 0; tries -= 1) {
      if (!(await run('apt-get', 'update')).includes('/lock')) break;
      await wait(10_000);
    }
    const patience = ['-o', 'DPkg::Lock::Timeout=300'];
    const options = ['--yes', '--no-install-recommends', ...patience];
    complaints = await run('apt-get', 'install', ...options, 'chromium-headless-shell');
    const installed = await findChromium();
    if (installed) return installed;
  }
  // Only root brings the libraries, too: anybody else would be asked for a password.
  const options = ['--no-shell', ...(isRoot ? ['--with-deps'] : [])];
  const program = chromium.executablePath();
  const complaint = await run(join(BIN, 'playwright-core'), 'install', ...options, 'chromium');
  const refusal = await run(program, '--version');
  if (!refusal) return program;
  complaints += complaint || refusal;
  // The installer tries several times, and complains each time.
  const reason = new Set(complaints.trim().split('\n'));
  throw new Problem(
    `${[...reason].join('\n')}\n\n` +
      'This needs Chromium or Chrome, and none was found that runs. Bring one with ' +
      '`npx playwright-core install --with-deps --no-shell chromium`, or name its program in the ' +
      'setting CHROMIUM_PATH.',
  );
}
