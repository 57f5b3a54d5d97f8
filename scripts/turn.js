import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { ROOT } from './places.js';

/** Holds the number of the process whose turn it is. */
const MARK = join(ROOT, 'dist/installing');

/** Nobody when the mark is gone, or was left behind by a process that was killed. */
function whoseTurn() {
  try {
    const pid = Number(readFileSync(MARK, 'utf8'));
    process.kill(pid, 0);
    return pid;
  } catch {
    return undefined;
  }
}

/** Two installs at once would delete each other's files: the second start waits for the first. */
export async function inTurn(/** @type {() => Promise<void>} */ work) {
  if (whoseTurn()) console.log('Another start is installing the packages. Waiting for it …');
  mkdirSync(dirname(MARK), { recursive: true });
  do {
    while (whoseTurn()) await wait(300);
    writeFileSync(MARK, String(process.pid));
    // When two write in the same moment, the later one has the turn.
    await wait(100);
  } while (whoseTurn() !== process.pid);

  const leave = () => rmSync(MARK, { force: true });
  process.once('exit', leave);
  try {
    await work();
  } finally {
    leave();
    process.off('exit', leave);
  }
}
