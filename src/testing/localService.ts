import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Starts the service that the app talks to here, in this scenario. */
export async function startLocalService(scenario: string, ...options: readonly string[]) {
  const service = spawn(
    process.execPath,
    ['local-service/main.ts', '--port', '0', '--scenario', scenario, ...options],
    { stdio: ['ignore', 'pipe', 'inherit'] },
  );
  const [greeting] = await once(service.stdout, 'data');
  const [, port = ''] = /:(\d+)/.exec(String(greeting)) ?? [];
  return { port, address: `http://127.0.0.1:${port}`, stop: () => service.kill() };
}
