import { createServer } from 'node:http';

import { getRequestListener } from '@hono/node-server';
import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { HTTPException } from 'hono/http-exception';

import type { Habit } from './habits.ts';
import { sendFile } from './http/appFolder.ts';
import { joinSockets, passOn } from './http/appProxy.ts';
import { rememberConnection } from './http/connections.ts';
import { letFaultsHappen } from './http/faults.ts';
import { answerFromThePast, leaveRepliesEmpty } from './http/habits.ts';
import { keepLog, type LogEntry } from './http/log.ts';
import { admitLoopbackPages } from './http/origins.ts';
import { refusal, refusalBody } from './http/refusal.ts';
import { isWelcome, pathOf } from './http/visitors.ts';
import { modules } from './modules.ts';
import { findScenario, scenarios } from './scenarios/index.ts';
import { createWorld, type World } from './world.ts';

type Options = {
  /** 0 takes any free one. */
  port: number;
  /** The name of one of the scenarios. */
  scenario: string;
  /** What time it is at the start; the real time when absent. */
  clock?: Date;
  /** What it does as other services may. */
  habits?: readonly Habit[];
  /** The folder of the app's browser build … */
  appFolder?: string;
  /** … or the address of the development server that builds it. */
  appProxy?: string;
  /** Called after each answer. */
  onAnswer?: (entry: LogEntry) => void;
};

export type Service = { address: string; close(): Promise<void> };

const hostname = '127.0.0.1';

/** In bytes. What the app sends is far smaller, crash reports included. */
const largestBody = 2 ** 20;

/** Starts a service with a world of its own. Several can run in one process. */
export async function startService(options: Options): Promise<Service> {
  const scenario = findScenario(options.scenario);
  if (!scenario) {
    const names = scenarios.map(({ name }) => `"${name}"`).join(', ');
    throw new Error(`There is no scenario "${options.scenario}". Choose one of ${names}.`);
  }
  const world = createWorld(scenario, options.clock, options.habits);
  const { appFolder } = options;
  const { app, isOwnPath } = createApp(world, options);
  const devServer = options.appProxy ? new URL(options.appProxy) : undefined;
  const listen = getRequestListener((request, connection) => {
    if ('socket' in connection.incoming) rememberConnection(request, connection.incoming.socket);
    return app.fetch(request);
  });

  const server = createServer((incoming, outgoing) => {
    if (!isWelcome(incoming)) {
      outgoing.writeHead(403).end('Only this machine and its own pages are answered.');
    } else if (devServer && !isOwnPath(pathOf(incoming))) {
      passOn(devServer, incoming, outgoing);
    } else if (appFolder && !isOwnPath(pathOf(incoming))) {
      void sendFile(appFolder, incoming, outgoing);
    } else void listen(incoming, outgoing);
  });
  // Lines stay open until their client goes: a busy one would send on just as the service hangs up.
  server.keepAliveTimeout = 0;
  server.on('upgrade', (incoming, socket, head) => {
    if (devServer && isWelcome(incoming)) joinSockets(devServer, incoming, socket, head);
    else socket.destroy();
  });

  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(options.port, hostname, resolve);
  });
  const address = server.address();
  const port = typeof address === 'object' && address ? address.port : options.port;
  world.origin = `http://${hostname}:${port}`;

  return {
    address: world.origin,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}

const firstPart = (path: string): string => path.split('/', 2)[1] ?? '';

function createApp(world: World, { onAnswer }: Options) {
  const app = new Hono();
  /** What the addresses of the modules begin with. Every other address is the app's. */
  const ownParts = new Set<string>();
  const isOwnPath = (path: string): boolean => ownParts.has(firstPart(path));
  /** What an outside service would answer: neither the app's own files nor the controls. */
  const isPlayed = (path: string): boolean => isOwnPath(path) && firstPart(path) !== 'control';

  app.use(admitLoopbackPages);
  app.use(bodyLimit({ maxSize: largestBody, onError: () => refusal(413).getResponse() }));

  for (const middleware of [
    keepLog(world, onAnswer),
    letFaultsHappen(world),
    leaveRepliesEmpty(world),
    answerFromThePast(world),
  ]) {
    app.use((c, next) => (isPlayed(c.req.path) ? middleware(c, next) : next()));
  }

  for (const module of modules) module(app, world);
  for (const { path } of app.routes) ownParts.add(firstPart(path));
  // Where no app is served.
  app.get('/', (c) => c.redirect('/control'));

  app.notFound((c) => c.json(refusalBody('generic'), 404));
  app.onError((error, c) => {
    if (error instanceof HTTPException) return error.getResponse();
    // Whoever left before the end of their request made no mistake.
    if (!c.req.raw.signal.aborted) console.error(error);
    return c.json(refusalBody('generic'), 500);
  });
  return { app, isOwnPath };
}
