import { request, type IncomingMessage, type ServerResponse } from 'node:http';
import { connect } from 'node:net';
import type { Duplex } from 'node:stream';

const notReady = `<!doctype html><meta charset="utf-8"><meta http-equiv="refresh" content="2">
<title>Vessimo</title><p>The app is being built. This page opens it as soon as it is ready.</p>`;

/** Hands a request to the development server and its answer back, as they are. */
export function passOn(target: URL, incoming: IncomingMessage, outgoing: ServerResponse): void {
  const onward = request(
    target,
    {
      method: incoming.method,
      // The bundler takes a page with "?platform=…" for a phone that asks for its manifest.
      path: incoming.url?.replace(/^(\/(\w+\.html)?)\?.*/, '$1'),
      headers: { ...incoming.headers, host: target.host },
    },
    (answer) => {
      outgoing.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(outgoing);
    },
  );
  onward.on('error', () => {
    if (outgoing.headersSent) return void outgoing.destroy();
    outgoing.writeHead(503, { 'content-type': 'text/html' }).end(notReady);
  });
  outgoing.on('close', () => onward.destroy());
  incoming.pipe(onward);
}

/** Joins the two ends of a web socket, over which the development server announces changes. */
export function joinSockets(target: URL, incoming: IncomingMessage, phone: Duplex, head: Buffer) {
  const server = connect(Number(target.port || 80), target.hostname, () => {
    const headers = Object.entries({ ...incoming.headers, host: target.host });
    const lines = headers.map(([name, value]) => `${name}: ${String(value)}`);
    server.write(`GET ${incoming.url} HTTP/1.1\r\n${lines.join('\r\n')}\r\n\r\n`);
    server.write(head);
    server.pipe(phone).pipe(server);
  });
  server.on('error', () => phone.destroy());
  phone.on('error', () => server.destroy());
  phone.on('close', () => server.destroy());
}
