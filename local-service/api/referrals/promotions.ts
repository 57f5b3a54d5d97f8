/*
 * Tells a customer what they can give away, and sends free boxes to friends. Both routes work from
 * the number granted and the set of addresses that freeBoxesOf keeps, so what remains is worked
 * out and not stored.
 */
import { readFields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { ownCustomer } from '../access.ts';
import { customerWith, freeBoxesOf, GIVE_GET, listFriend } from './invitations.ts';
import { recipientIn, writeLetter } from './letters.ts';
import { linkOf } from './link.ts';

/** What a customer can give away: free boxes, and credit for whoever follows their link. */
export const promotionsModule: Module = (server, world) => {
  server.get('/api/user/:userId/promotion', (c) => {
    const customer = ownCustomer(c, world);
    const { granted, sentTo } = freeBoxesOf(world, customer);
    const { give, get } = GIVE_GET;
    return c.json({
      freebox: { remaining: granted - sentTo.size, sent: sentTo.size },
      giveget: { give, get, is_active: true, shareable_url: linkOf(c, world, customer) },
    });
  });

  server.post('/api/user/:userId/promotion/freebox', async (c) => {
    const customer = ownCustomer(c, world);
    const email = recipientIn(await readFields(c), 'email');
    const { granted, sentTo } = freeBoxesOf(world, customer);
    // All three refusals come before the address is added, so a refused request uses up no box.
    // With none left, the answer is the same whoever is named.
    if (sentTo.size >= granted) throw refusal(400, 'insufficient-freeboxes-remaining');
    if (customerWith(world, email)) throw refusal(400, 'email-already-registered');
    if (sentTo.has(email)) throw refusal(400, 'email-already-shared');
    sentTo.add(email);
    // A friend who was invited earlier keeps their entry, since listFriend passes over an address
    // it knows.
    listFriend(world, customer, email);
    writeLetter(c, world, { kind: 'freeBox', from: customer, to: email });
    return c.json({ email });
  });
};
