/*
 * Runs the service with one habit at a time and checks what the app then gets to read. Most tests
 * go through anApp, whose two ways of asking differ on purpose: `send` counts as the app and meets
 * the habits, while `ask` sees the present state. The tests on late reads first read an address
 * and then change something, because only addresses read before a change are answered from the
 * past.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';

import { aSubscriber } from '../api/boxes/testing.ts';
import type { Habit } from '../habits.ts';
import { aService } from '../testing.ts';

/**
 * Signs in once and shares the token, so both ways of asking speak for the same customer.
 */
async function anApp(t: TestContext, habits: Habit[]) {
  const { address, signIn } = await aService(t, { scenario: 'newcomer and subscriber', habits });
  const { token, ask } = await signIn('camille@example.com');
  const send = async (method: string, path: string, body?: object) => {
    // Node's own fetch names itself "node", which the habits take for a test and leave alone. The
    // user agent given here makes the request one of the app's.
    const answer = await fetch(`${address}/api${path}`, {
      method,
      headers: { authorization: `Bearer ${token}`, 'user-agent': 'Vessimo/Android' },
      body: body && JSON.stringify(body),
    });
    return { status: answer.status, text: await answer.text() };
  };
  const firstName = async () => JSON.parse((await send('GET', '/user')).text).first_name;
  return { ask, send, firstName, id: (await ask('GET', '/api/user')).body.id };
}

test('reads are a second behind the app’s own changes, and not behind a test’s', async (t) => {
  const { ask, send, firstName, id } = await anApp(t, ['lateReads']);
  // This read has to come before the change: it puts the address among those whose old answer is
  // noted.
  assert.equal(await firstName(), 'Camille');
  const change = { first_name: 'Camélia', last_name: 'Roy', phone: '5145550100' };
  // Only GET requests are answered from the past, so the change itself already replies with the
  // new name.
  assert.match((await send('PATCH', `/user/${id}`, change)).text, /Camélia/);
  assert.equal(await firstName(), 'Camille');
  assert.equal((await ask('GET', '/api/user')).body.first_name, 'Camélia');
  // An old answer holds for 1,000 milliseconds after the change; 1,100 is just beyond that.
  await wait(1_100);
  assert.equal(await firstName(), 'Camélia');

  // A change made with `ask` notes no old answers, so the app's next read shows it at once.
  await ask('PATCH', `/api/user/${id}`, { ...change, first_name: 'Camille' });
  assert.equal(await firstName(), 'Camille');
});

test('the service catches up when the app is opened anew, and when its clock is moved', async (t) => {
  const { ask, send, firstName, id } = await anApp(t, ['lateReads']);
  const rename = (first_name: string) =>
    send('PATCH', `/user/${id}`, { first_name, last_name: 'Roy', phone: '5145550100' });
  await firstName();
  await rename('Camélia');
  assert.equal(await firstName(), 'Camille');
  // A lookup drops all noted answers, whoever sends it, so it works through `ask` too.
  await ask('POST', '/identitytoolkit.googleapis.com/v1/accounts:lookup', {});
  assert.equal(await firstName(), 'Camélia');
  // The first move makes the change years old. The second goes back from 2030 to 2029, which gives
  // it a negative age, and that isn't recent either. Each moment also serves as the new name, so
  // every round has a different one to look for.
  for (const now of ['2030-05-06T09:00-04:00', '2029-05-06T09:00-04:00']) {
    await rename(now);
    assert.notEqual(await firstName(), now);
    await ask('POST', '/control/clock', { now });
    assert.equal(await firstName(), now);
  }
});

test('the customer’s record can be ahead of the boxes', async (t) => {
  const { send, firstName, id } = await anApp(t, ['lateBoxes']);
  const credit = async () => JSON.parse((await send('GET', `/user/${id}/credit`)).text);
  // The name is read for its effect alone: having been read before the changes, it would come late
  // as well if this habit covered the customer's record.
  const [before] = [await credit(), await firstName()];
  await send('POST', '/giftcard/GIFT-25/redeem', { redeemer_user_id: id });
  assert.deepEqual(await credit(), before);
  await send('PATCH', `/user/${id}`, { first_name: 'Zoé', last_name: 'Roy', phone: '5145550100' });
  assert.equal(await firstName(), 'Zoé');
});

test('after a move, they are behind for the new postal code too', async (t) => {
  const { ask, send } = await anApp(t, ['lateReads']);
  const home = async (place: string) =>
    JSON.parse((await send('GET', `/user?postal_code=${place}`)).text).addresses[0];
  // The id goes into the path of the change, and the rest of the address is sent back with only
  // the postal code replaced.
  const { id, ...former } = await home('H2J%202K8');
  await send('PATCH', `/address/${id}`, { ...former, postal_code: 'H2X 1Y4' });
  // Nobody has asked with H2X 1Y4 before. The answer is still the old one, because the change
  // names that postal code and the earlier read is noted with it too.
  assert.equal((await home('H2X%201Y4')).postal_code, former.postal_code);
  assert.equal((await ask('GET', '/api/user')).body.addresses[0].postal_code, 'H2X 1Y4');
});

test('what the app reads nothing of comes empty, and a refusal doesn’t', async (t) => {
  const { send, id } = await anApp(t, ['emptyReplies']);
  assert.deepEqual(await send('POST', `/user/${id}/cancel`, { reason: 'PACKAGING' }), {
    status: 200,
    text: '',
  });
  // Without a reason the request is refused, and only successful replies are emptied, so the error
  // code still reaches the app.
  assert.match((await send('POST', `/user/${id}/cancel`, {})).text, /generic/);
});

test('a closed week stays listed, and its order scheduled, until the van leaves', async (t) => {
  const { service, carts, upcoming, setClock } = await aSubscriber(t);
  await service.send('POST', '/control/habits', { lateOrders: true });
  // The box of Tuesday, 12 May has closed on the Wednesday before.
  for (const [moment, listed, status] of [
    ['2026-05-07T09:00-04:00', '2026-05-12', 'SCHEDULED'],
    ['2026-05-11T17:00-04:00', '2026-05-12', 'SCHEDULED'],
    ['2026-05-11T19:00-04:00', '2026-05-19', 'ENROUTE'],
  ] as const) {
    // The clock moves forward through the three moments. Between 17:00 and 19:00 on the eve of the
    // delivery, the first listed week goes from 12 to 19 May and the order from "SCHEDULED" to
    // "ENROUTE", while the upcoming box stays that of 12 May.
    await setClock(moment);
    assert.equal((await carts())[0]?.delivery_date.slice(0, 10), listed, moment);
    const [box] = await upcoming();
    assert.deepEqual([box?.delivery_date, box?.status], ['2026-05-12', status], moment);
  }
});
