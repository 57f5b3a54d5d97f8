/*
 * Runs the meal kit questions through the store and the screen together. openQuestion opens a step
 * with a list of actions already applied; after that, happens sends later ones, press answers, and
 * goTo changes the step. The checks compare three things that can differ: the stored answers, the
 * tag of the plan that would be bought, and what is on the screen. Plan tags read as type,
 * servings and recipes, so classic_2_3 is classic for two with three recipes. The order of the
 * actions often is the case being tested.
 */
import { screen } from '@testing-library/react-native';

import { logAnalytics } from '@/services/analytics/logAnalytics';
import type { PlanCard } from '@/services/content';
import { setContentfulContent } from '@/state/cms/actions';
import {
  fetchRecommendedPlans,
  setRecommendedPlans,
  setRecommendedPlansError,
  setSelectedPlan,
  updateDietaryGoals,
  updateNumberOfRecipes,
  updateNumberOfServings,
  updateSelectedOptions,
} from '@/state/upsell/actions';
import type { ApiPlan } from '@/state/upsell/types';
import { anApiPlan, aPriceList, plansArrive } from '@/testing/aPlan';
import {
  aSelector,
  contentArrives,
  continueButton,
  openQuestion,
  press,
  questionArrives,
} from '../testing';

// Replaced by a mock so that the reported presses can be checked.
jest.mock('@/services/analytics/logAnalytics', () => ({ logAnalytics: jest.fn() }));

// The sheet of meals opens, and the benefits fade, by timers.
beforeEach(() => void jest.useFakeTimers());

const COOK = 'Ready-to-cook';

/**
 * Without a discounted price the field is undefined, which is the case of a plan at its regular
 * price.
 */
const priced = (tag: string, regular: string, discounted?: string) =>
  anApiPlan(tag, {
    pricing: { price_per_portion: regular, discounted_price_per_portion: discounted },
  });

/** The best type first. */
const recommended = (...plans: (ApiPlan | string)[]) =>
  setRecommendedPlans({ plan: aPriceList(...plans) });

/**
 * Sends the same action and flag as a press on a card of step six, to stand for a choice made on
 * an earlier visit.
 */
const pressed = (tag: string) =>
  setSelectedPlan({ plans: [anApiPlan(tag)] }, { isGetToKnowYou: true });

/**
 * One word serves as id and type, which lets a card match the plans whose tag begins with it. The
 * fields come last and can replace any default.
 */
const aCard = (planId: string, fields?: PlanCard): PlanCard => ({
  planId,
  planType: planId,
  planTitle: `Card ${planId}`,
  ...fields,
});

const cardsArrive = (...items: PlanCard[]) =>
  setContentfulContent(
    { data: { planPageCollection: { items: [{ plansContainerCollection: { items } }] } } },
    { contentType: 'planCardCollection', source: 'index' },
  );

/**
 * Brings a classic card that names its most popular size; the code is a plan tag, such as
 * classic_2_4.
 */
const favourite = (code: string) => cardsArrive(aCard('classic', { favoritePlanSize: { code } }));

/**
 * Lists more counts than most cases offer, so a count missing from the screen was left out because
 * of the plans.
 */
const RECIPES = questionArrives('step-5', aSelector('radio', ['2', '3', '4', '5']));
const FOR_TWO = updateNumberOfServings(['servings_2']);

test('another kind of plan begins with its first size, and who comes back finds her answers', async () => {
  const categories = [COOK, 'Ready-to-eat'].map((code) => ({ code, title: code }));
  const { answers, planTag, happens } = await openQuestion(0, COOK, [
    plansArrive(['classic_2_3', 'heatneat_1_6', 'heatneat_1_8']),
    contentArrives('getting-to-know-you-rte-step-0', {
      planPageCollection: { items: [{ parentPlanCategoryCollection: { items: categories } }] },
    }),
    updateSelectedOptions('quick'),
    updateDietaryGoals('save_time'),
    FOR_TWO,
  ]);

  // Answers given for one kind must not show up in the other: the goals and servings set above are
  // gone here, and return on switching back.
  await press('radio', /Ready-to-eat/);

  expect(screen.getByRole('radio', { name: /Ready-to-eat/ })).toBeChecked();
  // Two sizes of this kind arrived, with 6 and 8 recipes; the first of them is taken.
  expect(planTag()).toBe('heatneat_1_6');
  expect(answers()).toMatchObject({ goals: [], numberOfServings: [] });

  await happens(updateNumberOfServings(['hne_people_two']));
  await press('radio', /Ready-to-cook/);
  const answered = { meal_preferences: ['quick'], goals: ['save_time'] };
  expect(answers()).toMatchObject({ ...answered, numberOfServings: ['servings_2'] });
  await press('radio', /Ready-to-eat/);
  expect(answers().numberOfServings).toEqual(['hne_people_two']);
});

test.each([
  [1, 'meal_preferences'],
  [2, 'dietary_prefs'],
  [3, 'goals'],
] as const)(
  'question %i suggests its first answer, and whoever takes all back is left without one',
  async (step, question) => {
    const { answers, goTo, happens } = await openQuestion(step, COOK, []);
    await happens(questionArrives(`step-${step}`, aSelector('checkbox', ['first', 'second'])));
    await press('checkbox', 'second');
    // The first answer was already suggested when the content arrived, so one press on the second
    // makes two.
    expect(answers()[question]).toEqual(['first', 'second']);
    expect(logAnalytics).toHaveBeenLastCalledWith('pressable', 'on-press', 'second');

    // A second press on a checkbox takes the answer back. The empty list must stay empty while the
    // question is open, or nobody could clear it.
    await press('checkbox', 'first');
    await press('checkbox', 'second');
    expect(answers()[question]).toEqual([]);
    expect(continueButton()).toBeDisabled();

    // Leaving and coming back suggests the first answer again, as the list was left empty.
    await goTo(0);
    await goTo(step);
    expect(answers()[question]).toEqual(['first']);
    expect(continueButton()).toBeEnabled();
  },
);

test.each([
  [COOK, 'getting-to-know-you-step'],
  ['Ready-to-eat', 'getting-to-know-you-rte-step'],
] as const)('%s: every question is read ahead, and once', async (kind, page) => {
  const { askedPages, goTo } = await openQuestion(2, kind, []);
  await goTo(3);
  // Sorted because the order of the requests does not matter. The lists must be equally long, so a
  // page asked twice would fail here even though step 3 was opened after step 2.
  expect(askedPages().sort()).toEqual(
    [1, 2, 3, 4, 5].map((question) => `getting-to-know-you-${page}-${question}`),
  );
});

test('the servings have one answer with its own word', async () => {
  const four = { code: 'servings_4', title: 'Four', reinforcementMessage: 'A full table' };
  const { answers } = await openQuestion(4, COOK, [
    questionArrives('step-4', aSelector('radio', ['servings_2', four])),
  ]);
  // No tile has been pressed yet: the first option is stored as the default.
  expect(answers().numberOfServings).toEqual(['servings_2']);
  expect(screen.getByText('No commitments')).toBeOnTheScreen();

  await press('radio', 'Four');
  expect(answers().numberOfServings).toEqual(['servings_4']);
  expect(screen.getByText('A full table')).toBeOnTheScreen();
});

describe('the recipes a week', () => {
  // Throws unless exactly one radio button is checked, so each use also proves that the selection
  // is single.
  const chosen = () => screen.getByRole('radio', { checked: true });

  // Each row gives the popular plan, the earlier answer and the count expected. Classic, the best
  // type, comes with 3 and 4 for two, and the 5 of the value plan does not count. An earlier 5
  // therefore becomes 4, which is one away, and not 3, which is two away.
  test.each([
    ['the most popular count', 'classic_2_4', [], '4'],
    ['the first, when the popular one is not offered', 'classic_2_5', [], '3'],
    ['an earlier answer', 'classic_2_4', ['3'], '3'],
    ['the nearest to an earlier answer that is no longer offered', 'classic_2_3', ['5'], '4'],
  ])('begin with %s', async (_, popular, earlier, count) => {
    const { answers, planTag } = await openQuestion(5, COOK, [
      RECIPES,
      FOR_TWO,
      favourite(popular),
      updateNumberOfRecipes(earlier),
      recommended('classic_2_3', 'classic_2_4', 'value_2_5'),
    ]);
    expect(chosen()).toHaveTextContent(count);
    // Only a press is an answer.
    expect(answers().numberOfRecipes).toEqual(earlier);
    // The plan follows the selected tile even though the stored answer stayed as it was.
    expect(planTag()).toBe(`classic_2_${count}`);
    expect(screen.getAllByRole('radio')).toHaveLength(2);
    // The star stays on 4 in the third row, where 3 is selected; in the last row 3 is the popular
    // count, so no such label exists for 4.
    expect(screen.queryAllByLabelText('4, Most popular')).toHaveLength(
      popular === 'classic_2_4' ? 1 : 0,
    );
  });

  test('move on to the popular count when that is known last, but not from an answer', async () => {
    const early = [RECIPES, FOR_TWO, recommended('classic_2_3', 'classic_2_4', 'classic_2_5')];
    const { planTag, happens } = await openQuestion(5, COOK, early);
    expect(chosen()).toHaveTextContent('3');
    // Nobody has pressed a count so far, so the late news may still move the selection from 3 to
    // 4.
    await happens(favourite('classic_2_4'));
    expect(chosen()).toHaveTextContent('4');
    expect(planTag()).toBe('classic_2_4');
    // From here on 3 is an answer. The count of 5 is offered too, so the selection could move
    // there, but must not.
    await press('radio', '3');
    await happens(favourite('classic_2_5'));
    expect(chosen()).toHaveTextContent('3');
  });

  test('are priced for the chosen servings, whichever size the service names first', async () => {
    const { planTag } = await openQuestion(5, COOK, [
      RECIPES,
      FOR_TWO,
      recommended(
        priced('classic_4_3', '9.00'),
        priced('classic_4_5', '8.00'),
        priced('classic_2_3', '12.00', '9.60'),
        priced('classic_2_4', '11.00', '11.00'),
      ),
    ]);
    // 2 servings of 3 recipes make 6. The sizes for four come first in the list and would give 12
    // at $9.00.
    expect(screen.getByText('6 servings total at $12.00 $9.60 each')).toBeOnTheScreen();
    expect(screen.getByText('$12.00')).toHaveStyle({ textDecorationLine: 'line-through' });
    // Five recipes are offered for four people alone, so the page's 5 is hidden for two.
    expect(screen.queryByRole('radio', { name: '5' })).toBeNull();

    await press('radio', '4');
    // Regular and discounted price are both $11.00 here, so the price appears once and is not
    // struck through.
    expect(screen.getByText('8 servings total at $11.00 each')).toBeOnTheScreen();
    expect(screen.getByText('$11.00')).not.toHaveStyle({ textDecorationLine: 'line-through' });
    expect(planTag()).toBe('classic_2_4');
  });

  test('pass over a type that does not come for two, and one that has no card', async () => {
    // Family is recommended first but comes for four, and value has no card. That leaves classic,
    // the last in the list.
    const { goToNext, planTag } = await openQuestion(5, COOK, [
      RECIPES,
      FOR_TWO,
      cardsArrive(aCard('family'), aCard('classic')),
      recommended('family_4_2', 'value_2_2', 'classic_2_3'),
    ]);
    await press('button', 'Continue');
    expect(planTag()).toBe('classic_2_3');
    // The next screen gets the type and the card, with the plan of the chosen size as its plans.
    expect(goToNext).toHaveBeenCalledWith('classic', [
      { ...aCard('classic'), plans: [anApiPlan('classic_2_3')] },
    ]);
  });

  test.each([
    ['failed', setRecommendedPlansError({ message: 'down' }), 'We couldn’t load our plans'],
    ['came back empty', setRecommendedPlans({}), 'We found no plan for these answers'],
  ])(
    'say that the recommendations %s, and never use those of earlier answers',
    async (_, end, words) => {
      // The fetch comes after a finished recommendation that matched the answers, so a plan is at
      // hand that must not be used while the new one is loading.
      const { happens, reloadRecommendedPlans } = await openQuestion(5, COOK, [
        RECIPES,
        FOR_TWO,
        updateNumberOfRecipes(['3']),
        recommended('classic_2_3'),
        fetchRecommendedPlans({}),
      ]);
      expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
      expect(continueButton()).toBeDisabled();

      await happens(end);
      expect(screen.getByText(words)).toBeOnTheScreen();
      expect(continueButton()).toBeDisabled();
      await press('button', 'Try again');
      expect(reloadRecommendedPlans).toHaveBeenCalledTimes(1);

      // Recovers without another visit to the step: the new plans alone enable the button.
      await happens(recommended('vegetarian_2_3'));
      expect(continueButton()).toBeEnabled();
    },
  );
});

describe('the recommended plans', () => {
  // Four types in order of rank, one more than the page shows, so that zipora falls outside unless
  // something holds it.
  const TYPES = ['lumora', 'classic', 'value', 'zipora'];
  const answered = [
    updateNumberOfServings(['servings_4']),
    updateNumberOfRecipes(['3']),
    cardsArrive(...TYPES.map((type) => aCard(type))),
  ];

  test('are three at most, of which the best is selected until another is pressed', async () => {
    const { planTag } = await openQuestion(6, COOK, [
      ...answered,
      recommended(...TYPES.map((type) => `${type}_4_3`)),
    ]);
    expect(screen.getAllByRole('radio')).toHaveLength(3);
    // The words of the divider, which needs a second card to appear.
    expect(screen.getByText('other great plans')).toBeOnTheScreen();
    expect(planTag()).toBe('lumora_4_3');

    await press('radio', /Card value/);
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/Card value/);
    expect(planTag()).toBe('value_4_3');
  });

  test('hold the one that was chosen before, though three others suit the answers better', async () => {
    // Zipora was chosen for 2 servings and 4 recipes, while the answers ask for 4 and 3. The type
    // is kept and the size follows the answers: zipora_4_3.
    const { planTag } = await openQuestion(6, COOK, [
      ...answered,
      pressed('zipora_2_4'),
      recommended(...TYPES.map((type) => `${type}_4_3`)),
    ]);
    expect(screen.getAllByRole('radio')).toHaveLength(3);
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/Card zipora/);
    expect(planTag()).toBe('zipora_4_3');

    // It is still there for who has looked at another.
    await press('radio', /Card lumora/);
    // After the press on lumora the store no longer names zipora; it is still listed because the
    // page remembers the choice it opened with.
    await press('radio', /Card zipora/);
    expect(planTag()).toBe('zipora_4_3');
  });

  test('give way to the vegetarian one for who has said since that they eat no meat', async () => {
    const { planTag } = await openQuestion(5, COOK, [
      ...answered,
      RECIPES,
      cardsArrive(aCard('vegetarian'), aCard('classic')),
      pressed('classic_4_3'),
      recommended('vegetarian_4_3', 'classic_4_3', 'classic_4_5'),
    ]);
    expect(planTag()).toBe('vegetarian_4_3');
    // Five recipes come with classic alone, so the count goes away along with the earlier choice.
    expect(screen.queryByRole('radio', { name: /^5/ })).toBeNull();
  });

  test('keep the size of whoever comes back after the prices were read again', async () => {
    // The smaller classic_2_3 stands before classic_4_3 in both lists, so taking the first size of
    // the type would lose the four servings.
    const { planTag } = await openQuestion(6, COOK, [
      ...answered,
      pressed('classic_4_3'),
      plansArrive(['classic_2_3', 'classic_4_3']),
      recommended('lumora_4_3', 'classic_2_3', 'classic_4_3'),
    ]);
    expect(planTag()).toBe('classic_4_3');
  });

  test('stay chosen in another size, also when the servings are asked again', async () => {
    const { planTag, goTo } = await openQuestion(6, COOK, [
      ...answered,
      RECIPES,
      recommended('lumora_4_3', 'lumora_4_4', priced('classic_4_3', '9.00'), 'classic_4_4'),
    ]);
    await press('radio', /Card classic/);
    await goTo(5);
    expect(planTag()).toBe('classic_4_3');
    // 4 servings of 3 recipes make 12, at the price of classic and not of lumora, the best type.
    expect(screen.getByText('12 servings total at $9.00 each')).toBeOnTheScreen();
    await press('radio', '4');
    await goTo(6);
    expect(planTag()).toBe('classic_4_4');

    // The servings are opened and left without a press, which must not reset the type or the 4
    // recipes.
    await goTo(4);
    await goTo(5);
    expect(planTag()).toBe('classic_4_4');
  });

  test('go by their own names when the plan cards never arrived', async () => {
    const { planTag } = await openQuestion(6, COOK, [
      FOR_TWO,
      updateNumberOfRecipes(['3']),
      recommended('classic_2_3'),
    ]);
    // No price is given in this test, so $11.49 is the one that anApiPlan fills in, and the name
    // is made from the type.
    expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(/Classic.*\$11\.49/);
    // A single card has nothing to be divided from.
    expect(screen.queryByText('other great plans')).toBeNull();
    expect(planTag()).toBe('classic_2_3');
  });
});
