/*
 * Redeems gift cards as a signed-in subscriber and compares the credit and the total of the first
 * cart before and after.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aSubscriber, centsIn } from '../boxes/testing.ts';

test('a gift card becomes credit once, for its customer alone, and lowers the next bill', async (t) => {
  const camille = await aSubscriber(t);
  const redeem = (code: string, redeemer_user_id = camille.id) =>
    camille.ask('POST', `/giftcard/${code}/redeem`, { redeemer_user_id });
  const total = async () => centsIn((await camille.firstCart()).summary.grand_total);
  const [creditBefore, totalBefore] = [centsIn(await camille.credit()), await total()];

  // Both refused attempts must leave GIFT-25 unspent, because the next request redeems it, in
  // small letters to show that case doesn't matter.
  assert.equal((await redeem('GIFT-25', camille.id + 1)).status, 403);
  assert.equal((await redeem('GIFT-26')).status, 404);
  assert.deepEqual((await redeem('gift-25')).body, { amount_redeemed: 25 });
  assert.equal((await redeem('GIFT-25')).status, 404);

  assert.equal(centsIn(await camille.credit()), creditBefore + 2500);
  assert.equal(await total(), totalBefore - 2500);
});
