import { allowFunctionsInRoutes } from '@/navigation/allowFunctionsInRoutes';
import { UpsellScreen } from '@/screens/upsell/UpsellScreen';
import { answerRequests, open, signIn, tabsAround } from '@/testing/walk/opening';
import { planEditor, reactivation, signUp } from '@/testing/walk/purchases';
import type { Purchase } from '@/testing/walk/purchase';
import { walk } from '@/testing/walk/walk';

let mockToken = '';
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => mockToken, currentUser: () => ({ uid: 'customer' }) },
}));
jest.mock('@/services/analytics/logAnalytics');

// The preset counts its calls, and the renderer calls it all the time.
performance.now = () => Date.now();

let stop = () => false;
beforeAll(async () => {
  stop = await answerRequests();
});
afterAll(() => void stop());
allowFunctionsInRoutes();

interface Walk {
  name: string;
  purchase: Purchase;
  presses: number;
  /** Of the local service. */
  scenario: string;
  email: string;
  page: Parameters<typeof open>;
  /** Has led to a fault once. */
  seed: number;
}

const inSignUp = {
  scenario: 'guest',
  email: 'alex@example.com',
  page: ['Upsell', UpsellScreen] satisfies Walk['page'],
};

const WALKS: readonly Walk[] = [
  {
    ...inSignUp,
    name: 'the sign-up for meal kits',
    purchase: {
      ...signUp,
      avoided: ['Vozu & Vuz', 'Vegetarian', 'Fish, no meat'],
      // Five evenings, which few plans have, and back to a question that decides on the plan.
      beginning: [
        'Continue > World flavours > Continue > Continue',
        'Spending less > Less time in the kitchen > Continue > Continue',
        '5 > Continue > Back > Back > Back',
      ],
    },
    presses: 40,
    seed: 1,
  },
  {
    ...inSignUp,
    name: 'the sign-up for ready meals',
    purchase: {
      ...signUp,
      // As far as the number of meals.
      beginning: [
        'Vozu & Vuz > Continue > Postal code > Continue',
        'Continue > Continue > Continue > Continue',
      ],
      reach: 2,
    },
    presses: 30,
    seed: 3,
  },
  {
    name: 'the reactivation',
    purchase: reactivation,
    presses: 25,
    scenario: 'former subscriber',
    email: 'camille@example.com',
    page: ['MainTabs', tabsAround('Reactivation')],
    seed: 1,
  },
  {
    name: 'the plan editor',
    purchase: planEditor,
    presses: 25,
    scenario: 'subscriber with three weeks',
    email: 'camille@example.com',
    page: ['MainTabs', tabsAround('EditFlexSubscription')],
    seed: 2,
  },
];

/**
 * Outside CI, each run also takes a way that nobody has gone before. What it meets may be older than the change at
 * hand: `SEED=12 npx jest purchases` goes that way again, also in an earlier version.
 */
const NEW_SEED = Number(process.env.SEED ?? (process.env.CI ? NaN : Date.now() % 1_000_000));

const CASES = WALKS.flatMap((walk) => [
  { ...walk, way: `seed ${walk.seed}` },
  ...(Number.isNaN(NEW_SEED) ? [] : [{ ...walk, way: `new seed ${NEW_SEED}`, seed: NEW_SEED }]),
]);

/** A walk of five seconds takes several times as long beside the builds of all bundles. */
const LONGEST = 60_000;

test.each(CASES)(
  'in $name, a press changes what it names and nothing else: $way',
  async ({ purchase, presses, scenario, email, page, seed }) => {
    mockToken = await signIn(scenario, email);
    await open(...page);
    await expect(walk(purchase, seed, presses)).resolves.toBeUndefined();
  },
  LONGEST,
);
