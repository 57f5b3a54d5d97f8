import { cp, glob, mkdtemp, readFile, rm, symlink } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { run } from '../command.ts';
import type { Result } from './result.ts';

/** Generates the phone projects in a folder of their own and looks which component they run. */
export async function phoneProjects(): Promise<Result> {
  const folder = await mkdtemp(join(tmpdir(), 'vessimo-phones-'));
  try {
    for (const part of ['package.json', 'app.config.js', 'plugins', 'assets/icon']) {
      await cp(part, join(folder, part), { recursive: true });
    }
    await symlink(resolve('node_modules'), join(folder, 'node_modules'), 'junction');
    const { succeeded, output } = await run('expo', ['prebuild', '--no-install', folder], {
      CI: '1',
    });
    const known = [];
    for await (const file of glob('{android,ios}/**/{MainActivity.kt,AppDelegate.swift}', {
      cwd: folder,
    })) {
      if ((await readFile(join(folder, file), 'utf8')).includes('"Vessimo"')) known.push(file);
    }
    return {
      succeeded: succeeded && known.length === 2,
      summary: known.length === 2 ? 'run "Vessimo"' : 'do not run "Vessimo"',
      failure: output,
    };
  } finally {
    await rm(folder, { recursive: true, force: true });
  }
}
