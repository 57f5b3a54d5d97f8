import type { Socket } from 'node:net';

const connections = new WeakMap<Request, Socket>();

/** Keeps the line that a request came in on, for those who have to cut it. */
export function rememberConnection(request: Request, line: Socket): void {
  connections.set(request, line);
}

export function cutConnection(request: Request): void {
  connections.get(request)?.destroy();
}

/** Ends the line within the answer. Before its first byte, a browser would quietly ask once more. */
export function breakOffAnswer(request: Request): void {
  connections.get(request)?.end('HTTP/1.1 200 OK\r\ncontent-length: 2\r\n\r\n{');
}
