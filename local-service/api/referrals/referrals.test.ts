/*
 * Tests invitations, reminders, free boxes and the credit that friends earn. The first three tests
 * send requests as the customer whom aHost sets up, and compare the answers and the mails sent.
 * The last one builds a world itself and calls the functions directly, because it has to alter a
 * subscription and move the clock between calls.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { scenarios } from '../../scenarios/index.ts';
import { createWorld } from '../../world.ts';
import { aSubscriber, monday, outcomeOf } from '../boxes/testing.ts';
import { creditOf } from '../account/credit.ts';
import { giftFrom } from '../pricing/offers.ts';
import { subscriptionsOf } from '../subscriptions.ts';
import { leadsOf, rewardInvitations, statusOf } from './invitations.ts';

/**
 * Adds the referral requests to what aSubscriber returns. Those that post resolve to one text,
 * such as '400 lead-already-referred-by-user', so a single comparison covers status and message.
 */
async function aHost(t: TestContext, scenario = 'friends invited') {
  const camille = await aSubscriber(t, scenario);
  const { id, service } = camille;
  const post = async (path: string, body: object) =>
    outcomeOf(await camille.ask('POST', path, body));
  return {
    ...camille,
    // The user's id can be replaced, to ask in the name of somebody else.
    invite: (email: string, user_id = id) =>
      post('/coupon/giveget/lead', { referral_email: email, user_id }),
    remind: (email: string) =>
      post('/coupon/giveget/send-nudge', { user_id: id, promotion_id: 1, lead_email: email }),
    give: (email: string) => post(`/user/${id}/promotion/freebox`, { email }),
    mailedTo: async (): Promise<string[]> =>
      (await service.send('GET', '/control/mails')).body.map(({ to }: { to: string }) => to),
  };
}

test('A friend gets one invitation and one reminder', async (t) => {
  const { id, read, invite, remind, mailedTo } = await aHost(t);
  // The capital letter matters: the repeat below is written small and is still recognised, because
  // recipientIn changes both to small letters.
  assert.equal(await invite('Kim@example.com'), '200');
  for (const [email, outcome] of [
    ['kim@example.com', '400 lead-already-referred-by-user'],
    ['alex@example.com', '400 A customer account already exists with this email address.'],
    ['to kim@example.com', '422 The email must be a valid email address.'],
    ['', '422 The email field is required.'],
  ] as const) {
    assert.equal(await invite(email), outcome);
  }
  assert.equal(await invite('lou@example.com', id + 1), '403 generic');

  // Both attempts succeed, yet the mails counted below are only two: the invitation and a single
  // reminder.
  for (const attempt of ['first', 'resent']) {
    assert.equal(await remind('kim@example.com'), '200', attempt);
  }
  // Lou's invitation was refused above, so there is no entry to remind.
  assert.equal(await remind('lou@example.com'), '404 generic');
  // A 400 and not a 404: Priya is on the list, but has come further than PROSPECT.
  assert.equal(await remind('priya@example.com'), '400 generic');
  assert.deepEqual(await mailedTo(), ['kim@example.com', 'kim@example.com']);
  // The newest friend is found at index 0, because listFriend puts new entries in front.
  assert.partialDeepStrictEqual((await read(`/coupon/${id}/user-referrals`))[0], {
    lead_email: 'kim@example.com',
    status: 'LEAD',
    is_nudge_available: false,
  });
});

test('Free boxes go to newcomers until there are none', async (t) => {
  const { id, read, give, mailedTo } = await aHost(t);
  assert.equal(await give('alex@example.com'), '400 email-already-registered');
  // The refusal before this one used nothing up, so the scenario's single box is still there for
  // Lou.
  assert.equal(await give('lou@example.com'), '200');
  assert.equal(await give('kim@example.com'), '400 insufficient-freeboxes-remaining');
  assert.deepEqual((await read(`/user/${id}/promotion`)).freebox, { remaining: 0, sent: 1 });
  assert.deepEqual(await mailedTo(), ['lou@example.com']);
});

test('A friend who is sent a free box counts as invited, once', async (t) => {
  const { id, read, invite, give } = await aHost(t, 'subscriber with three weeks');
  await give('lou@example.com');
  await invite('kim@example.com');
  await give('kim@example.com');
  assert.equal(await invite('lou@example.com'), '400 lead-already-referred-by-user');
  const friends: { lead_email: string }[] = await read(`/coupon/${id}/user-referrals`);
  assert.deepEqual(
    friends.map(({ lead_email }) => lead_email),
    ['kim@example.com', 'lou@example.com'],
  );
  const credits = await read(`/coupon/${id}/achieved-amount`);
  // Two friends at 25 dollars each, neither of whom has been rewarded.
  assert.equal(credits['total-credit-pending'], 50);
});

test('The first order of a friend who came by the link earns credit, once', () => {
  const scenario = scenarios.find(({ name }) => name === 'friends invited');
  assert(scenario);
  const world = createWorld(scenario, monday);
  const [friend, host] = world.customers;
  assert(friend && host);
  const [subscription] = subscriptionsOf(world, friend);
  assert(subscription);
  // The host has no entry for this friend yet: the code on the subscription is what makes
  // rewardInvitations list them.
  subscription.coupon_code = giftFrom(host.id).code;
  // The clock is moved first, because rewardInvitations lets time pass for the friend before it
  // counts their orders.
  const after = (now: string) => {
    world.clock.set(new Date(now));
    rewardInvitations(world, host);
    const [lead, ...others] = leadsOf(world, host);
    assert(lead && others.length === 0);
    return [statusOf(world, lead), creditOf(world, host).cents];
  };
  assert.deepEqual(after('2026-05-04T17:00Z'), ['SUBSCRIBED', 0]);
  // The credit is 25 dollars, kept as 2500 cents. By the later date isRewarded is set, so the
  // friend is passed over and the amount stays.
  assert.deepEqual(after('2026-05-08T17:00Z'), ['FIRST-ORDER-PLACED', 2500]);
  assert.deepEqual(after('2026-05-20T17:00Z'), ['FIRST-ORDER-PLACED', 2500]);
});
