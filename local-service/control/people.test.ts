/*
 * Resets one customer's password through the mailed link, then checks over HTTP that neither the
 * customer list nor the control page still offers the old one.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { confirmPasswordReset, sendPasswordResetEmail } from 'firebase/auth';

import { aService } from '../testing.ts';

test('Nobody is offered with a password that they have replaced', async (t) => {
  const service = await aService(t, { scenario: 'newcomer and subscriber' });
  const auth = service.identityClient();
  await sendPasswordResetEmail(auth, 'camille@example.com');
  const { body: mails } = await service.send('GET', '/control/mails');
  const code = new URL(mails[0].link).searchParams.get('code') ?? '';
  await confirmPasswordReset(auth, code, 'Tea-at-4');

  const { body: customers } = await service.send('GET', '/control/customers');
  // Only the reset entry loses its password; the other customer still logs in with the scenario's
  // one and keeps it.
  assert.deepEqual(
    customers.map(({ password }: { password?: string }) => password),
    [undefined, 'dinner-at-six'],
  );
  // The pattern is global, so an offer too many would lengthen the array and fail.
  const page = await (await fetch(`${service.address}/control`)).text();
  assert.deepEqual(page.match(/Log in as <b>[^<]*/g), ['Log in as <b>alex@example.com']);
});
