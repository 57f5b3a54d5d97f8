/*
 * Drives the service through its HTTP routes, as the app would, and checks accounts, delivery
 * dates, subscriptions, scenarios, tokens and refusals. Each test starts a service of its own,
 * some with a scenario or a fixed clock, so no change carries over to another test. Requests go
 * through ask, which speaks for the person signed in, or through send, which carries a token only
 * when it is given one.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aService } from '../testing.ts';

// A Wednesday: the last day to change boxes for Sunday to Wednesday.
const wednesday = new Date('2026-05-06T16:00:00Z');

test('What a customer changes stays changed', async (t) => {
  const service = await aService(t);
  const { ask } = await service.signIn();
  const { body: user } = await ask('GET', '/api/user?postal_code=M5H+2N2');

  const names = { first_name: 'Sacha', last_name: 'Roy', phone: '5145550100' };
  // The answer also holds the email, which wasn't changed. Setting it to undefined on both sides
  // keeps it out of the strict comparison.
  assert.deepEqual(
    { ...(await ask('PATCH', `/api/user/${user.id}`, names)).body, email: undefined },
    { ...names, email: undefined },
  );
  const home = {
    user_id: user.id,
    address_line_1: '123 5th Avenue',
    city: 'Halifax',
    postal_code: 'b3h 1a1',
    is_default: true,
  };
  const saved = await ask('PATCH', `/api/address/${user.addresses[0].id}`, home);
  // No province was sent: NS follows from the postal code, which is accepted in small letters.
  assert.equal(saved.body.province_code, 'NS');
  await ask('POST', '/api/address', { ...home, city: 'Montreal', postal_code: 'H2J 2K8' });

  const { body: later } = await ask('GET', '/api/user?postal_code=H2J+2K8');
  assert.equal(later.first_name, 'Sacha');
  // The changed address keeps its place in the list. The added one goes to the end and takes the
  // default away from it, although both were sent as the default.
  assert.deepEqual(
    later.addresses.map((address: { city: string; is_default: boolean }) => [
      address.city,
      address.is_default,
    ]),
    [
      ['Halifax', false],
      ['Montreal', true],
    ],
  );
});

test('Delivery dates follow the clock, the cut-off and the postal code', async (t) => {
  const service = await aService(t, { clock: wednesday });
  const { ask } = await service.signIn();
  const earliest = async (postalCode: string) =>
    (await ask('GET', `/api/delivery/earliest-date?postal_code=${postalCode}`)).body;

  // On Wednesday 6 May the cut-off for Sunday is still open, so H4T can have 10 May. The second
  // place has to wait until Wednesday 13 May.
  assert.equal((await earliest('H4T')).earliest_delivery_date, '2026-05-10');
  assert.equal((await earliest('A1A 1A1')).earliest_delivery_date, '2026-05-13');
  await service.send('POST', '/control/clock', { forward: { days: 1 } });
  // On Thursday the days from Sunday to Wednesday are closed, which leaves Thursday 14 May as the
  // earliest. The code also works in small letters and without a space.
  assert.equal((await earliest('h4t1e5')).earliest_delivery_date, '2026-05-14');

  const { body: days } = await ask('GET', '/api/delivery/available-cycles/v2/H4T%201E5');
  // The week is named after its Sunday: Thursday 14 May belongs to the week of 10 May.
  assert.deepEqual(days[0], { delivery_date: '2026-05-14', week_number_date: '2026-05-10' });
  // The first has the form of a postal code, the second doesn't. Both get the same refusal.
  for (const code of ['X0A 0H0', '12345']) {
    const refused = await ask('GET', `/api/delivery/available-cycles/v2/${code}`);
    assert.equal(refused.status, 400);
    assert.deepEqual(refused.body.entityError.errors, [
      'postal-code-provided-unsupported-for-delivery',
    ]);
  }
});

test('A subscription shows three open weeks, whatever the date, until it is cancelled', async (t) => {
  const service = await aService(t, { scenario: 'subscriber with three weeks', clock: wednesday });
  const { ask } = await service.signIn('camille@example.com');
  type Week = { id: number; delivery_date: string };
  const weeks = async (): Promise<Week[]> => (await ask('GET', '/api/user')).body.carts;

  const first = await weeks();
  // All three are Tuesdays. The first is still open because its cut-off is the very Wednesday that
  // the clock shows.
  assert.deepEqual(
    first.map((week) => week.delivery_date),
    ['2026-05-12 00:00:00', '2026-05-19 00:00:00', '2026-05-26 00:00:00'],
  );
  await service.send('POST', '/control/clock', { forward: { days: 7 } });
  // Seven days later the box of 12 May has closed, and those of 19 and 26 May move up. They must
  // keep their ids, since the app asks for a cart by its id.
  assert.deepEqual(
    (await weeks()).slice(0, 2).map(({ id }) => id),
    first.slice(1).map(({ id }) => id),
  );

  // The user is read before the cancellation, because afterwards the record no longer lists the
  // subscription whose id is compared below.
  const { body: user } = await ask('GET', '/api/user');
  assert(user.available_delivery_days.includes(user.subscriptions[0].delivery_day));
  await ask('POST', `/api/user/${user.id}/cancel`, { reason: 'EXPENSIVE' });
  assert.deepEqual((await ask('GET', '/api/user')).body.scheduled_subscription_ids, []);
  const past = await ask('GET', `/api/user/${user.id}/subscription/last-cancelled`);
  assert.equal(past.body.id, user.subscriptions[0].id);
});

test('The scenarios are what their names say', async (t) => {
  const expired = await aService(t, { scenario: 'card expired', clock: wednesday });
  const camille = await expired.signIn('camille@example.com');
  const { id } = (await camille.ask('GET', '/api/user')).body;
  const [card] = (await camille.ask('GET', `/api/user/${id}/card`)).body;
  // The card's year is counted from the service's clock, which this scenario sets to 2026, so it
  // reads 2025.
  assert(card.exp_year < wednesday.getFullYear());

  const away = await aService(t, { scenario: 'address not served' });
  // The postal code that an app sends as long as it knows nothing.
  const { body: user } = await (await away.signIn()).ask('GET', '/api/user?postal_code=H4T+0A1');
  assert.equal(user.delivery_promise_error, 'postal-code-provided-unsupported-for-delivery');
  // H4T counts as a guess, so the record is made for the customer's own address. It names the
  // province of that address even though nothing is delivered there.
  assert.equal(user.province_code, 'YT');
});

test('Every request that follows a loaded user has an answer', async (t) => {
  const service = await aService(t, { scenario: 'discount over four boxes' });
  const { ask } = await service.signIn('camille@example.com');
  const { id, carts } = (await ask('GET', '/api/user')).body;
  const isList = (body: unknown) => Array.isArray(body);
  const has = (field: string) => (body: object) => field in body;
  // Each entry is a path and a check of its answer's body. Where the check is always true, only
  // the status 200 matters.
  const expected: [string, (body: object) => boolean][] = [
    [`/api/user/${id}/card`, (body) => isList(body) && JSON.stringify(body).includes('last4')],
    [`/api/user/${id}/info`, has('customer_type')],
    [`/api/user/${id}/credit`, has('credit_amount')],
    [`/api/user/${id}/promotion`, has('giveget')],
    [`/api/user/${id}/cart`, isList],
    [`/api/user/${id}/upcoming-deliveries`, isList],
    [`/api/user/${id}/future-skipped-cart`, isList],
    [`/api/order/user/${id}/history?page=0&limit=10`, isList],
    [`/api/order/user/${id}/coupon/2`, isList],
    [`/api/coupon/user/${id}`, has('id')],
    ['/api/coupon/default?cart_origin=CURATED', has('code')],
    ['/api/plan?province_code=QC&coupon_code=WELCOME20', has('heatneat')],
    ['/api/subscription/frequency', isList],
    [`/api/v2/ratings?locale=en&userId=${id}`, () => true],
    ['/api/homepage?locale=en', () => true],
    [`/api/cart/${carts[0].id}`, has('cutoff_time')],
  ];
  for (const [path, fits] of expected) {
    const { status, body } = await ask('GET', path);
    // The path is the message of the assertion, so a failure names the route.
    assert.equal(status, 200, path);
    assert(fits(body), path);
  }
  const attributes = { userAttributes: { deliveryDate: '2026-05-12' } };
  // This route needs the attributes: with an empty body it answers 400, as the test of malformed
  // input shows.
  const key = await ask('POST', '/api/algolia/search-key', attributes);
  assert.equal(typeof key.body.data.searchKey, 'string');
});

test('Nobody gets in with a missing, changed or foreign token, or to somebody else', async (t) => {
  // Two services run side by side, so that a token issued by one can be shown to the other.
  const [one, other] = [await aService(t), await aService(t)];
  const { token, ask } = await one.signIn();
  const { id } = (await ask('GET', '/api/user')).body;
  // A token has three parts joined by dots, and the middle one is base64url text of the claims as
  // JSON. The empty defaults only satisfy the type checker.
  const [head = '', body = '', signature = ''] = token.split('.');
  const claims = JSON.parse(Buffer.from(body, 'base64url').toString());
  // The expiry is moved far ahead while the old signature is kept, so the signature no longer fits
  // the claims.
  const forged = Buffer.from(JSON.stringify({ ...claims, exp: 9e9 })).toString('base64url');

  // This route answers without a token, which shows that the 401s below come from the check of the
  // token and not from a service that is down.
  assert.equal((await one.send('GET', '/api/version')).status, 200);
  assert.equal((await one.send('GET', '/api/user')).status, 401);
  assert.equal((await other.send('GET', '/api/user', undefined, token)).status, 401);
  // In turn: parts that are no token at all, changed claims under the old signature, and the right
  // claims with the signature left out.
  for (const wrong of ['a.b.c', `${head}.${forged}.${signature}`, `${head}.${body}.`]) {
    assert.equal((await one.send('GET', '/api/user', undefined, wrong)).status, 401, wrong);
  }
  // The token is valid here, so the answer is 403 and not 401. Whether a customer with the next id
  // exists makes no difference.
  assert.equal((await ask('GET', `/api/user/${id + 1}/credit`)).status, 403);
  const stranger = { firebase_id: 'somebody else', email: 'x@example.com' };
  assert.equal((await ask('POST', '/api/user', stranger)).status, 403);
});

test('Malformed input is refused in the form that the app reads', async (t) => {
  const service = await aService(t);
  const { token, ask } = await service.signIn();
  const { id } = (await ask('GET', '/api/user')).body;
  // The address has a postal code that is served, so it is refused for its missing address_line_1.
  // The name is an object where text is expected.
  const attempts: [string, string, unknown][] = [
    ['POST', '/api/user/lead', { fsa: 'H4T' }],
    ['POST', '/api/user/lead', ['not', 'fields']],
    ['PATCH', `/api/user/${id}`, { first_name: { $ne: '' } }],
    ['POST', '/api/address', { user_id: id, city: 'Montreal', postal_code: 'H2J 2K8' }],
    ['POST', '/api/algolia/search-key', {}],
  ];
  for (const [method, path, body] of attempts) {
    const answer = await ask(method, path, body);
    assert.deepEqual([answer.status, answer.body], [400, { entityError: { errors: ['generic'] } }]);
  }
  // The body breaks off in the middle of an object, so it is sent as raw text with fetch instead
  // of as a value through ask.
  const broken = await fetch(`${service.address}/api/user/lead`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}` },
    body: '{"email": ',
  });
  assert.equal(broken.status, 400);
});
