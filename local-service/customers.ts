import { randomUUID } from 'node:crypto';

import type { Person, Story } from './scenarios/story.ts';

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
