import type { Context } from 'hono';

import type { Customer } from '../customers.ts';
import { refusal } from '../http/refusal.ts';
import type { Account } from '../vendors/identity/accounts.ts';
import { accountOfToken } from '../vendors/identity/tokens.ts';
import type { World } from '../world.ts';

/** The identity whose token came with the request. Without a valid one the request ends in 401. */
export function identityOf(c: Context, world: World): Account {
  const [scheme, token] = (c.req.header('authorization') ?? '').split(' ');
  const account = scheme === 'Bearer' && token ? accountOfToken(world, token) : undefined;
  if (!account) throw refusal(401);
  return account;
}

/** The customer who asks; nobody for a guest or a new identity. */
export function askingCustomer(c: Context, world: World): Customer | undefined {
  const { uid } = identityOf(c, world);
  return world.customers.find(({ firebaseId }) => firebaseId === uid);
}

/** The customer named in the path, who can only be the one that asks. */
export function ownCustomer(c: Context, world: World, id = c.req.param('userId')): Customer {
  const customer = askingCustomer(c, world);
  if (!customer || String(customer.id) !== id) throw refusal(403);
  return customer;
}
