import { randomUUID } from 'node:crypto';

import type { Person, Story } from './scenarios.ts';
import type { World } from './world.ts';

/** Somebody with a user record. What else belongs to them is kept by the module it concerns. */
export type Customer = {
  id: number;
  /** The identity that signs in as this customer. */
  firebaseId: string;
  email: string;
  firstName: string;
  lastName: string;
  phone: string;
  /** How the scenario describes them; empty for a customer who signed up since. */
  story: Story;
};

export const customerFrom = (person: Person, id: number): Customer => ({
  id,
  firebaseId: randomUUID(),
  email: person.email,
  firstName: person.firstName,
  lastName: person.lastName,
  phone: person.phone,
  story: person.story,
});

/**
 * Records that a module keeps for each customer, made when they are first asked for:
 *
 *     export const cardsOf = perCustomer((world, customer): Card[] => …);
 *     cardsOf(world, customer).push(card);
 */
export function perCustomer<Records extends object>(
  create: (world: World, customer: Customer) => Records,
) {
  const held = new WeakMap<Customer, Records>();
  return (world: World, customer: Customer): Records => {
    const known = held.get(customer);
    if (known) return known;
    const made = create(world, customer);
    held.set(customer, made);
    return made;
  };
}
