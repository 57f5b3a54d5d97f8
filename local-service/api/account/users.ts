/*
 * Answers requests about an account: reading, creating and changing it, asking for its deletion,
 * and a summary for the support chat. The token decides who asks. Creating an account ties a new
 * customer to the identity by its uid, which is how the other routes find the customer later.
 * Customers are shared objects that are changed in place.
 */
import type { Customer } from '../../customers.ts';
import { optionalText, readFields, requiredText } from '../../http/bodies.ts';
import { refusal } from '../../http/refusal.ts';
import type { Module } from '../../module.ts';
import { records } from '../../world.ts';
import { askingCustomer, identityOf, ownCustomer } from '../access.ts';
import { ordersOf } from '../boxes/box.ts';
import { creditOf } from './credit.ts';
import { dollars, sumOf } from '../pricing/money.ts';
import { isSubscriber } from '../subscriptions.ts';
import { customerRecord, guestRecord } from './userRecord.ts';

/** Customers who asked for their account to be deleted. People do that, not the service at once. */
export const deletionRequests = records(() => new Set<number>());

export const usersModule: Module = (server, world) => {
  server.get('/api/user', (c) => {
    const postalCode = c.req.query('postal_code')?.trim() ?? '';
    // A guest or a new identity still gets an answer here, the guest record. Only a request
    // without a valid token ends in 401.
    const customer = askingCustomer(c, world);
    return c.json(
      customer ? customerRecord(world, customer, postalCode) : guestRecord(world, postalCode),
    );
  });

  // The app repeats this request until its token says that there is a record.
  server.post('/api/user', async (c) => {
    const identity = identityOf(c, world);
    const sent = await readFields(c);
    const isGuest = identity.providers.length === 0;
    // An identity without providers is a guest and is refused before firebase_id is even read.
    // Anybody else has to name the uid of their own token.
    if (isGuest || requiredText(sent, 'firebase_id') !== identity.uid) throw refusal(403);
    // The lookup comes after the body is read, and nothing is awaited from here to the push, so
    // repeated requests that overlap can't create the same customer twice.
    const known = askingCustomer(c, world);
    const customer: Customer = known ?? {
      id: world.nextId(),
      firebaseId: identity.uid,
      email: identity.email ?? requiredText(sent, 'email'),
      firstName: '',
      lastName: '',
      phone: '',
      story: { isAskedToRate: true },
    };
    if (!known) world.customers.push(customer);
    // The claim is set for a known customer too, so a repeated request leaves the identity with
    // the same id.
    identity.claims.vx_user_id = customer.id;
    const fsa = optionalText(sent, 'fsa') ?? '';
    return c.json({ user: customerRecord(world, customer, fsa) }, known ? 200 : 201);
  });

  server.patch('/api/user/:userId', async (c) => {
    const customer = ownCustomer(c, world);
    const sent = await readFields(c);
    // All fields are read before any is assigned, so one malformed field leaves the customer as it
    // was. An empty email counts as not sent and keeps the old one.
    const changes = {
      firstName: optionalText(sent, 'first_name') ?? customer.firstName,
      lastName: optionalText(sent, 'last_name') ?? customer.lastName,
      phone: optionalText(sent, 'phone') ?? customer.phone,
      email: optionalText(sent, 'email') || customer.email,
    };
    Object.assign(customer, changes);
    return c.json({
      first_name: customer.firstName,
      last_name: customer.lastName,
      phone: customer.phone,
      email: customer.email,
    });
  });

  server.delete('/api/user/:userId', (c) => {
    // The customer stays in the world and can go on using the account. Asking twice changes
    // nothing, as the requests are a set.
    deletionRequests(world).add(ownCustomer(c, world).id);
    return c.json({});
  });

  // What the support chat is told about a customer.
  server.get('/api/user/:userId/info', (c) => {
    const customer = ownCustomer(c, world);
    const orders = ordersOf(world, customer).map(({ order }) => order);
    // Refunded orders drop out of the money but still count in the numbers of orders. Spending
    // includes what credit paid, cash revenue doesn't: a bill with a total of 5000 cents and 2500
    // of credit adds 75 dollars to the first and 50 to the second.
    const bills = orders.filter(({ isRefunded }) => !isRefunded).map(({ bill }) => bill);
    return c.json({
      credit_balance: dollars(creditOf(world, customer).cents),
      customer_type: isSubscriber(world, customer) ? 'flex' : 'unsubscribed',
      facility: 'MTL',
      life_time_spend: dollars(sumOf(bills, ({ total, credit }) => total + credit)),
      postal_code: customer.story.home?.postalCode ?? '',
      total_cash_revenue: dollars(sumOf(bills, ({ total }) => total)),
      total_flex_orders: orders.length,
      total_on_demand_orders: 0,
      total_orders: orders.length,
    });
  });
};
