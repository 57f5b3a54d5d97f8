import { spawn } from 'node:child_process';

import { endWithUs } from '../command.ts';
import type { Result } from './result.ts';

/** Starts the app as a developer does and opens its pages as an iPhone's. */
export async function startCommand(): Promise<Result> {
  const child = spawn('node', ['scripts/start.ts', '--port', '0']);
  endWithUs(child);
  let output = '';
  const address = await new Promise<string | undefined>((resolve) => {
    const hear = (text: string) => {
      output += text;
      const [, ready] = /ready at (\S+)/.exec(output) ?? [];
      if (ready) resolve(ready);
    };
    child.stdout.setEncoding('utf8').on('data', hear);
    child.stderr.setEncoding('utf8').on('data', hear);
    child.on('exit', () => resolve(undefined));
  });
  const pages = await Promise.all(
    // The bundler has other answers for phones: the browser must not get them.
    ['/', '/frame.html'].map(async (path) =>
      address ? (await fetch(`${address}${path}?platform=ios`)).text() : 'not asked for',
    ),
  );
  child.kill();
  const areShown = pages.every((page) => /<(div id="root"|iframe)/.test(page));
  return {
    succeeded: areShown,
    summary: areShown ? 'shows the app' : 'does not show the app',
    failure: [output, ...pages.map((page) => page.slice(0, 500))].join('\n'),
  };
}
