/*
 * Checks that one address and area share a single place on the waitlist, however often they are
 * sent.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aSubscriber } from '../boxes/testing.ts';

test('the waitlist holds an address once for each area', async (t) => {
  const { ask } = await aSubscriber(t);
  const join = (email: string, fsa: string) => ask('POST', '/user/lead', { email, fsa });
  const first = await join('kim@example.com', 'V6B');
  assert.equal(first.status, 201);
  // Case must not matter in either field, or this would make a second entry.
  assert.equal((await join('Kim@example.com', 'v6b')).body.id, first.body.id);
  assert.notEqual((await join('kim@example.com', 'T2P')).body.id, first.body.id);
  assert.equal((await join('kim', 'V6B')).status, 400);
});
