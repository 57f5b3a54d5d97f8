import type { Page } from 'playwright-core';

import type { Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';

type Tools = Person & { page: Page };
type Words = string | RegExp;

/** Each question as it reads in either language. */
export const QUESTIONS = {
  kind: /^(How do you like your dinners|Comment aimez-vous vos soupers)/,
  tastes: /^(What do you feel like eating|Qu’avez-vous envie de manger)/,
  diet: /^(How do you eat|Comment mangez-vous)/,
  goals: /^(What would make your week easier|Qu’est-ce qui allégerait)/,
  servings: /^(How many of you are there|Combien serez-vous à table)/,
  recipes: /^(How many evenings a week|Combien de soirs par semaine)/,
  plan: /^(Choose the plan that's right|Choisissez le plan qui vous convient)/,
  readyGoals: /^(What are you after|Que cherchez-vous)/,
  people: /^(Who eats with you|Qui mange avec vous)/,
  mealsADay: /^(Which meals can we cook|Quels repas pouvons-nous cuisiner)/,
  days: /^(On how many days|Combien de jours)/,
  mealsAWeek: /^(This many meals a week|Autant de repas par semaine)/,
};

export const READY_MEALS = /Vozu & Vuz|Prêt-à-manger/;

/** From wherever the app stands, once it has started. */
export async function openQuestionnaire({ page, sees }: Tools) {
  await page.getByRole('tab').first().waitFor();
  // Nobody is quicker than the app, which signs a newcomer in as a guest. The service refuses others.
  await phoneOf(page).keeps('isAnonymous');
  await phoneOf(page).opens('Upsell');
  await sees(QUESTIONS.kind);
}

export const continueButton = (page: Page) => page.getByTestId('get-to-know-you-continue');

export const continues = ({ page, press }: Tools) => press(continueButton(page));

/** Presses the answer, or the plan's card, whose name holds these words. */
export const chooses = ({ page, press }: Tools, name: Words) =>
  press(page.getByRole('radio', { name }).or(page.getByRole('checkbox', { name })));

/** Waits for the question, gives this answer besides or instead of the suggested one, and goes on. */
export async function answers(tools: Tools, question: RegExp, answer?: Words) {
  await tools.sees(question);
  if (answer) await chooses(tools, answer);
  await continues(tools);
}

interface MealKitAnswers {
  isVegetarian?: boolean;
  servings?: 2 | 4;
  recipes?: 2 | 3 | 4 | 5;
  /** One of the three cards, as /Classi/. */
  plan?: Words;
}

/** From the first page until the questionnaire is left: Easy Prep, three recipes for two, unless told otherwise. */
export async function answerForMealKit(tools: Tools, given: MealKitAnswers = {}) {
  const { isVegetarian, servings = 2, recipes = 3, plan } = given;
  await answers(tools, QUESTIONS.kind);
  await answers(tools, QUESTIONS.tastes);
  await answers(tools, QUESTIONS.diet, isVegetarian ? /^V.g.tari/ : undefined);
  await answers(tools, QUESTIONS.goals);
  await answers(tools, QUESTIONS.servings, servings === 2 ? /^(Two|Deux)$/ : /^(Four|Quatre)$/);
  await answers(tools, QUESTIONS.recipes, new RegExp(`^${recipes}\\b`));
  if (!isVegetarian) await answers(tools, QUESTIONS.plan, plan);
}

/** From the first page through the check of the postal code, to the first ready-to-eat question. */
export async function chooseReadyToEat(tools: Tools, postalCode = 'H2J2L1') {
  const { page, press, sees, types } = tools;
  await answers(tools, QUESTIONS.kind, READY_MEALS);
  await types(/^(Postal code|Code postal)/, postalCode);
  await sees(/^(Good news|Bonne nouvelle)/);
  await press(page.getByTestId('availability-continue'));
  await sees(QUESTIONS.readyGoals);
}

/** From the first page until the questionnaire is left. The suggested answers come to six meals. */
export async function answerForReadyToEat(
  tools: Tools,
  { postalCode, meals }: { postalCode?: string; meals?: 8 | 10 | 12 | 14 | 16 } = {},
) {
  await chooseReadyToEat(tools, postalCode);
  await answers(tools, QUESTIONS.readyGoals);
  await answers(tools, QUESTIONS.people);
  await answers(tools, QUESTIONS.mealsADay);
  await answers(tools, QUESTIONS.days);
  await answers(tools, QUESTIONS.mealsAWeek, meals && new RegExp(`^${meals}$`));
}
