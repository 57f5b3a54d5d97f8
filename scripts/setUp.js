import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

import { findChromium, installChromium } from './chromium.js';
import { Problem } from './problem.js';

export const ROOT = fileURLToPath(new URL('..', import.meta.url));
export const BIN = join(ROOT, 'node_modules/.bin');
export const NODE = join(
  ROOT,
  'node_modules/node/bin',
  process.platform === 'win32' ? 'node.exe' : 'node',
);

/** Brings what is missing. Takes a moment when all is in place. */
export async function setUp({ needsBrowser = false } = {}) {
  const major = Number(process.versions.node.split('.')[0]);
  if (major < 20) throw new Problem(`This needs Node 20 or later; here is ${process.version}.`);

  if (!isInstalled()) install();
  if (needsBrowser && !findChromium()) installChromium();
}

/**
 * Whether the packages are those of the lock file. npm writes its own list last, so an install that
 * was broken off has none, or an old one.
 */
function isInstalled() {
  const wanted = packagesIn('package-lock.json');
  const present = packagesIn('node_modules/.package-lock.json');
  return (
    existsSync(NODE) &&
    Object.entries(wanted).every(
      ([path, { version, optional }]) =>
        path === '' || optional || present[path]?.version === version,
    )
  );
}

/** @returns {Record<string, { version?: string, optional?: boolean }>} */
function packagesIn(/** @type {string} */ lockFile) {
  try {
    return JSON.parse(readFileSync(join(ROOT, lockFile), 'utf8')).packages;
  } catch {
    return {};
  }
}

function install() {
  console.log('Installing packages. The first time this takes a minute or two …');
  // A Node inside node_modules would be deleted under npm's feet: leave it out of the path.
  const path = (process.env.PATH ?? '').split(delimiter);
  // npm's own patience without a network is more than a minute.
  const patience = ['--fetch-retry-mintimeout=1000', '--fetch-retry-maxtimeout=5000'];
  const { status, error, stdout, stderr } = spawnSync(
    'npm',
    ['ci', '--loglevel=error', ...patience],
    {
      cwd: ROOT,
      encoding: 'utf8',
      maxBuffer: 2 ** 28,
      shell: process.platform === 'win32',
      env: {
        ...process.env,
        PATH: path.filter((folder) => !folder.includes('node_modules')).join(delimiter),
      },
    },
  );
  if (status !== 0) throw new Problem(explain(error ? String(error) : `${stdout}\n${stderr}`));
  if (!existsSync(NODE)) {
    throw new Problem(
      'The packages are there, but their install scripts did not run, which bring the Node that we ' +
        'need. Allow them (`npm config delete ignore-scripts`), delete node_modules and try again.',
    );
  }
}

/** @returns {string} */
function explain(/** @type {string} */ output) {
  if (
    /ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ETIMEDOUT|ENETUNREACH|FETCH_ERROR/.test(output)
  ) {
    return 'The packages could not be fetched: npm reaches no registry. Check the connection and try again.';
  }
  if (output.includes('ENOSPC')) return 'The disk is full: the packages need about 2 GB.';
  return `npm could not install the packages:\n\n${output.trim()}`;
}
