/*
 * Tests the service from outside, over real HTTP connections. Each test starts its own with
 * aService, so faults, logs and reports don't leak from one test to another. Requests go through
 * service.send where a parsed answer is enough, through fetch where headers, redirects or streams
 * matter, and through node's bare request where the path or headers must arrive exactly as
 * written. Two tests also run a small development server of their own for the service to forward
 * to.
 */
import assert from 'node:assert/strict';
import { mkdtemp, rm, symlink, writeFile } from 'node:fs/promises';
import { createServer, request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { test } from 'node:test';

import { startService } from './server.ts';
import { aService } from './testing.ts';

test('A fault meets the requests that it describes, as often as it says', async (t) => {
  const service = await aService(t);
  const fault = (description: object) => service.send('POST', '/control/faults', description);
  const statuses = async (count: number, path = '/api/version') => {
    const answers = [];
    // Asked one after another, because a list of statuses is used up in the order in which
    // requests arrive.
    for (let asked = 0; asked < count; asked += 1) answers.push(await service.send('GET', path));
    return answers.map(({ status }) => status);
  };

  // The path may end in a star and the method may be in small letters. Each request takes the next
  // status, and the fourth finds the list used up and gets the usual answer.
  await fault({ path: '/api/ver*', method: 'get', statuses: [502, 200, 503] });
  assert.deepEqual(await statuses(4), [502, 200, 503, 200]);

  await fault({ path: '/remote-config', status: 400, code: 'expired_card', times: 1 });
  const declined = await service.send('GET', '/remote-config');
  assert.deepEqual(declined.body, { entityError: { errors: ['expired_card'] } });
  assert.deepEqual(await statuses(1, '/remote-config'), [200]);

  // Only requests that contain the given text are met, here in the decoded query, so the plain one
  // before it passes. A body without a status comes with 200.
  await fault({ path: '/api/version', containing: 'footer', body: { errors: ['no data'] } });
  assert.deepEqual(await statuses(1), [200]);
  const other = await service.send('GET', '/api/version?query=%7Bfooter%7D');
  assert.deepEqual(other, { status: 200, body: { errors: ['no data'] } });
  // The last fault had no limit, so it is cleared before others are set on the same path.
  await service.send('DELETE', '/control/faults');

  // The next three fail at different points: the answer arrives but is no JSON, no answer comes at
  // all, or the answer begins and its body breaks off.
  await fault({ path: '/api/version', answer: 'broken', times: 1 });
  await assert.rejects(service.send('GET', '/api/version'), SyntaxError);
  await fault({ path: '/api/version', answer: 'closed', times: 1 });
  await assert.rejects(service.send('GET', '/api/version'), /fetch failed/);
  await fault({ path: '/api/version', answer: 'lost', times: 1 });
  await assert.rejects(service.send('GET', '/api/version'), /terminated/);
  // Together with a status, a lost answer still shows that status to the client.
  await fault({ path: '/api/version', answer: 'lost', status: 504, times: 1 });
  assert.deepEqual(await statuses(2), [504, 200]);
  await fault({ path: '/api/version', delay: 80, times: 1 });
  const start = performance.now();
  await service.send('GET', '/api/version');
  // Five milliseconds of slack allow for a timer and a clock that don't quite agree.
  assert(performance.now() - start >= 75);
  // No answer ever comes, so only the client's own limit of 100 ms ends the wait.
  await fault({ path: '/api/version', answer: 'none' });
  const patience = AbortSignal.timeout(100);
  await assert.rejects(fetch(`${service.address}/api/version`, { signal: patience }), /timeout/);

  // A fault without a path, with a status that is no number or with an unknown kind of answer is
  // turned down when it is set, not when it is met.
  for (const wrong of [{}, { path: '/x', status: 'bad' }, { path: '/x', answer: 'maybe' }]) {
    assert.equal((await fault(wrong)).status, 400);
  }
});

test('The log tells what was asked, in order, and no secret', async (t) => {
  const service = await aService(t);
  const { token, ask } = await service.signIn();
  await ask('GET', '/api/user?postal_code=H4T');
  // The redirect isn't followed, or the page behind it would add a fourth entry to the log.
  await fetch(`${service.address}/web/webview/app`, {
    method: 'POST',
    body: new URLSearchParams({ redirect_uri: '/en/webchat', auth_token: token }),
    redirect: 'manual',
  });

  const { body: log } = await service.send('GET', '/control/log');
  // Exactly three entries: reading the log through /control leaves no trace in it.
  assert.deepEqual(
    log.map((entry: { method: string; path: string; status: number }) => [
      entry.method,
      entry.path.split('/').pop(),
      entry.status,
    ]),
    [
      ['POST', 'accounts:signInWithPassword', 200],
      ['GET', 'user', 200],
      ['POST', 'app', 303],
    ],
  );
  assert.deepEqual(log[1].query, { postal_code: 'H4T' });
  // The last six characters of the token remain, enough to tell one sign-in from another.
  assert.equal(log[1].headers.authorization, `Bearer …${token.slice(-6)}`);
  assert.equal(log[2].body.redirect_uri, '/en/webchat');
  // The whole log is searched as one text, which covers the password of the sign-in and the token
  // in the form as well as the header.
  const text = JSON.stringify(log);
  assert(!text.includes(token) && !text.includes('dinner-at-six'));
});

test('Two services know nothing of each other, and a new scenario forgets the old one', async (t) => {
  const [one, other] = [await aService(t), await aService(t)];
  // Three kinds of state are changed in one service only: a report, a remote value and a fault.
  await one.send('POST', '/reports/crashes', { name: 'ErrorBoundary' });
  await one.send('PATCH', '/control/remote-config', { ada_enabled: 1 });
  await one.send('POST', '/control/faults', { path: '/api/version', status: 500 });

  assert.deepEqual((await one.send('GET', '/reports/crashes')).body, [{ name: 'ErrorBoundary' }]);
  assert.deepEqual((await other.send('GET', '/reports/crashes')).body, []);
  assert.equal((await other.send('GET', '/api/version')).status, 200);

  await one.send('POST', '/control/scenario', { name: 'card expired' });
  assert.deepEqual((await one.send('GET', '/reports/crashes')).body, []);
  // "card expired" brings no remote values of its own, so the usual '0' is back, and as a text,
  // though the change was sent as a number.
  assert.equal((await one.send('GET', '/remote-config')).body.ada_enabled, '0');
  assert.equal((await one.send('GET', '/api/version')).status, 200);
});

test('Pages of this machine may ask from another port, pages from elsewhere may not', async (t) => {
  const { address } = await aService(t);
  const preflight = (origin: string) =>
    fetch(`${address}/api/user`, {
      method: 'OPTIONS',
      headers: {
        origin,
        'access-control-request-method': 'PATCH',
        'access-control-request-headers': 'authorization,accept-language,content-type,user-agent',
      },
    });
  const own = await preflight('http://localhost:8081');
  assert.equal(own.headers.get('access-control-allow-origin'), 'http://localhost:8081');
  assert.match(own.headers.get('access-control-allow-headers') ?? '', /authorization.*user-agent/);
  assert.match(own.headers.get('access-control-allow-methods') ?? '', /PATCH/);
  // The second origin only begins like localhost, so comparing the start of the host would not be
  // enough.
  for (const origin of ['https://example.com', 'http://localhost.example.com']) {
    assert.equal((await preflight(origin)).headers.get('access-control-allow-origin'), null);
  }
  // The page has to see the status of a refusal too, or it takes it for a lost connection.
  const refused = await fetch(`${address}/api/user`, { headers: { origin: 'http://127.0.0.1:1' } });
  assert.equal(refused.status, 401);
  assert.equal(refused.headers.get('access-control-allow-origin'), 'http://127.0.0.1:1');
});

test('Pages from elsewhere can neither ask nor pass for a page of this machine', async (t) => {
  const devServer = createServer((_, outgoing) => outgoing.end('source code'));
  // Port 0 lets the system choose a free one, which is known only once the server listens.
  await new Promise<void>((resolve) => devServer.listen(0, '127.0.0.1', resolve));
  t.after(() => devServer.close());
  const address = devServer.address();
  assert(typeof address === 'object' && address);
  const service = await aService(t, { appProxy: `http://127.0.0.1:${address.port}` });
  // A client that adds no header of its own and leaves the path as it is, unlike fetch.
  const statusOf = (path: string, headers: Record<string, string>, method = 'GET') =>
    new Promise<number | undefined>((resolve, reject) => {
      request(service.address, { path, method, headers }, (answer) => {
        // The body is thrown away unread, but it has to be drained for the connection to be
        // released.
        answer.resume();
        resolve(answer.statusCode);
      })
        .on('error', reject)
        .end(method === 'POST' ? '{"name": "guest"}' : undefined);
    });

  // A browser marks requests from other sites with these headers. A link that opens a whole page
  // is let through, while the same page in a frame is refused.
  const elsewhere = { 'sec-fetch-site': 'cross-site' };
  const followedLink = { 'sec-fetch-mode': 'navigate', 'sec-fetch-dest': 'document' };
  const framed = { 'sec-fetch-mode': 'navigate', 'sec-fetch-dest': 'iframe' };
  // Each case gives the expected status, path, headers and method. Paths that climb out of /web by
  // plain dots, encoded dots or a backslash must be judged by where they end up, since the last
  // case shows that /web accepts the origin "null". The 401 there means that the origin passed and
  // only the sign-in is lacking. Hosts are checked too, and localhost.example.com is not
  // localhost.
  const cases: [number, string, Record<string, string>, string?][] = [
    [403, '/control/scenario', { origin: 'https://example.com' }, 'POST'],
    [403, '/control/scenario', { origin: 'null' }, 'POST'],
    [403, '/web/../control/scenario', { origin: 'https://example.com' }, 'POST'],
    [403, '/web/%2e%2E/control/scenario', { origin: 'https://example.com' }, 'POST'],
    [403, '/web/..\\control/customers', elsewhere],
    [403, '/control/customers', { host: 'rebound.example.com' }],
    [403, '/app.bundle', { host: 'localhost.example.com:80' }],
    [403, '/app.bundle', elsewhere],
    [403, '/control', { ...elsewhere, ...framed, referer: 'https://example.com/' }],
    [200, '/control', { ...elsewhere, ...followedLink, referer: 'https://example.com/' }],
    [200, '/images/dishes/soup', { ...elsewhere, referer: 'http://localhost:8081/' }],
    [200, '/control/scenario', { origin: 'http://localhost:8081' }, 'POST'],
    [200, '/app.bundle', { host: 'localhost:4000' }],
    // Phones post their way into the web site without a page behind them.
    [401, '/web/webview/app', { origin: 'null' }, 'POST'],
  ];
  for (const [status, path, headers, method] of cases) {
    const name = `${path} ${JSON.stringify(headers)}`;
    assert.equal(await statusOf(path, headers, method), status, name);
  }
});

test('A body that no app would send is refused', async (t) => {
  const service = await aService(t);
  // 2 ** 20 characters make a mebibyte. The refusal has the same form as other errors, so a client
  // can read it as usual.
  const answer = await service.send('POST', '/reports/crashes', 'x'.repeat(2 ** 20));
  assert.deepEqual(answer, { status: 413, body: { entityError: { errors: ['generic'] } } });
});

test('The app is served from its folder and from nowhere else', async (t) => {
  const folder = await mkdtemp(join(tmpdir(), 'app-'));
  // Lies right beside the folder and shares its name, so a single step up from the folder would
  // reach it.
  const outside = `${folder}.txt`;
  t.after(() => Promise.all([rm(folder, { recursive: true }), rm(outside)]));
  await writeFile(join(folder, 'index.html'), 'the app');
  await writeFile(join(folder, 'app.js'), 'run()');
  await writeFile(outside, 'private');
  // The link has a harmless path within the folder. Only following it shows that the file lies
  // outside.
  await symlink(outside, join(folder, 'link.txt'));
  const { address } = await aService(t, { appFolder: folder });

  // Without a client in between that tidies the path.
  const read = (path: string) =>
    new Promise<string>((resolve, reject) => {
      request(`${address}/`, { path }, async (answer) => {
        const parts = await answer.toArray();
        resolve(`${answer.statusCode} ${answer.headers['content-type']} ${parts.join('')}`);
      })
        .on('error', reject)
        .end();
    });
  assert.match(await read('/app.js'), /^200 text\/javascript.* run\(\)$/);
  // A path without a file gets the index page, so that the app can open a screen by its address.
  assert.match(await read('/some/screen'), /^200 text\/html.* the app$/);
  const name = outside.split('/').pop();
  for (const path of [`/../${name}`, `/%2e%2e/${name}`, `/%2e%2e%2f${name}`, '/link.txt', '/%']) {
    // The status is left open: a refusal or the index page will do, but neither the text of the
    // outer file nor a server error, which "%" as a malformed escape could cause.
    assert.doesNotMatch(await read(path), /private|^5/, path);
  }
});

test('The development server answers for the app, its web socket included', async (t) => {
  const devServer = createServer((incoming, outgoing) => outgoing.end(`built ${incoming.url}`));
  devServer.on('upgrade', (incoming, socket) => {
    // After an upgrade node hands over the bare socket, so the answer has to be written by hand,
    // with the empty line that ends its headers.
    socket.write(
      'HTTP/1.1 101 Switching Protocols\r\nupgrade: echo\r\nconnection: upgrade\r\n\r\n',
    );
    socket.write(`hot ${incoming.url}`);
    // From here on the server sends back whatever it hears.
    socket.pipe(socket);
  });
  await new Promise<void>((resolve) => devServer.listen(0, '127.0.0.1', resolve));
  const address = devServer.address();
  assert(typeof address === 'object' && address);
  const appProxy = `http://127.0.0.1:${address.port}`;
  const service = await aService(t, { appProxy });

  // The query has to survive the forwarding along with the path.
  assert.equal(
    await (await fetch(`${service.address}/a.bundle?dev=true`)).text(),
    'built /a.bundle?dev=true',
  );
  // The service's own routes come before the proxy. A forwarded request would get the text "built
  // /api/version", which can't be parsed as JSON.
  assert.equal((await service.send('GET', '/api/version')).status, 200);
  const heard = await new Promise<string>((resolve, reject) => {
    request(`${service.address}/hot`, { headers: { connection: 'upgrade', upgrade: 'echo' } })
      .on('upgrade', (_, socket, head) => {
        // The first bytes may arrive together with the upgrade, in which case they are in head and
        // no data event brings them.
        let text = head.toString();
        socket.on('data', (part) => {
          text += part;
          // Data may come in several pieces. First comes "hot /hot" and then the echo of "ping",
          // so the text is complete once it ends in "ping".
          if (text.endsWith('ping')) {
            // An upgraded socket isn't among those that closeAllConnections ends, so it is closed
            // here.
            socket.destroy();
            resolve(text);
          }
        });
        socket.write('ping');
      })
      .on('error', reject)
      .end();
  });
  assert.equal(heard, 'hot /hotping');

  // close waits for open connections, and those kept alive for reuse would hold it up.
  devServer.closeAllConnections();
  await new Promise((resolve) => devServer.close(resolve));
  assert.equal((await fetch(service.address)).status, 503, 'it says that the app is being built');
});

test('A message that is pushed reaches the phone that listens', async (t) => {
  const service = await aService(t);
  // fetch returns as soon as the headers are there, while the body stays open. The phone is
  // therefore listening before the message is sent.
  const phone = await fetch(`${service.address}/control/push`);
  const message = { notification: { title: 'Your box is here' }, data: { user_id: '7' } };
  assert.deepEqual((await service.send('POST', '/control/push', message)).body, { phones: 1 });
  const heard = await phone.body?.getReader().read();
  // This is the form of a server-sent event: a data line, then an empty line that ends it.
  assert.equal(new TextDecoder().decode(heard?.value), `data: ${JSON.stringify(message)}\n\n`);
});

test('A page of the web site opens for signed-in customers, and only leads within the site', async (t) => {
  const service = await aService(t);
  const { token } = await service.signIn();
  // The redirect is left unfollowed so that its location and cookie can be read.
  const enter = (redirect: string, authToken: string) =>
    fetch(`${service.address}/web/webview/app`, {
      method: 'POST',
      body: new URLSearchParams({ redirect_uri: redirect, auth_token: authToken }),
      redirect: 'manual',
    });

  assert.equal((await enter('/en/webchat', 'nobody')).status, 401);
  const entered = await enter('/fr/webchat', token);
  // The path from the form is placed under /web, and the language in it decides that of the page.
  assert.equal(entered.headers.get('location'), '/web/fr/webchat');
  const cookie = entered.headers.get('set-cookie') ?? '';
  const chat = await fetch(`${service.address}/web/fr/webchat`, { headers: { cookie } });
  assert.match(await chat.text(), /Clavardage/);
  // Without the cookie a page stays shut, even when it is asked for directly.
  assert.equal((await fetch(`${service.address}/web/invoices/7`)).status, 401);
  // Of a full address only the path is kept, so one that ends in /x leads to /web/x and not to the
  // other host.
  assert.equal((await enter('https://example.com/x', token)).headers.get('location'), '/web/x');
});

test('The service refuses to start on a taken port or with an unknown scenario', async (t) => {
  const { address } = await aService(t);
  const port = Number(new URL(address).port);
  await assert.rejects(startService({ port, scenario: 'guest' }), { code: 'EADDRINUSE' });
  // Port 0 can't be taken, so only the misspelt name is left to fail, and the error repeats it.
  await assert.rejects(startService({ port: 0, scenario: 'gest' }), /no scenario "gest"/);
});
