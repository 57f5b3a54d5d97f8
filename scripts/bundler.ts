import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { setTimeout as wait } from 'node:timers/promises';

import { Problem } from './problem.js';

export type Bundler = Awaited<ReturnType<typeof startBundler>>;

/** The server that builds the app for the browser and builds it again when a file changes. */
export async function startBundler(...options: string[]) {
  const port = await freePort();
  const address = `http://127.0.0.1:${port}`;
  const server = spawn('expo', ['start', '--localhost', '--port', String(port), ...options], {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: {
      ...process.env,
      // Keeps it from fetching a debugger for phones at every start, and from announcing itself.
      EXPO_UNSTABLE_HEADLESS: '1',
      // All in one script, so that "ready" holds for every screen.
      EXPO_NO_METRO_LAZY: '1',
    },
  });

  let output = '';
  let hear = (text: string) => {
    output += text;
  };
  for (const stream of [server.stdout, server.stderr]) {
    stream.setEncoding('utf8').on('data', (text: string) => hear(text));
  }
  const ended = new Promise<never>((_, reject) => {
    server.on('exit', () => reject(new Problem(`${output}\nThe bundler ended.`)));
  });
  // Whoever waits for the bundler hears of it; nobody else has to.
  ended.catch(() => {});

  return {
    address,
    ended,
    stop: () => server.kill(),
    /** From now on the bundler's own words go there. */
    tell(listener: (text: string) => void) {
      hear = listener;
    },
    /** The address of the app's script, as the page names it. */
    async script(): Promise<URL> {
      const page = await Promise.race([firstPage(address), ended]);
      const [, script = ''] = /<script src="([^"]+)" defer/.exec(page) ?? [];
      return new URL(script.replaceAll('&amp;', '&'), address);
    },
  };
}

async function firstPage(address: string): Promise<string> {
  for (;;) {
    try {
      return await (await fetch(address)).text();
    } catch {
      await wait(100);
    }
  }
}

function freePort(): Promise<number> {
  return new Promise((resolve, reject) => {
    const probe = createServer().once('error', reject);
    probe.listen(0, '127.0.0.1', () => {
      const address = probe.address();
      probe.close(() => resolve(typeof address === 'object' && address ? address.port : 0));
    });
  });
}
