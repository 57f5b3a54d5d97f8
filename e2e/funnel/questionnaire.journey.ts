/*
 * Tests the questionnaire by itself: which plan the answers lead to, what is remembered when one
 * goes back, and what happens when a request fails. Most journeys open it, answer with the helpers
 * of `answers.ts` and stop at or before the sign-up form, so no subscription is made here. Where
 * the answers must reach the service, the recorded request is read. The others look at the layout,
 * at double presses and at the sheet with the week's meals. The clock is fixed, so that dates and
 * weeks are the same in every run.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import {
  answers,
  chooseReadyToEat,
  chooses,
  continueButton,
  continues,
  openQuestionnaire,
  QUESTIONS,
} from './answers.ts';

const clock = '2026-05-04T09:00-04:00';
const RECOMMENDED = '/api/v2/plan/recommended';
const SHEET = 'Enjoy 60+ weekly options';

journey('the answers lead to a plan that comes in the size asked for', { clock }, async (tools) => {
  const { page, service, sees, press, pressTwice } = tools;
  const best = () => page.getByRole('radio', { checked: true });
  await openQuestionnaire(tools);
  await continues(tools);
  // The request checked below names only the family meals as a taste, so this press leaves the
  // quick ones out of the answers.
  await chooses(tools, 'Quick meals');
  await answers(tools, QUESTIONS.tastes, 'Family meals');
  await answers(tools, QUESTIONS.diet);
  // The next question is known by now, and has its suggested answer at once.
  await sees(QUESTIONS.goals);
  await press('Back');
  await sees(QUESTIONS.diet);
  // Both presses together may lead on by one question only. If the second one counted too, the
  // goals would be skipped and the next line would not find them.
  await pressTwice(continueButton(page));
  await answers(tools, QUESTIONS.goals);
  await answers(tools, QUESTIONS.servings, 'Four');

  // Four meals for four people make 16 servings; for two people, further down, they make 8.
  await sees('16 servings total at $9.99 $7.99 each');
  const [asked] = await service.requests(RECOMMENDED);
  // The first request already has the number of servings, so no recommendation was asked for
  // before that answer was given.
  assert.equal(asked?.query.preferences, 'family_meals,eats_everything,save_time,servings_4');
  await continues(tools);
  await best().filter({ hasText: 'Family' }).waitFor();

  // The family plan does not come for two.
  await press('Back');
  await sees(QUESTIONS.recipes);
  await press('Back');
  await answers(tools, QUESTIONS.servings, 'Two');
  await sees('8 servings total at $12.49 $9.99 each');
  await continues(tools);
  await best().filter({ hasText: 'Easy Prep' }).waitFor();

  await answers(tools, QUESTIONS.plan, /Classic/);
  await page.getByLabel(/email/i).waitFor();
  await press('Back');
  await best().filter({ hasText: 'Classic' }).waitFor();

  // A choice stays in any size that it comes in. Where it has none, that is said.
  const changesServings = async (servings: string) => {
    // Has to start on the page with the plans. Two steps back lead to the servings, and the two
    // answers lead to the plans again.
    await press('Back');
    await sees(QUESTIONS.recipes);
    await press('Back');
    await answers(tools, QUESTIONS.servings, servings);
    await answers(tools, QUESTIONS.recipes);
  };
  await changesServings('Four');
  await best().filter({ hasText: 'Classic' }).waitFor();
  // Family comes for four but not for two, so the next change of size takes it away and the page
  // has to say so.
  await chooses(tools, /Family/);
  await changesServings('Two');
  await sees(/^The Family plan doesn’t come in this size/);
});

// In each of these windows, another control of the next page lies under the finger.
for (const window of [
  { width: 360, height: 740 },
  { width: 375, height: 667 },
]) {
  journey(
    `the last question takes a double press for one at ${window.width} by ${window.height}`,
    { scenario: 'newcomer and subscriber', clock, window },
    async (tools) => {
      const { page, sees, pressAtOnce, pressTwice } = tools;
      const { kind, tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
      await openQuestionnaire(tools);
      for (const question of [kind, tastes, diet, goals, servings, recipes]) {
        // Goes on with the answer that is suggested, as none is named.
        await answers(tools, question);
      }
      await sees(plan);
      // A quick press elsewhere on the new page is meant.
      await pressTwice(continueButton(page), { outcome: () => pressAtOnce('Show') });
      await sees('Hide');
      // The second press must not have reached a link on the new page, nor the button that sends
      // the form.
      assert.deepEqual(await phoneOf(page).openedUrls(), []);
      const refused = await page.locator('[aria-invalid=true]').count();
      assert.equal(refused, 0, 'The empty form was sent.');
    },
  );
}

journey(
  'a question or the recommendations that fail can be asked for again',
  { clock },
  async (tools) => {
    const { page, service, press, sees } = tools;
    // It is asked for ahead of its turn, and once more then.
    await service.fail({
      path: '/content/*',
      containing: 'know-you-step-2',
      status: 400,
      times: 2,
    });
    // A successful answer without a page in it. It has to be treated like a refusal, with the same
    // message and the same way out.
    const noPage = { data: { dynamicPageCollection: { items: [] } } };
    await service.fail({
      path: '/content/*',
      containing: 'know-you-step-3',
      body: noPage,
      times: 1,
    });
    // The app doesn't repeat a request by itself after a 400, so one such answer is enough to
    // bring up the message.
    await service.fail({ path: RECOMMENDED, status: 400, times: 1 });
    await openQuestionnaire(tools);
    await continues(tools);
    await answers(tools, QUESTIONS.tastes);

    for (const question of [QUESTIONS.diet, QUESTIONS.goals]) {
      await sees('We couldn’t load this question');
      // Without a question to answer, "Continue" must not lead past it.
      assert.ok(await continueButton(page).isDisabled());
      await press('Try again');
      await answers(tools, question);
    }
    await answers(tools, QUESTIONS.servings);

    await sees('We couldn’t load our plans');
    assert.ok(await continueButton(page).isDisabled());
    await press('Try again');
    await answers(tools, QUESTIONS.recipes);
    await sees(QUESTIONS.plan);
  },
);

journey(
  'the week’s meals peek out, open their pages and lead to the menu',
  { clock },
  async (tools) => {
    const { page, service, press, sees, missesSight } = tools;
    // The meals are asked for again when the visitor's first delivery date becomes known.
    await service.answered('/api/homepage');
    await openQuestionnaire(tools);
    // Has no `times`, so it lasts until the faults are deleted below. That must happen before "Try
    // again" is pressed, or the meals would fail again.
    await service.fail({ path: '/api/v2/search/products/3MKPlanClassic', status: 400 });
    await continues(tools);
    await sees('We couldn’t load this week’s meals.');
    await service.control('DELETE', 'faults');
    await press('Try again');

    const sheet = page.getByRole('dialog', { name: SHEET });
    await press(sheet.getByRole('link').nth(1));
    await sees('Ingredients');
    // A meal opened from the sign-up can be read about but not added to a box. "Ingredients" is
    // awaited first, so the page is there when the buttons are counted.
    assert.equal(await page.getByRole('button', { name: /^Add/ }).count(), 0);
    await phoneOf(page).pressBack();
    // At once: the sheet was out of sight for a while, but is as it was.
    await phoneOf(page).pressBack();
    await missesSight(SHEET);
    await press('See this week’s menu');
    await page.getByTestId('bottom-sheet__backdrop').waitFor();
    // The wheel scrolls what lies under the pointer, so the pointer is put on the row of meals
    // first. The long way to the right brings its end into sight.
    await sheet.getByRole('link').nth(1).hover();
    await page.mouse.wheel(5_000, 0);
    await press('See More');
    await page.getByRole('tab', { name: /Menu/, selected: true }).waitFor();
  },
);

journey(
  'the ready meals of a week follow the answers, then the counter',
  { clock, language: 'fr' },
  async (tools) => {
    const { page, press, sees } = tools;
    await openQuestionnaire(tools);
    await chooseReadyToEat(tools);
    await answers(tools, QUESTIONS.readyGoals);
    await answers(tools, QUESTIONS.people, 'À deux');
    await answers(tools, QUESTIONS.mealsADay, 'Dîner et souper');
    // Two people with two meals a day make 20 portions over five days, the number that stands
    // until another is chosen.
    await sees(/^20 portions à 12,99\s\$/);
    await answers(tools, QUESTIONS.days, 'Trois');

    // 2 people × 2 meals × 3 days = 12. The counter then adds one, a number to which no set of
    // answers led.
    await sees('12 repas par semaine');
    await press('Plus de repas');
    await sees('13 repas par semaine');
    // 13 × $12.99, less the $40 of the campaign; delivery is free.
    await sees(/^128,87\s\$$/);

    await continues(tools);
    await page.getByLabel(/courriel/i).waitFor();
    await press('Retour');
    // Coming back must show the 13 of the counter, not the 12 worked out from the answers.
    await sees('13 repas par semaine');
  },
);

journey(
  'what a phone scrolls into sight above its keyboard stands above “Continue” too',
  { clock, window: { width: 390, height: 400 } },
  async (tools) => {
    const { page } = tools;
    await openQuestionnaire(tools);
    // The last answer is the one nearest to the button at the bottom of this low window.
    const answer = page.getByRole('radio').last();
    // As a phone does, which scrolls no further than it must.
    await answer.evaluate((card) => card.scrollIntoView({ block: 'nearest' }));
    // `boundingBox()` gives null for an element that isn't visible, and then the journey fails
    // here with no sizes to compare.
    const { y, height } = (await answer.boundingBox()) ?? assert.fail();
    const button = (await continueButton(page).boundingBox()) ?? assert.fail();
    // The lower edge of the answer has to lie above the upper edge of the button. An answer at 200
    // that is 80 high ends at 280, so the button must begin further down.
    assert.ok(
      y + height < button.y,
      `It ends at ${y + height}, and the button begins at ${button.y}.`,
    );
  },
);

journey(
  'a number of ready meals that is typed ends with the tile pressed after it, and counts at “Continue”',
  { clock },
  async (tools) => {
    const { page, sees } = tools;
    const { readyGoals, people, mealsADay, days, mealsAWeek } = QUESTIONS;
    const field = page.getByTestId('meals-per-week-input');
    const isRefused = () => sees('Please select between 6 and 36 recipes');
    await openQuestionnaire(tools);
    await chooseReadyToEat(tools);
    for (const question of [readyGoals, people, mealsADay, days]) await answers(tools, question);
    await sees(mealsAWeek);
    // One number above the range and one below it.
    for (const number of ['40', '3']) {
      await field.fill(number);
      await isRefused();
      await chooses(tools, '14');
      // By then it would have been corrected.
      await page.clock.runFor(2_000);
      await sees('14 meals per week');
      assert.equal(await field.inputValue(), '14');
    }

    // A number without a tile takes the place of none.
    await chooses(tools, '8');
    await field.fill('9');
    await sees('9 meals per week');
    // The tile of 8 was pressed before the 9 was typed, and has to work again though it was the
    // last one pressed.
    await chooses(tools, '8');
    await sees('8 meals per week');

    // No tile is pressed this time. "Continue" itself must check the typed number: 40 keeps her on
    // the page, and 12 is taken along to the sign-up.
    await field.fill('40');
    await continues(tools);
    await isRefused();
    await field.fill('12');
    await continues(tools);
    await sees('Sign up');
    await sees(/12 meals/);
  },
);
