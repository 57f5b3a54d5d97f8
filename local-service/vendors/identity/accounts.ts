import { randomUUID } from 'node:crypto';

import { records, type World } from '../../world.ts';

/** Somebody as the identity provider knows them: a guest, or a person with ways to sign in. */
export type Account = {
  uid: string;
  email?: string;
  displayName?: string;
  password?: string;
  /** "password", "google.com", …, the one used last in front; none for a guest. */
  providers: string[];
  /** What the service has noted on the identity. Tokens issued from then on carry it. */
  claims: Record<string, unknown>;
  createdAt: number;
  lastSignInAt: number;
};

export const accounts = records((world): Account[] =>
  world.scenario.people.flatMap((person) => {
    const customer = world.customers.find(({ email }) => email === person.email);
    if (!customer) return [];
    return {
      uid: customer.firebaseId,
      email: person.email,
      displayName: `${person.firstName} ${person.lastName}`,
      password: person.password,
      providers: ['password', 'google.com', 'facebook.com', 'apple.com'],
      claims: { vx_user_id: customer.id },
      createdAt: Date.now(),
      lastSignInAt: Date.now(),
    };
  }),
);

export function addAccount(world: World, known: Partial<Account>): Account {
  const account: Account = {
    uid: randomUUID(),
    providers: [],
    claims: {},
    createdAt: Date.now(),
    lastSignInAt: Date.now(),
    ...known,
  };
  accounts(world).push(account);
  return account;
}

const sameAddress = (one = '', other = '') => one.toLowerCase() === other.toLowerCase();

export const accountWithEmail = (world: World, email: string): Account | undefined =>
  accounts(world).find((account) => account.email && sameAddress(account.email, email));

export const accountWithUid = (world: World, uid: unknown): Account | undefined =>
  accounts(world).find((account) => account.uid === uid);
