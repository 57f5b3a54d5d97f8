import { execFile } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { promisify } from 'node:util';
import { chromium } from 'playwright-core';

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

/** The browser that CHROMIUM_PATH names, else Playwright's own, one from the path or its usual place. */
export function findChromium() {
  const setting = process.env.CHROMIUM_PATH;
  if (setting) {
    if (isProgram(setting)) return setting;
    throw new Problem(`CHROMIUM_PATH names "${setting}", and there is no program.`);
  }
  const folders = (process.env.PATH ?? '').split(delimiter);
  const onPath = NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
  // Ubuntu has a program of that name on the path that is no browser, so Playwright's own comes first.
  return [chromium.executablePath(), ...onPath, ...PLACES].find(isProgram);
}

/** @type {Promise<string> | undefined} */
let brought;

/** The same, and where there is none, Debian's package manager brings one if we may ask it. */
export const bringChromium = () => (brought ??= findOrInstall());

async function findOrInstall() {
  const present = findChromium();
  if (present) return present;
  const isRoot = process.getuid?.() === 0;
  if (isRoot && isProgram('/usr/bin/apt-get')) {
    console.log('Installing Chromium …');
    const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    /** Gives what went wrong. */
    const run = (/** @type {string[]} */ ...args) =>
      promisify(execFile)('apt-get', args, { env }).then(
        () => '',
        (error) => String(error.stderr || error.message),
      );
    await run('update');
    for (const name of ['chromium-headless-shell', 'chromium']) {
      const complaint = await run('install', '--yes', '--no-install-recommends', name);
      const installed = findChromium();
      if (installed) return installed;
      console.error(complaint);
    }
  }
  throw new Problem(
    'This needs Chromium or Chrome, and none was found. Bring one with ' +
      '`npx playwright-core install --with-deps --no-shell chromium`, or name its program in the ' +
      'setting CHROMIUM_PATH.',
  );
}
