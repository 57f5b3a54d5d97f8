/*
 * Checks that the questionnaire keeps what was answered and that a press on an answer touches
 * nothing else. The first journey answers the questions for both kinds of meals, records them with
 * `readsThrough`, and compares the records after switching from one kind to the other and back.
 * The helpers depend on the page that is open: `goesBackThrough` starts one page after the last
 * question in its list, `readsThrough` on the first question in its own.
 */
import assert from 'node:assert/strict';

import { readValues, type FormValues } from '../kit/formValues.ts';
import { journey, type Tools } from '../kit/journey.ts';
import { sideEffects } from '../subscription/onePress.ts';
import {
  answerForMealKit,
  answers,
  chooses,
  chooseReadyToEat,
  continues,
  openQuestionnaire,
  QUESTIONS,
  READY_MEALS,
} from './answers.ts';
import { clock } from './stepsKit.ts';

const { kind, tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
const { readyGoals, people, mealsADay, days, mealsAWeek } = QUESTIONS;

const KITS = /Ready-to-cook/;

/** What each question holds, from the first of them to the last, which stays open. */
async function readsThrough(tools: Tools, questions: readonly RegExp[]): Promise<FormValues[]> {
  const values: FormValues[] = [];
  for (const question of questions) {
    // The first question is open already, so "Continue" is pressed only from the second one on.
    if (values.length > 0) await continues(tools);
    await tools.sees(question);
    values.push(await readValues(tools.page));
  }
  return values;
}

async function goesBackThrough({ press, sees }: Tools, questions: readonly RegExp[]) {
  // Copied first, because `reverse` changes the array that it is called on.
  for (const question of [...questions].reverse()) {
    await press('Back');
    await sees(question);
  }
}

journey('each kind of meals keeps its own answers in the sign-up', { clock }, async (tools) => {
  const OF_KITS = [tastes, diet, goals, servings, recipes, plan];
  const OF_READY_MEALS = [readyGoals, people, mealsADay, days, mealsAWeek];
  await openQuestionnaire(tools);
  await answerForMealKit(tools, { servings: 4, recipes: 4, plan: /Classic/ });
  await tools.sees('Sign up');
  await goesBackThrough(tools, [kind, ...OF_KITS]);
  await continues(tools);
  const chosen = await readsThrough(tools, OF_KITS);
  // Index 3 is the servings. This makes sure that the record holds the answer given, and not a
  // suggested one, before anything is compared with it.
  assert.ok(Object.values(chosen[3] ?? {}).includes('Four'));

  // The plan is the open page now, so it is left out and the first "Back" leads to the recipes.
  await goesBackThrough(tools, [kind, ...OF_KITS.slice(0, -1)]);
  await chooseReadyToEat(tools);
  await answers(tools, readyGoals);
  await answers(tools, people, /^Two of us/);
  await answers(tools, mealsADay);
  await answers(tools, days);
  await tools.sees(mealsAWeek);
  await goesBackThrough(tools, [kind, ...OF_READY_MEALS.slice(0, -1)]);
  await continues(tools);
  const ready = await readsThrough(tools, OF_READY_MEALS);

  await goesBackThrough(tools, [kind, ...OF_READY_MEALS.slice(0, -1)]);
  await chooses(tools, KITS);
  await continues(tools);
  // The answers about ready meals were given in between, and must have left these as they were.
  assert.deepEqual(await readsThrough(tools, OF_KITS), chosen);
  await goesBackThrough(tools, [kind, ...OF_KITS.slice(0, -1)]);
  await chooses(tools, READY_MEALS);
  await continues(tools);
  assert.deepEqual(await readsThrough(tools, OF_READY_MEALS), ready);
});

journey(
  'in the sign-up, a press changes what it names and nothing else',
  { clock },
  async (tools) => {
    const { page, sees } = tools;
    // A locator is looked up anew at each use, so this one serves every page below.
    const radios = page.getByRole('radio').filter({ visible: true });
    await openQuestionnaire(tools);
    assert.deepEqual(await sideEffects(tools, radios, /^$/), []);
    for (const question of [kind, tastes, diet, goals]) await answers(tools, question);
    for (const question of [servings, recipes, plan]) {
      await sees(question);
      assert.deepEqual(await sideEffects(tools, radios, /^$/), []);
      await continues(tools);
    }
  },
);
