/*
 * Buys meals in a browser in each way the table lists, once per seed, and checks that plan, size,
 * weekday and total stay as chosen from page to page. A purchase calls `reads` at the pages it
 * passes, which compares their text with the entry's `wanted` and notes what differs instead of
 * stopping there. The seed sets how long the service's answers take, so each seed brings them in
 * another order. After the confirmation page the order held by the service is compared too, and a
 * single assertion at the end reports everything noted.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { weekdayOf } from '../../local-service/calendar.ts';
import { plans } from '../../local-service/api/plans/sizes.ts';
import { choosesStreet } from '../address/form.ts';
import { journey } from '../kit/journey.ts';
import { PATIENCE, type Person } from '../kit/person.ts';
import type { Service } from '../kit/service.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { asCustomer } from '../plans/amounts.ts';
import { opensInAccount } from '../subscription/account.ts';
import { answerForMealKit, answerForReadyToEat, openQuestionnaire } from './answers.ts';
import {
  choosesDate,
  confirmsDelivery,
  createsAccount,
  entersDelivery,
  logsInOnTheWay,
  PASSWORD,
  savesCard,
  subscribes,
} from './forms.ts';
import { slowsLine } from './slowLine.ts';
import { clock, isSubscribedOnce } from './stepsKit.ts';

/** `ROUNDS=10` for whoever changes what a purchase holds, `SEED=7 ROUNDS=1` to see one again. */
const ROUNDS = Number(process.env.ROUNDS ?? 2);
/**
 * The seeds run from here up to, but not including, `FIRST_SEED + ROUNDS`: with neither variable
 * set, these are 1 and 2.
 */
const FIRST_SEED = Number(process.env.SEED ?? 1);

const KNOWN = 'camille@example.com';

/** What is bought, as somebody reads it. */
interface Purchase {
  plan: string;
  /**
   * Reads '3 meals for 2 people' for meal kits, but just '10 meals' for ready meals, which have no
   * number of people.
   */
  size: string;
  weekday: string;
  /**
   * Compared as text, with dollar sign and cents, so '$89.9' would not match '$89.90'.
   */
  total: string;
}

/**
 * Leads from a plan's code to the name that pages show. `WORDS.plan` is built from the same names,
 * so a plan that is missing here can neither be read from a page nor be named in what was sold.
 * The names go into the pattern unescaped.
 */
const NAMES: Record<string, string> = {
  classic: 'Classic',
  vegetarian: 'Vegetarian',
  zipora: 'Easy Prep',
  lumora: 'Lumora',
  family: 'Family',
  value: 'Value',
  heatneat: 'Vozu & Vuz',
};
/**
 * Group 1 of each pattern holds the fact, and the first match on the page counts. The part about
 * people is optional in `size`, so that '10 meals' is found as well as '3 meals for 2 people'.
 */
const WORDS = {
  plan: new RegExp(`(${Object.values(NAMES).join('|')})`),
  size: /(\d+ meals(?: (?:for|x) \d+ people)?)/,
  weekday: /((?:sun|mon|tues|wednes|thurs|fri|satur)day)/i,
  total: /First box total\s*(\$[\d.]+)/,
};

/** Each page by words that only it has, and what it tells of the purchase. */
const PAGES = {
  account: { words: 'Log in here', tells: ['plan', 'size'] },
  delivery: { words: 'Delivery Day', tells: ['weekday'] },
  payment: { words: 'Subscribe', tells: ['plan', 'size', 'weekday', 'total'] },
  offer: { words: 'Accept offer', tells: ['plan', 'size', 'total'] },
  reactivation: { words: 'Reactivate', tells: ['plan', 'size', 'weekday', 'total'] },
  confirmation: { words: 'Bon Appetit!', tells: ['plan', 'size', 'weekday'] },
} as const;

type Tools = Person & {
  page: Page;
  service: Service;
  /** Takes in what the page tells, once all answers are there. */
  reads: (page: keyof typeof PAGES) => Promise<void>;
};

/**
 * Without `isNew` the buyer is looked up at the service as `KNOWN`; with it, as the account that
 * the sign-up has just made. `buys` ends with the press that orders, since the confirmation page
 * is read for every entry by the loop below.
 */
const WAYS: {
  name: string;
  scenario?: string;
  isNew?: boolean;
  buys: (tools: Tools) => Promise<void>;
  wanted: Purchase;
}[] = [
  {
    name: 'signs up for meal kits',
    isNew: true,
    async buys(tools) {
      const { page, reads } = tools;
      await openQuestionnaire(tools);
      await answerForMealKit(tools, { plan: /Classic/ });
      await reads('account');
      await createsAccount(page);
      await entersDelivery(page);
      // This is a Wednesday, which `wanted` expects on every later page that tells a weekday.
      await choosesDate(page, '2026-05-13');
      await reads('delivery');
      await confirmsDelivery(page);
      await savesCard(page);
      await reads('payment');
      await subscribes(page);
    },
    wanted: {
      plan: 'Classic',
      size: '3 meals for 2 people',
      weekday: 'Wednesday',
      total: '$69.04',
    },
  },
  {
    name: 'signs up for ready meals',
    isNew: true,
    async buys(tools) {
      const { page, reads } = tools;
      await openQuestionnaire(tools);
      await answerForReadyToEat(tools, { meals: 10 });
      await reads('account');
      await createsAccount(page);
      await entersDelivery(page);
      // No date is chosen in this sign-up, so the Sunday in `wanted` is the day that the page
      // offers by itself.
      await reads('delivery');
      await confirmsDelivery(page);
      await savesCard(page);
      await reads('payment');
      await subscribes(page);
    },
    wanted: { plan: 'Vozu & Vuz', size: '10 meals', weekday: 'Sunday', total: '$89.90' },
  },
  {
    name: 'comes back to meal kits, of another plan and on another day',
    scenario: 'former subscriber',
    async buys({ page, logsIn, press, sees, reads }) {
      await logsIn();
      await press('Accept offer');
      await opensInAccount(page, 'ReactivationPlanSelection');
      await press(page.getByTestId('meal-plan-classic'));
      await press(page.getByTestId('plan-recipe-card-2'));
      await press(page.getByTestId('plan-serving-card-2'));
      await sees('2 meals for 2 people per week');
      await press('Update');
      await opensInAccount(page, 'ReactivationUpdateAddress');
      await choosesDate(page, '2026-05-14');
      await reads('delivery');
      await press('Update');
      await reads('reactivation');
      // She leaves with the changes made but nothing ordered. The offer on Home has to tell the
      // new plan, size and total, and accepting it must still lead to them.
      await press('Home');
      await reads('offer');
      await press('Accept offer');
      await press('Reactivate');
    },
    wanted: {
      plan: 'Classic',
      size: '2 meals for 2 people',
      weekday: 'Thursday',
      total: '$45.06',
    },
  },
  {
    name: 'comes back to ready meals',
    scenario: 'ready-to-eat plan',
    async buys({ service, logsIn, press, reads }) {
      // The scenario starts with a running subscription. It is cancelled at the service before the
      // login, so that the app meets her with an offer to come back.
      await (await asCustomer(service, KNOWN)).cancels();
      await logsIn();
      await reads('offer');
      await press('Accept offer');
      await reads('reactivation');
      await press('Reactivate');
    },
    wanted: { plan: 'Vozu & Vuz', size: '8 meals', weekday: 'Tuesday', total: '$115.41' },
  },
  {
    name: 'comes back to ready meals from meal kits',
    scenario: 'former subscriber',
    async buys({ page, logsIn, press, reads }) {
      await logsIn();
      await press('Accept offer');
      await opensInAccount(page, 'ReactivationPlanSelection');
      await press(page.getByRole('radio', { name: /Vozu/ }));
      await press(page.getByTestId('heatneat-counter-add-button'));
      await press('Update');
      await reads('reactivation');
      await press('Reactivate');
    },
    wanted: { plan: 'Vozu & Vuz', size: '13 meals', weekday: 'Tuesday', total: '$168.87' },
  },
  {
    name: 'comes back at another address',
    scenario: 'former subscriber',
    async buys({ page, logsIn, press, sees, reads }) {
      await logsIn();
      await press('Accept offer');
      await opensInAccount(page, 'ReactivationUpdateAddress');
      await choosesStreet(page, '9 Queen');
      await reads('delivery');
      await press('Update');
      await entersCard(page, CARDS.good);
      await press(page.getByTestId('update-payment-info'));
      // No fact in `Purchase` is an address, so `reads` would not notice the old one here. This
      // line is what checks it.
      await sees(/^9 Queen/);
      await reads('reactivation');
      await press('Reactivate');
    },
    wanted: {
      plan: 'Family',
      size: '3 meals for 4 people',
      weekday: 'Tuesday',
      total: '$95.21',
    },
  },
  {
    name: 'logs in on the way through the sign-up',
    scenario: 'former subscriber',
    async buys(tools) {
      const { page, reads } = tools;
      await openQuestionnaire(tools);
      await answerForMealKit(tools);
      await reads('account');
      // After this login neither address nor card is entered: the account already has them. The
      // plan, however, has to remain the one from the questions.
      await logsInOnTheWay(page, KNOWN);
      await reads('delivery');
      await confirmsDelivery(page);
      await reads('payment');
      await subscribes(page);
    },
    wanted: {
      plan: 'Easy Prep',
      size: '3 meals for 2 people',
      weekday: 'Tuesday',
      total: '$63.95',
    },
  },
];

/** How a page, or the service, differs from what is wanted: 'payment: weekday "Sunday"'. */
function differences(
  place: string,
  told: Partial<Purchase>,
  wanted: Purchase,
  facts: readonly (keyof Purchase)[],
): string[] {
  // Only the facts that the place tells are compared, and case is ignored: 'SUNDAY' passes for
  // 'Sunday'. A fact that was not found is undefined, which equals nothing wanted and is therefore
  // reported.
  return facts
    .filter((fact) => told[fact]?.toLowerCase() !== wanted[fact].toLowerCase())
    .map((fact) => `${place}: ${fact} "${told[fact]}" in place of "${wanted[fact]}"`);
}

/**
 * A fact that the text lacks stays undefined, and `reads` takes that as a sign to look again.
 */
const factsIn = (text: string): Partial<Purchase> => ({
  plan: WORDS.plan.exec(text)?.[1],
  // Home writes "3 meals x 4 people".
  size: WORDS.size.exec(text)?.[1]?.replace(' x ', ' for '),
  weekday: WORDS.weekday.exec(text)?.[1],
  total: WORDS.total.exec(text)?.[1],
});

/** What the service was asked for, and what it will charge. */
async function soldTo(
  email: string,
  tools: Person & { page: Page; service: Service },
  password?: string,
): Promise<Partial<Purchase>> {
  // The order holds only the plan's id. The service's own list of plans turns it into code,
  // recipes and portions, from which the same wording is put together as on the pages.
  const { product_id, initial_cycle_date } = await isSubscribedOnce(tools);
  const plan = plans.find(({ id }) => id === product_id);
  const isReady = plan?.code === 'heatneat';
  // Only the first charge is compared. If there is none, the total differs from what is wanted and
  // is reported like any other fact.
  const [charge = ''] = await (await asCustomer(tools.service, email, password)).charges();
  return {
    plan: NAMES[plan?.code ?? ''],
    size: `${plan?.number_of_recipes} meals${isReady ? '' : ` for ${plan?.number_of_portions} people`}`,
    weekday: weekdayOf(String(initial_cycle_date)),
    total: charge,
  };
}

// Seven ways with two seeds each make 14 journeys by default, each registered under a name of its
// own.
for (const { name, scenario, isNew, buys, wanted } of WAYS) {
  for (let seed = FIRST_SEED; seed < FIRST_SEED + ROUNDS; seed += 1) {
    journey(
      `somebody who ${name} gets what she chose (seed ${seed})`,
      { clock, scenario },
      async (person) => {
        const { page, sees } = person;
        // Has to come before `buys`, as only requests made after this are delayed and counted by
        // `rests`.
        const { rests } = await slowsLine(page, seed);
        const wrong: string[] = [];
        // First the page's own words must show, then the line must be at rest. Reading earlier
        // could take in the page before, or figures that an answer still under way is about to
        // replace.
        const reads: Tools['reads'] = async (place) => {
          const { words, tells } = PAGES[place];
          await sees(words);
          await rests();
          const read = async () => factsIn(await page.locator('body').innerText());
          let told = await read();
          // A price may still be awaited.
          const until = Date.now() + PATIENCE;
          // Only a missing fact is waited for. One that is there but wrong ends the loop at once
          // and goes to `differences`, as does whatever is still missing when `PATIENCE` runs out.
          while (tells.some((fact) => !told[fact]) && Date.now() < until) told = await read();
          wrong.push(...differences(place, told, wanted, tells));
        };
        await buys({ ...person, reads });
        await reads('confirmation');
        const sold = isNew
          ? await soldTo('kim@example.com', person, PASSWORD)
          : await soldTo(KNOWN, person);
        // The payment page tells all four facts, so its list serves for the full comparison.
        wrong.push(...differences('sold', sold, wanted, PAGES.payment.tells));
        // The message names the seed, which can be given as `SEED` to repeat the same delays.
        assert.deepEqual(wrong, [], `Seed ${seed}: ${wrong.join('; ')}`);
      },
    );
  }
}
