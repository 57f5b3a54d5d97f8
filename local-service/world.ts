import { createClock, type Clock } from './clock.ts';
import { customerFrom, type Customer } from './customers.ts';
import type { Habit } from './habits.ts';
import type { Scenario } from './scenarios/story.ts';

/** What all modules share. It lives as long as the service; a new scenario empties it. */
export type World = {
  /** Where this machine's browser reaches the service, such as "http://127.0.0.1:4000". */
  origin: string;
  readonly scenario: Scenario;
  readonly customers: Customer[];
  readonly clock: Clock;
  /** They stay when a new scenario begins. */
  readonly habits: Set<Habit>;
  now(): Date;
  /** An identifier that nothing else in this world has. */
  nextId(): number;
  /** Forgets everything and starts the scenario. */
  begin(scenario: Scenario): void;
};

/**
 * Records that a module keeps in the world, made when they are first asked for and again after
 * each change of scenario:
 *
 *     const leads = records((): Lead[] => []);
 *     leads(world).push(lead);
 */
export function records<Records extends object>(create: (world: World) => Records) {
  const held = new WeakMap<Customer[], Records>();
  return (world: World): Records => {
    // Each scenario brings a new list of customers, which makes the list the mark of a world.
    const known = held.get(world.customers);
    if (known) return known;
    const made = create(world);
    held.set(world.customers, made);
    return made;
  };
}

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

export function createWorld(
  scenario: Scenario,
  clockStart?: Date,
  habits: readonly Habit[] = [],
): World {
  const clock = createClock(clockStart);
  let current = scenario;
  let customers: Customer[] = [];
  let lastId = 0;

  const begin = (next: Scenario) => {
    clock.reset();
    lastId = 1000;
    current = next;
    customers = next.people.map((person) => customerFrom(person, ++lastId));
  };
  begin(scenario);

  return {
    origin: '',
    get scenario() {
      return current;
    },
    get customers() {
      return customers;
    },
    clock,
    habits: new Set(habits),
    now: () => clock.now(),
    nextId: () => ++lastId,
    begin,
  };
}
