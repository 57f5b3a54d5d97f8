import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import { NODE, ROOT } from './places.js';
import { Problem } from './problem.js';
import { inTurn } from './turn.js';

/** Brings the packages of the lock file, unless they are there. */
export async function installPackages() {
  if (isInstalled()) return;
  await inTurn(async () => {
    // The process whose turn it was before has installed them.
    if (isInstalled()) return;
    console.log('Installing packages. The first time this takes a minute or two …');
    const { code, output } = await runNpm();
    if (code !== 0) throw new Problem(explain(output));
  });
  if (!existsSync(NODE)) {
    throw new Problem(
      `The packages are there, but no Node for this computer (${process.platform}-${process.arch}) ` +
        'is among them: "optionalDependencies" in package.json lists one for each platform.',
    );
  }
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
        // An optional one is for some platforms only, and counts where it is installed.
        path === '' || (optional && !present[path]) || present[path]?.version === version,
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

/** @returns {Promise<{ code: number | null, output: string }>} */
function runNpm() {
  // A Node inside node_modules would be deleted under npm's feet: leave it out of the path.
  const path = (process.env.PATH ?? '').split(delimiter);
  // npm's own patience without a network is more than a minute.
  const patience = ['--fetch-retry-mintimeout=1000', '--fetch-retry-maxtimeout=5000'];
  const npm = spawn('npm', ['ci', '--loglevel=error', ...patience], {
    cwd: ROOT,
    stdio: ['ignore', 'pipe', 'pipe'],
    env: {
      ...process.env,
      PATH: path.filter((folder) => !folder.includes('node_modules')).join(delimiter),
    },
  });
  // Asked to end, npm goes on for a minute to undo its work. The next start does that anyway.
  process.once('exit', () => npm.kill('SIGKILL'));

  return new Promise((resolve) => {
    let output = '';
    for (const stream of [npm.stdout, npm.stderr]) {
      stream.setEncoding('utf8').on('data', (text) => (output += text));
    }
    npm.on('error', (error) => resolve({ code: 1, output: error.message }));
    npm.on('close', (code) => resolve({ code, output }));
  });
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
