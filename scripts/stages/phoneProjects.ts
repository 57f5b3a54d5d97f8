import { cp, glob, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';

import { run } from '../command.ts';
import type { Result } from './result.ts';

const FOLDER = 'dist/phone-projects';

/** Generates the phone projects in a folder of their own and looks which component they run. */
export async function phoneProjects(): Promise<Result> {
  await rm(FOLDER, { recursive: true, force: true });
  for (const part of ['package.json', 'app.config.js', 'plugins', 'assets/icon']) {
    await cp(part, join(FOLDER, part), { recursive: true });
  }
  const { succeeded, output } = await run('expo', ['prebuild', '--no-install', FOLDER], {
    CI: '1',
  });
  const known = [];
  for await (const file of glob('{android,ios}/**/{MainActivity.kt,AppDelegate.swift}', {
    cwd: FOLDER,
  })) {
    if ((await readFile(join(FOLDER, file), 'utf8')).includes('"Vessimo"')) known.push(file);
  }
  return {
    succeeded: succeeded && known.length === 2,
    summary: known.length === 2 ? 'run "Vessimo"' : 'do not run "Vessimo"',
    failure: output,
  };
}
