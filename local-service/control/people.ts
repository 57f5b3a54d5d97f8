import type { Person } from '../scenarios/story.ts';
import { accountWithEmail } from '../vendors/identity/accounts.ts';
import type { World } from '../world.ts';

/** Whose made-up password may be shown: those who still log in with it. */
export const peopleToLogInAs = (world: World): Person[] =>
  world.scenario.people.filter(
    ({ email, password }) => accountWithEmail(world, email)?.password === password,
  );
