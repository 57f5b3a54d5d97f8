/** What is known about a customer when a scenario begins. A module that needs more adds a line. */
export type Story = {
  home?: { street: string; city: string; postalCode: string };
  /** The tag of the weekly plan, such as "family_4_3"; without one there is no subscription. */
  plan?: string;
  /** How many open weeks the subscription shows. */
  weeks?: number;
  card?: 'valid' | 'expired';
  /** Store credit in dollars. */
  credit?: string;
};

export type Person = {
  email: string;
  /** Made up for this service, which only this machine can reach. */
  password: string;
  firstName: string;
  lastName: string;
  phone: string;
  story: Story;
};

export type Scenario = { name: string; about: string; people: Person[] };

const camille: Person = {
  email: 'camille@example.com',
  password: 'dinner-at-six',
  firstName: 'Camille',
  lastName: 'Roy',
  phone: '5145550123',
  story: {
    home: { street: '4200 Rue Saint-Denis', city: 'Montreal', postalCode: 'H2J 2K8' },
    plan: 'family_4_3',
    weeks: 3,
    card: 'valid',
    credit: '12.50',
  },
};

const alex: Person = {
  email: 'alex@example.com',
  password: 'dinner-at-six',
  firstName: 'Alex',
  lastName: 'Morgan',
  phone: '4165550142',
  story: { home: { street: '88 Queen Street West', city: 'Toronto', postalCode: 'M5H 2N2' } },
};

export const scenarios: Scenario[] = [
  {
    name: 'guest',
    about: 'Nobody is signed in. Alex has an account, but no subscription.',
    people: [alex],
  },
  {
    name: 'subscriber with three weeks',
    about: 'Camille has a family plan with three open weeks, a card and store credit.',
    people: [camille],
  },
  {
    name: 'card expired',
    about: 'Camille again, but the card on file is no longer valid.',
    people: [{ ...camille, story: { ...camille.story, card: 'expired' } }],
  },
  {
    name: 'new social customer',
    about: 'Nobody has an account yet. Sign in with Google, Facebook or Apple to get one.',
    people: [],
  },
  {
    name: 'address not served',
    about: 'Alex moved to Whitehorse, where nothing is delivered.',
    people: [
      {
        ...alex,
        story: { home: { street: '12 Main Street', city: 'Whitehorse', postalCode: 'Y1A 2B5' } },
      },
    ],
  },
];

export const findScenario = (name: string): Scenario | undefined =>
  scenarios.find((scenario) => scenario.name === name);
