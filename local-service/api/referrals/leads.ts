/*
 * Serves four routes on the list of friends a customer has invited: one adds a friend, one reminds
 * a friend, and two report how things stand. Each settles the customer through ownCustomer and
 * then works on the list that leadsOf keeps for them, so a friend added by the first route is what
 * the others find. Both posting routes take the address from recipientIn, which puts it in small
 * letters, because the list is searched by exact comparison.
 */
import { readFields } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { ownCustomer } from '../access.ts';
import { customerWith, GIVE_GET, leadsOf, listFriend, statusOf } from './invitations.ts';
import { recipientIn, writeLetter } from './letters.ts';

/** Friends who were invited by e-mail, their reminders, and what they earn. */
export const leadsModule: Module = (server, world) => {
  server.post('/api/coupon/giveget/lead', async (c) => {
    const fields = await readFields(c);
    const customer = ownCustomer(c, world, String(fields.user_id));
    const email = recipientIn(fields, 'referral_email');
    if (customerWith(world, email)) {
      throw refusal(400, 'A customer account already exists with this email address.');
    }
    // listFriend would pass over a repeat in silence and a second letter would go out, so the
    // repeat is refused here.
    if (leadsOf(world, customer).some((lead) => lead.email === email)) {
      throw refusal(400, 'lead-already-referred-by-user');
    }
    listFriend(world, customer, email);
    writeLetter(c, world, { kind: 'invitation', from: customer, to: email });
    return c.json({ email });
  });

  server.post('/api/coupon/giveget/send-nudge', async (c) => {
    const fields = await readFields(c);
    const customer = ownCustomer(c, world, String(fields.user_id));
    const email = recipientIn(fields, 'lead_email');
    const lead = leadsOf(world, customer).find((each) => each.email === email);
    if (!lead || fields.promotion_id !== GIVE_GET.id) throw refusal(404);
    // The status is worked out afresh at each request, so a friend who has subscribed since the
    // invitation gets no reminder.
    if (!['LEAD', 'PROSPECT'].includes(statusOf(world, lead))) throw refusal(400);
    // The app sends it again after a server error: the friend still gets one letter.
    if (!lead.isReminded) writeLetter(c, world, { kind: 'reminder', from: customer, to: email });
    lead.isReminded = true;
    return c.json({ id: lead.id });
  });

  server.get('/api/coupon/:userId/user-referrals', (c) =>
    c.json(
      leadsOf(world, ownCustomer(c, world)).map((lead) => ({
        id: lead.id,
        promotion_id: GIVE_GET.id,
        amount_user_get: GIVE_GET.get,
        lead_email: lead.email,
        status: statusOf(world, lead),
        is_nudge_available: !lead.isReminded,
      })),
    ),
  );

  server.get('/api/coupon/:userId/achieved-amount', (c) => {
    const leads = leadsOf(world, ownCustomer(c, world));
    // With three friends, one of them rewarded, the answer is 25 dollars received and 50 pending.
    const rewarded = leads.filter(({ isRewarded }) => isRewarded).length;
    return c.json({
      'total-credit-received': rewarded * GIVE_GET.get,
      'total-credit-pending': (leads.length - rewarded) * GIVE_GET.get,
    });
  });
};
