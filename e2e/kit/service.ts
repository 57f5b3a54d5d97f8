import { existsSync, realpathSync } from 'node:fs';
import { setTimeout } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

import { readHabits, type Habit } from '../../local-service/habits.ts';
import type { Fault } from '../../local-service/http/faults.ts';
import type { LogEntry } from '../../local-service/http/log.ts';
import { startService } from '../../local-service/server.ts';
import { PATIENCE } from './person.ts';

const BUILD = fileURLToPath(new URL('../../dist/browser', import.meta.url));

/** Where the app comes from: the last browser build, or the development server in APP_PROXY. */
function app() {
  if (process.env.APP_PROXY) return { appProxy: process.env.APP_PROXY };
  if (existsSync(BUILD)) return { appFolder: realpathSync(BUILD) };
  throw new Error('There is no browser build yet: `npm test browser` makes one.');
}

export type Service = Awaited<ReturnType<typeof openService>>;

/** Of the service in every journey that doesn't name its own: `HABITS=all npx node --test …`. */
const usualHabits = process.env.HABITS ? readHabits(process.env.HABITS) : [];

/** A local service for one journey, with the controls that local-service/README.md lists. */
export async function openService(
  scenario: string,
  clock?: Date,
  habits: readonly Habit[] = usualHabits,
) {
  const { address, close } = await startService({ port: 0, scenario, clock, habits, ...app() });

  const control = async (method: string, path: string, body?: object) => {
    const answer = await fetch(`${address}/control/${path}`, {
      method,
      body: body && JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`The service refused ${method} ${path}: ${answer.status}`);
    return answer.json();
  };

  const requests = (path = '*'): Promise<LogEntry[]> =>
    control('GET', `log?path=${encodeURIComponent(path)}`);

  async function comes(path: string, times: number, counts: (entry: LogEntry) => boolean) {
    const until = Date.now() + PATIENCE;
    while ((await requests(path)).filter(counts).length < times) {
      if (Date.now() > until)
        throw new Error(`The service was not asked for ${path} ${times} times.`);
      await setTimeout(50);
    }
  }

  return {
    address,
    close,
    control,
    /** What the app asked for, in order: `await service.requests('/api/card')`. */
    requests,
    /** Waits until the app has had this many answers. Only for what no person sees: else wait for a text. */
    answered: (path: string, times = 1) => comes(path, times, ({ status }) => !!status),
    /** The same for requests that get no answer. */
    asked: (path: string, times = 1) => comes(path, times, () => true),
    /** Requests that fit go wrong: `await service.fail({ path: '/api/card', status: 400, times: 1 })`. */
    fail: (fault: Fault) => control('POST', 'faults', fault),
  };
}
