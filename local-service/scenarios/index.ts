/*
 * Holds the states from which the service can begin, each a name and a description with the people
 * in it and, where needed, sold-out SKUs, a menu variant or remote values. Two base people are
 * varied by copying, so an entry spells out only what differs from them. The names are keys:
 * findScenario matches them exactly, and the tests and the README repeat them as text, so renaming
 * one means changing it there too.
 */
import type { Person, Scenario, Story } from './story.ts';

/**
 * The base of each subscriber here. The same object stands unchanged in more than one scenario, so
 * code that altered it in place would alter them all. server.test.ts looks for the password as
 * literal text in the log, so the two have to change together, or that check would no longer find
 * anything to object to.
 */
const camille: Person = {
  email: 'camille@example.com',
  password: 'dinner-at-six',
  firstName: 'Camille',
  lastName: 'Roy',
  phone: '5145550123',
  story: {
    home: { street: '4200 Rue Saint-Denis', city: 'Montréal', postalCode: 'H2J 2K8' },
    plan: 'family_4_3',
    weeks: 3,
    card: 'valid',
    credit: '12.50',
  },
};

/**
 * His story has a home but no plan, which means no subscription. scenarios.test.ts picks the
 * scenarios whose first person has a plan, so one that begins with Alex is left out of its sums.
 */
const alex: Person = {
  email: 'alex@example.com',
  password: 'dinner-at-six',
  firstName: 'Alex',
  lastName: 'Morgan',
  phone: '4165550142',
  story: { home: { street: '88 Queen Street West', city: 'Toronto', postalCode: 'M5V 2A4' } },
};

/**
 * Merges one level deep, and the given story wins. With weeks 4 and pastOrders 12, Camille has
 * four weeks instead of three and keeps her plan, card and credit of 12.50. A nested value such as
 * home or discount replaces the old one whole. A key given as undefined also wins, which is how
 * the scenarios of a cancelled plan take her credit away; leaving the key out would keep it.
 */
const camilleWith = (story: Story): Person => ({
  ...camille,
  story: { ...camille.story, ...story },
});

/**
 * Turns the usual '0' of remoteConfig.ts into '1'. It is a text like the other remote values, not
 * a number.
 */
const perServing = { incremental_price_per_serving: '1' };

/** The world in which people first meet the app. */
export const firstScenario = 'newcomer and subscriber';

/**
 * Names have to be unique, since a search stops at the first match. The order counts in two
 * places: scenarios.test.ts builds a world from the first entry, and it reads the plan of the
 * first person in each. Entries of firstWeeks go by position, so an empty object leaves a week as
 * it is and moves on to the next. In "kitchen closed", [{}, { notice: 'closure' }] leaves the
 * first open week alone and closes the second.
 */
export const scenarios: Scenario[] = [
  {
    name: firstScenario,
    about: 'Sign up, or log in as Camille, who has four full boxes ahead and twelve behind her.',
    people: [camilleWith({ deliveryDay: 'WEDNESDAY', weeks: 4, pastOrders: 12 }), alex],
  },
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
    name: 'order on its way',
    about: 'A box is about to come. The week after is skipped, and the next one has a holiday.',
    people: [
      camilleWith({
        deliveryDay: 'tomorrow',
        pastOrders: 3,
        firstWeeks: [{ isSkipped: true }, { notice: 'holiday' }],
      }),
    ],
  },
  {
    name: 'two orders on their way',
    about: 'A box is about to come, and a second one on the next delivery day.',
    people: [camilleWith({ deliveryDay: 'tomorrow', pastOrders: 3, hasSecondBox: true })],
  },
  {
    name: 'week moved by a day',
    about:
      'The first box comes a day later because of a holiday, the third without a reason. See My Menu.',
    people: [
      camilleWith({ firstWeeks: [{ isMoved: true, notice: 'holiday' }, {}, { isMoved: true }] }),
    ],
  },
  {
    name: 'kitchen closed',
    about:
      'Nothing is delivered in the second week: it is skipped and has to stay so. See My Menu.',
    people: [camilleWith({ firstWeeks: [{}, { notice: 'closure' }] })],
  },
  {
    name: 'delivery to rate',
    about: 'Home asks Camille how her latest box was, and does so again after each delivery.',
    people: [camilleWith({ pastOrders: 3, isAskedToRate: true })],
  },
  {
    name: 'friends invited',
    about:
      'One free box is left: see Kindrell. Camille has invited three friends, of whom one has ordered: see Invite friends there.',
    people: [
      camilleWith({
        freeBoxes: 1,
        invited: {
          'marie-ange.beauchemin-lafontaine@example.com': 'LEAD',
          'theo@example.com': 'SUBSCRIBED',
          'priya@example.com': 'FIRST-ORDER-PLACED',
        },
      }),
      alex,
    ],
  },
  {
    name: 'a year of orders',
    about:
      'Camille has had 52 boxes. See Account, Past deliveries: the second in the list was refunded.',
    people: [camilleWith({ pastOrders: 52 })],
  },
  {
    name: 'discount over four boxes',
    about: 'Of 50, 30, 20 and 10% off, the first is used. The second open week is skipped.',
    people: [
      camilleWith({
        weeks: 4,
        pastOrders: 3,
        discount: { code: 'FOURBOXES', used: 1 },
        firstWeeks: [{}, { isSkipped: true }],
      }),
    ],
  },
  {
    name: 'box below its minimum',
    about: 'The first box holds one grocery, the second nothing.',
    people: [camilleWith({ firstWeeks: [{ holds: 'one grocery' }, { holds: 'nothing' }] })],
  },
  {
    name: 'box that may not be emptied',
    about:
      'Two weeks can be neither skipped nor emptied. The first is down to its last dish. Press the bag in My Menu.',
    people: [
      camilleWith({ firstWeeks: [{ isPromised: true, holds: 'one dish' }, { isPromised: true }] }),
    ],
  },
  {
    name: 'sold-out line',
    about: 'Lobster Linguine, which is in the first box, and the strawberries have sold out.',
    soldOut: ['RTC-104', 'PL-804'],
    people: [camilleWith({ firstWeeks: [{ holds: 'a sold-out dish' }] })],
  },
  {
    name: 'every row of the bill',
    about:
      'Prices per serving, and a rural box with a dearer protein, frozen food and a discount. Press the bag in My Menu.',
    people: [
      camilleWith({
        home: { street: '75 Chemin du Lac', city: 'Val-David', postalCode: 'J0T 2N0' },
        discount: { code: 'THANKS10', used: 0 },
        firstWeeks: [{ holds: 'some of everything' }],
      }),
    ],
    remoteValues: perServing,
  },
  {
    name: 'ready-to-eat plan',
    about:
      'Camille gets eight ready meals a week, and a meal kit and groceries with the second. See Account, Subscriptions.',
    people: [
      camilleWith({
        plan: 'heatneat_1_8',
        pastOrders: 3,
        firstWeeks: [{}, { holds: 'some of everything' }],
      }),
    ],
    remoteValues: perServing,
  },
  {
    name: 'western province',
    about:
      'Camille cooks for two in Vancouver: another kitchen, two days of transit, other taxes. See Account, Profile.',
    people: [
      camilleWith({
        home: { street: '1820 West 4th Avenue', city: 'Vancouver', postalCode: 'V6J 1M3' },
        plan: 'classic_2_3',
        deliveryDay: 'THURSDAY',
        pastOrders: 3,
      }),
    ],
  },
  {
    name: 'older menu generation',
    about:
      'The first open week comes from the older search index, the later ones from the new. See My Menu.',
    people: [camilleWith({ pastOrders: 3 })],
    menu: { generation: 'older' },
  },
  {
    name: 'large menu',
    about: 'More than 300 products a week, for measuring. See My Menu.',
    people: [camille],
    menu: { size: 'large' },
  },
  {
    name: 'card expired',
    about: 'Camille again, but the card on file is no longer valid.',
    people: [camilleWith({ card: 'expired' })],
  },
  {
    name: 'former subscriber',
    about: 'Camille cancelled her plan a month ago. Her address and card are still on file.',
    people: [camilleWith({ cancelledWeeksAgo: 4, pastOrders: 3, credit: undefined })],
  },
  {
    name: 'back with an expired card',
    about:
      'Camille cancelled her plan half a year ago. Her card has expired since. See Account, Payment.',
    people: [camilleWith({ cancelledWeeksAgo: 26, card: 'expired', credit: undefined })],
  },
  {
    name: 'new social customer',
    about:
      'Nobody has an account yet. Log in with Google or Facebook, or on an iPhone with Apple, to get one.',
    people: [],
  },
  {
    name: 'address not served',
    about:
      'Alex moved to Whitehorse, where nothing is delivered. See the plans, and go on to Delivery.',
    people: [
      {
        ...alex,
        story: { home: { street: '12 Main Street', city: 'Whitehorse', postalCode: 'Y1A 2B5' } },
      },
    ],
  },
];

/**
 * The match is exact, capitals and spaces included. An unknown name gives undefined, which the
 * caller has to handle.
 */
export const findScenario = (name: string): Scenario | undefined =>
  scenarios.find((scenario) => scenario.name === name);
