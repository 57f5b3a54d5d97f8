/*
 * Trades card numbers for tokens and uses these to replace a subscriber's card through the API.
 * The steps share one service and one stored card, so their order matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aService } from '../../testing.ts';

test('A token serves once, for a card of one’s own, and a refused one changes nothing', async (t) => {
  const service = await aService(t, { scenario: 'subscriber with three weeks' });
  const { ask } = await service.signIn('camille@example.com');
  const { body: user } = await ask('GET', '/api/user?postal_code=M5H+2N2');
  const onFile = async () => (await ask('GET', `/api/user/${user.id}/card`)).body;
  const trade = (number: string, exp_year = 2060) =>
    service.send('POST', '/payment/tokens', {
      card: { number, cvc: '123', exp_month: 1, exp_year },
    });
  const tokenOf = async (number: string) => ({ stripe_card_token: (await trade(number)).body.id });
  const [old] = await onFile();
  const path = `/api/card/${old.id}`;

  assert.equal((await trade('4242424242424241')).body.error.code, 'incorrect_number');
  assert.equal((await trade('4242424242424242', 2020)).body.error.code, 'expired_card');
  // This number has a right check digit, so it does get a token; the refusal comes only when the
  // API saves the card.
  const refused = await ask('PATCH', path, await tokenOf('4000000000000127'));
  assert.equal(refused.body.entityError.meta.declineCode, 'incorrect_cvc');
  assert.deepEqual(await onFile(), [old]);

  // Four requests send this same token. The two that end in 403 must leave it usable, as the next
  // one has to succeed; the last gets 400 because it is spent.
  const good = await tokenOf('378282246310005');
  assert.equal((await ask('PATCH', '/api/card/card_0', good)).status, 403);
  assert.equal((await ask('POST', '/api/card', { ...good, user_id: user.id + 1 })).status, 403);
  const { body: saved } = await ask('PATCH', path, good);
  assert.deepEqual([saved.last4, await onFile()], ['0005', [saved]]);
  assert.equal((await ask('PATCH', path, good)).status, 400);
});
