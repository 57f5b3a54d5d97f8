/*
 * Sends customers back and forth through the sign-up and the reactivation, and checks that their
 * choices survive. The two ways are lists of steps, which one function walks while it returns from
 * each step to those before it. At the end the request for the subscription is compared with the
 * plan and the date that were chosen. Other journeys log in halfway, take a detour over the cart
 * or correct an address.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { plans } from '../../local-service/api/plans/sizes.ts';
import { journey } from '../kit/journey.ts';
import type { Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';
import { choosesStreet } from '../address/form.ts';
import { menuOf } from '../menu/menu.ts';
import { asCustomer, summaryReads } from '../plans/amounts.ts';
import { opensInAccount } from '../subscription/account.ts';
import {
  answerForMealKit,
  answerForReadyToEat,
  chooses,
  chooseReadyToEat,
  continues,
  openQuestionnaire,
  QUESTIONS,
} from './answers.ts';
import {
  choosesDate,
  confirmsDelivery,
  createsAccount,
  givesDelivery,
  logsInOnTheWay,
  savesCard,
  subscribes,
} from './forms.ts';
import { clock, CONTACT, sentTo } from './stepsKit.ts';

/**
 * The same steps are walked in both languages, so this and the questions match either.
 */
const BACK = /^(Back|Retour)$/;

type Tools = Person & { page: Page; service: Service };

/**
 * A step is recognised by what it asks. The rest says how to choose there, what to find on each
 * return, and how to leave it.
 */
interface Step {
  asks: string | RegExp;
  /** Pressed here once, and from then on always found chosen. */
  choice?: RegExp;
  /** In its place, where the choice is not simply pressed. */
  choose?: (tools: Tools) => Promise<void>;
  /** What else stays in sight. */
  shows?: string | RegExp;
  /**
   * Left out where the questionnaire's own button leads on.
   */
  goOn?: (page: Page) => Promise<void>;
}

const FIRST_DATE = '2026-05-13';

/**
 * The date is picked in a calendar and has no radio button or checkbox to find again. That is why
 * this step has "shows" in place of "choice".
 */
const DELIVERY: Step = {
  asks: /^(Your contact information|Vos coordonnées)/,
  async choose({ page, press }) {
    await press(page.getByTestId('selected-subscription-date'));
    await press(page.getByTestId(`delivery-calendar.day_${FIRST_DATE}`));
    await press(/^(Select|Sélectionner)$/);
  },
  shows: /May 13|13 mai/,
  goOn: confirmsDelivery,
};
/**
 * The last step, which is only ever arrived at and never left forwards.
 */
const PAYMENT: Step = { asks: /^(First box total|Total de la première boîte)/ };

/**
 * The choices four, 2 and Classi make up the plan classic_4_2 expected at the end. The first
 * question has no choice and keeps what is suggested.
 */
const KIT: readonly Step[] = [
  { asks: QUESTIONS.kind },
  { asks: QUESTIONS.tastes, choice: /^(Comfort food|Plats réconfort)/ },
  { asks: QUESTIONS.diet, choice: /^(Lots of variety|Beaucoup de variété)/ },
  { asks: QUESTIONS.goals, choice: /^(Eating better|Mieux manger)/ },
  { asks: QUESTIONS.servings, choice: /^(Four|Quatre)/ },
  { asks: QUESTIONS.recipes, choice: /^2\b/ },
  { asks: QUESTIONS.plan, choice: /Classi/ },
  DELIVERY,
  PAYMENT,
];

const READY_MEALS: readonly Step[] = [
  { asks: QUESTIONS.kind },
  { asks: QUESTIONS.readyGoals, choice: /^(Lunches for work|Des lunchs)/ },
  { asks: QUESTIONS.people, choice: /^(Two of us|À deux)/ },
  { asks: QUESTIONS.mealsADay, choice: /^(Lunch and dinner|Dîner et souper)/ },
  { asks: QUESTIONS.days, choice: /^(Three|Trois)/ },
  {
    asks: QUESTIONS.mealsAWeek,
    choice: /^13\b/,
    // Two people, two meals a day and three days come to 12. One press on this button makes it 13,
    // which must be found chosen afterwards, with the 12 still in sight.
    choose: ({ press }) => press(/^(More meals|Plus de repas)$/),
    shows: /^12$/,
  },
  DELIVERY,
  PAYMENT,
];

/**
 * Checks a step without touching it. A choice that had been lost would make this wait in vain, as
 * nothing here presses it again.
 */
async function finds(tools: Tools, { asks, choice, shows }: Step) {
  const { page, sees } = tools;
  await sees(asks);
  if (shows) await sees(shows);
  if (!choice) return;
  const chosen = { name: choice, checked: true };
  await page.getByRole('radio', chosen).or(page.getByRole('checkbox', chosen)).waitFor();
}

const goesOn = (tools: Tools, { goOn }: Step) => (goOn ? goOn(tools.page) : continues(tools));

/** To the last step, and from each on the way one, two and three steps back and on again. */
async function wavers(tools: Tools, way: readonly Step[], arrive: () => Promise<void>) {
  // At place 2, for example, she goes one step back to place 1 and on to 2, then back over 1 to 0,
  // and on over 1 to 2. At place 0 there is nothing to go back to.
  for (const [place, step] of way.entries()) {
    // Compared by identity, so both ways must hold this very object. What has to be done before
    // the delivery page happens here, just once.
    if (step === DELIVERY) await arrive();
    await tools.sees(step.asks);
    if (step.choose) await step.choose(tools);
    else if (step.choice) await chooses(tools, step.choice);
    for (const steps of [1, 2, 3].filter((each) => each <= place)) {
      const earlier = way.slice(place - steps, place);
      // Copied first, because reversing works in place and the same steps are needed in their
      // order below.
      for (const each of [...earlier].reverse()) {
        await tools.press(BACK);
        await finds(tools, each);
      }
      for (const [at, each] of earlier.entries()) {
        await goesOn(tools, each);
        // After the last of the earlier steps comes the one from which she set out.
        await finds(tools, earlier[at + 1] ?? step);
      }
    }
    if (step !== PAYMENT) await goesOn(tools, step);
  }
}

const KNOWN = 'camille@example.com';

/** With a subscription that she has cancelled: to ready meals, or to a meal kit. */
async function logsInAsFormer({ service, logsIn }: Tools, hadReadyMeals: boolean) {
  // In this scenario the plan is still running, so it has to be cancelled before she logs in. The
  // other one starts with a plan already cancelled.
  if (hadReadyMeals) await (await asCustomer(service, KNOWN)).cancels();
  await logsIn(KNOWN);
}
const formerOf = (hadReadyMeals: boolean) => ({
  clock,
  scenario: hadReadyMeals ? 'ready-to-eat plan' : 'former subscriber',
});

/** The plan of the one subscription, and its first date. */
async function bought({ sees, service }: Tools) {
  // The greeting comes after the purchase, so the request is in the log by the time it is read.
  await sees(/^Bon app.tit\s?!/i);
  const [sent, ...others] = await sentTo(service, 'POST', '/api/subscription');
  // Wavering must not lead to a second subscription.
  assert.deepEqual(others, []);
  // Without a request this gives two undefined values and not an exception, so the comparison that
  // follows shows what is missing.
  const { product_id, initial_cycle_date } = Object(sent?.body);
  return [plans.find(({ id }) => id === product_id)?.plan_tag, initial_cycle_date];
}

for (const [who, isReady, start] of [
  ['a newcomer', false, { clock }],
  ['a newcomer', true, { clock, language: 'fr' }],
  ['a former subscriber', false, { ...formerOf(false), language: 'fr' }],
  ['a former subscriber', true, formerOf(true)],
] as const) {
  journey(
    `${who} who wavers signs up for the ${isReady ? 'ready meals' : 'meal kit'} of her choice`,
    start,
    async (tools) => {
      const { page, press, sees } = tools;
      const isNew = who === 'a newcomer';
      if (!isNew) await logsInAsFormer(tools, isReady);
      await openQuestionnaire(tools);
      if (isReady) {
        // The check of the postal code is passed once beforehand, since it is not among the steps.
        // From the first question the way then leads straight to the ready-to-eat ones.
        await chooseReadyToEat(tools);
        await press(BACK);
      }
      // A newcomer needs an account and an address before she can see the delivery page as a step.
      // Giving them leads on to the payment, so she goes one back. A former subscriber has both
      // already.
      await wavers(tools, isReady ? READY_MEALS : KIT, async () => {
        if (!isNew) return;
        await createsAccount(page);
        await givesDelivery(page);
        await sees(PAYMENT.asks);
        await press(BACK);
      });
      if (isNew) await savesCard(page);
      await subscribes(page);
      assert.deepEqual(await bought(tools), [
        isReady ? 'heatneat_1_13' : 'classic_4_2',
        FIRST_DATE,
      ]);
    },
  );
}

for (const [kind, isReady, size, tag] of [
  ['ready meals', true, '12 meals per week', 'heatneat_1_12'],
  ['a meal kit', false, '2 meals for 2 people per week', 'classic_2_2'],
] as const) {
  journey(
    `a former subscriber who turns to ${kind} and wavers`,
    formerOf(!isReady),
    async (tools) => {
      const { page, press, sees, missesSight } = tools;
      const plan = page.getByTestId('reactivation-plan-screen');
      await logsInAsFormer(tools, !isReady);
      await press('Accept offer');
      await opensInAccount(page, 'ReactivationPlanSelection');
      await press(plan.getByRole('radio', { name: isReady ? /Vozu/ : /Ready-to-cook/ }));
      await press('Update');
      await sees(size);
      for (const step of ['ReactivationPlanSelection', 'ReactivationUpdateAddress']) {
        // One step back closes the screen and returns to the summary. Two leave the summary as
        // well, so it is opened anew. Either way the size she chose must still stand there.
        for (const steps of [1, 2]) {
          await opensInAccount(page, step);
          await sees('Cancel');
          for (let back = 1; back <= steps; back += 1) await phoneOf(page).pressBack();
          if (steps === 2) await opensInAccount(page, 'Reactivation');
          await missesSight('Cancel');
          await sees(size);
        }
      }
      await press('Reactivate');
      assert.deepEqual(await bought(tools), [tag, '2026-05-12']);
    },
  );
}

journey(
  'a customer who logs in during the sign-up keeps her weekday, though her plan of then comes last',
  formerOf(false),
  async (tools) => {
    const { page, press, sees, service } = tools;
    const FORMER_PLAN = '/api/user/*/subscription/last-cancelled';
    await openQuestionnaire(tools);
    await answerForMealKit(tools);
    // Her former plan is to come last, after the rest of what the login brings. The delay must be
    // set before she logs in.
    await service.fail({ path: FORMER_PLAN, delay: 1_500 });
    await logsInOnTheWay(page, KNOWN);
    // Only after this late answer does it mean something that the date is still Tuesday.
    await service.answered(FORMER_PLAN);
    await sees('Tuesday (May 12)');
    // One step back leads to the plans and two to the recipes. Each time the same number of steps
    // leads on to the delivery again.
    for (const steps of [1, 2]) {
      for (let back = 1; back <= steps; back += 1) await press(BACK);
      await sees(steps === 1 ? QUESTIONS.plan : QUESTIONS.recipes);
      for (let on = 1; on <= steps; on += 1) await continues(tools);
      await sees('Tuesday (May 12)');
    }
    await confirmsDelivery(page);
    await sees('Tuesday, May 12, 2026');
    await subscribes(page);
    // The plan is the one from her answers, three recipes for two, and not the one she once had.
    assert.deepEqual(await bought(tools), ['zipora_2_3', '2026-05-12']);
  },
);

journey(
  'a former subscriber’s choice stands after the sign-up to which the cart button leads',
  formerOf(false),
  async (tools) => {
    const { page, logsIn, press, sees } = tools;
    // Read twice, before and after the detour, so that any change of plan, discount or price
    // shows.
    const hers = ['Classic', '2 meals for 2 people per week', '(CODE: COMEBACK30)', '$45.06'];
    await logsIn(KNOWN);
    await press('Accept offer');
    await opensInAccount(page, 'ReactivationPlanSelection');
    await press(page.getByTestId('meal-plan-classic'));
    await press(page.getByTestId('plan-recipe-card-2'));
    await press(page.getByTestId('plan-serving-card-2'));
    await sees('2 meals for 2 people per week');
    await press('Update');
    await opensInAccount(page, 'ReactivationUpdateAddress');
    await choosesDate(page, '2026-05-14');
    await press('Update');
    await sees('Thursday');
    await summaryReads(page, ...hers);

    const menu = menuOf(page);
    await menu.opens();
    await press(menu.cards.first());
    // The cart button leads a customer without a subscription into the questionnaire. She closes
    // it without answering, and her choice for the reactivation must not be touched by that.
    await press(page.getByTestId('cart-button'));
    await sees(QUESTIONS.kind);
    await press('Close');
    await opensInAccount(page, 'Reactivation');
    await sees('Thursday');
    await summaryReads(page, ...hers);
    await press('Reactivate');
    assert.deepEqual(await bought(tools), ['classic_2_2', '2026-05-14']);
  },
);

journey(
  'a newcomer to ready meals who corrects a wrong street gets as many as she chose',
  { clock },
  async (tools) => {
    const { page, press, sees } = tools;
    await openQuestionnaire(tools);
    await answerForReadyToEat(tools, { meals: 10 });
    await createsAccount(page);
    // The ten meals were chosen for Montreal, while this street is one where the plan can't be
    // delivered.
    await givesDelivery(page, '12 Robson');
    await sees('This plan isn’t available at your address');
    await press(BACK);
    await sees(CONTACT);
    await press('Change');
    await choosesStreet(page, '4200 Rue Saint-Denis');
    await press('Update');
    // The new address must have been taken over before the delivery is confirmed.
    await sees('Your information has been updated.');
    await confirmsDelivery(page);
    await savesCard(page);
    await summaryReads(page, 'Vozu & Vuz', '10 meals per week');
    await subscribes(page);
    // Only the plan is compared, as this journey chooses no date.
    assert.equal((await bought(tools))[0], 'heatneat_1_10');
  },
);
