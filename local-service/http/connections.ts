import type { Socket } from 'node:net';

const connections = new WeakMap<Request, Socket>();

/** Keeps the line that a request came in on, for those who have to cut it. */
export function rememberConnection(request: Request, line: Socket): void {
  connections.set(request, line);
}

export function cutConnection(request: Request): void {
  connections.get(request)?.destroy();
}
