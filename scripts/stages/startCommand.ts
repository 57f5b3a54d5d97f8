import { spawn } from 'node:child_process';

import type { Result } from './result.ts';

/** Starts the app as a developer does and opens its page as an iPhone's, until it is ready. */
export async function startCommand(): Promise<Result> {
  const child = spawn('node', ['scripts/start.ts', '--port', '0']);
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
  const page = address && (await (await fetch(`${address}/?platform=ios`)).text());
  child.kill();
  const isPage = page?.includes('<div id="root">') ?? false;
  return {
    succeeded: isPage,
    summary: isPage ? 'shows the app' : 'does not show the app',
    failure: `${output}\n${page?.slice(0, 500)}`,
  };
}
