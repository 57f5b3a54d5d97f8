import { findChromium, installChromium } from './chromium.js';
import { installPackages } from './packages.js';
import { Problem } from './problem.js';

/** Brings what is missing. Takes a moment when all is in place. */
export async function setUp({ needsBrowser = false } = {}) {
  const major = Number(process.versions.node.split('.')[0]);
  if (major < 20) throw new Problem(`This needs Node 20 or later; here is ${process.version}.`);

  await installPackages();
  if (needsBrowser && !findChromium()) installChromium();
}
