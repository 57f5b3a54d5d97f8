import { after } from 'node:test';

import { chromium, type Browser } from 'playwright-core';

import { bringChromium } from '../../scripts/chromium.js';

const SETTINGS = [
  '--disable-background-networking',
  // A journey is too short to earn back what the optimising compilers cost.
  '--js-flags=--no-opt --no-maglev --single-threaded-gc',
];

let started: Promise<Browser> | undefined;

/** One browser for all journeys of a file; each of them gets a person of its own in it. */
export function openBrowser(): Promise<Browser> {
  started ??= bringChromium().then((executablePath) =>
    chromium.launch({ executablePath, args: SETTINGS }),
  );
  return started;
}

after(async () => (await started)?.close());
