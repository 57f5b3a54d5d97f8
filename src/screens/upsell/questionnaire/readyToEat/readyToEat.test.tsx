/*
 * Checks the ready-to-eat questions from the arithmetic of meal counts up to the rendered steps.
 * The first tables call the pure count functions directly. The later tests open the questionnaire
 * on a real store, feed it content and plans as actions, and then compare what the screen says
 * with the plan tag that the store would buy. Timers are faked, so a typed count settles when a
 * test moves the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import {
  setPlanPricesError,
  updateNumberOfDaysPerWeek,
  updateNumberOfMealsPerDay,
  updateNumberOfRecipes,
  updateNumberOfServings,
} from '@/state/upsell/actions';
import { weeklyMealCount } from '@/state/upsell/answers';
import { plansArrive } from '@/testing/aPlan';
import { aSelector, continueButton, openQuestion, press, questionArrives } from '../testing';
import { countsAround, countsInSight } from './mealCounts';

/**
 * Doubles as the parent plan given to `openQuestion`, so it has to stay equal to the category
 * title that the questionnaire compares with.
 */
const EAT = 'Ready-to-eat';

/**
 * A ready-to-cook plan always comes along, so a test that expects a `heatneat` tag also shows that
 * the selection stays within its own family. `plansOf(6, 10)` brings `classic_2_4`, `heatneat_1_6`
 * and `heatneat_1_10`.
 */
const plansOf = (...counts: number[]) =>
  plansArrive(['classic_2_4', ...counts.map((count) => `heatneat_1_${count}`)]);

/**
 * The page holds no selector: the counts to choose from come from the plans and not from the
 * content.
 */
const LAST_PAGE = questionArrives('rte-step-5');
/**
 * With five days these answers suggest 2 × 1 × 5 = 10 meals, and with three days 6.
 */
const TWO_PEOPLE_ONE_MEAL = [
  updateNumberOfServings(['hne_people_two']),
  updateNumberOfMealsPerDay(['just_one_meal']),
];

// `void` drops the object that `useFakeTimers` returns, because a hook should return nothing or a
// promise.
beforeEach(() => void jest.useFakeTimers());

// Two people with two meals on five days make 20. The first row is raised to the fewest count, 6,
// and the third, 4 × 3 × 7 = 84, is cut to the most, 36. A code of another question set or a
// missing answer gives no count at all.
test.each([
  ['hne_people_one', 'just_one_meal', 'one_two_days', 6],
  ['hne_people_two', 'both_meals', 'five_days', 20],
  ['hne_people_four', 'all_meals', 'seven_days', 36],
  ['servings_2', 'both_meals', 'five_days', undefined],
  ['hne_people_two', 'both_meals', undefined, undefined],
])('%s, %s and %s come to %s meals', (people, meals, days, count) =>
  expect(
    weeklyMealCount({
      numberOfServings: [people],
      numberOfMealsPerDay: [meals],
      numberOfDaysPerWeek: days ? [days] : [],
    }),
  ).toBe(count),
);

// From 10 to 29 the anchor stands third: 20 gives 16 to 26. Nearer to the lower bound it moves
// forward, as 7 does to the first place. From 30 on it stands fourth or later: 33 has room for one
// step above it, so four go below and the row starts at 33 − 8 = 25. Anchors of 3 and 40 are first
// brought to 6 and 36. An odd anchor gives odd counts.
test.each([
  [3, 6, 16],
  [7, 7, 17],
  [9, 7, 17],
  [10, 6, 16],
  [20, 16, 26],
  [29, 25, 35],
  [30, 24, 34],
  [33, 25, 35],
  [35, 25, 35],
  [40, 26, 36],
])('the counts around %i run from %i to %i', (anchor, first, last) =>
  expect(countsAround(anchor)).toEqual([first, first + 2, first + 4, first + 6, first + 8, last]),
);

// A chosen 13 takes the place of 14, not of 12, because the suggestion itself is never replaced.
// 30 lies beyond the row and replaces the nearest end, 18.
test.each([
  [12, [8, 10, 12, 14, 16, 18]],
  [13, [8, 10, 12, 13, 16, 18]],
  [30, [8, 10, 12, 14, 16, 30]],
])('beside a suggestion of 12, %i meals stand among %j', (chosen, counts) => {
  // The counts from 6 to 36, so nothing is filtered out here and only the replacement is tested.
  const offered = Array.from({ length: 31 }, (_, place) => 6 + place);
  expect(countsInSight(offered, 12, chosen)).toEqual(counts);
});

// Without a flagged option the first one is the default. Taking back the last goal must leave an
// empty answer: if the defaults were chosen again, the visitor could never clear them.
test.each([
  [
    [false, true, true],
    ['b', 'c'],
  ],
  [[false, false, false], ['a']],
])('goals flagged %j begin as %j and may all be taken back', async (flags, goals) => {
  const options = ['a', 'b', 'c'].map((code, at) => ({ code, title: code, isDefault: flags[at] }));
  const { answers } = await openQuestion(1, EAT, [
    questionArrives('rte-step-1', aSelector('checkbox', options)),
  ]);
  expect(answers().goals).toEqual(goals);

  for (const goal of goals) await press('checkbox', goal);
  expect(answers().goals).toEqual([]);
  expect(continueButton()).toBeDisabled();
});

// Three days come to 6 meals and five to 10. Seven come to 14, which has no plan here, so the tag
// stays at the nearest one that is sold, 10.
test('the days complete the count, whose plan is selected and priced', async () => {
  const five = { code: 'five_days', title: 'Five', isDefault: true };
  const { planTag } = await openQuestion(4, EAT, [
    plansOf(6, 10),
    ...TWO_PEOPLE_ONE_MEAL,
    questionArrives('rte-step-4', aSelector('radio', ['three_days', five, 'seven_days'])),
  ]);
  expect(planTag()).toBe('heatneat_1_10');
  expect(screen.getByText('10 servings total at $11.49 each')).toBeOnTheScreen();

  await press('radio', 'seven_days');
  expect(planTag()).toBe('heatneat_1_10');
  await press('radio', 'three_days');
  expect(planTag()).toBe('heatneat_1_6');
});

// Five days suggest 10 meals throughout this group, so another tag shows that a count was set by
// hand or that the days have changed.
describe('the meals a week', () => {
  const TEN = [LAST_PAGE, ...TWO_PEOPLE_ONE_MEAL, updateNumberOfDaysPerWeek(['five_days'])];
  const tiles = () => screen.getAllByTestId('heat-and-eat-step-5-option-selector');

  test('are offered only in counts that have a plan, so the words never differ from the purchase', async () => {
    // The row around 10 is 6, 8, 10, 12, 14, 16, of which 8, 10 and 14 have a plan: three tiles.
    // 21 is sold but out of sight until it is chosen.
    const { planTag, goTo } = await openQuestion(4, EAT, [plansOf(8, 10, 14, 21), ...TEN]);
    await goTo(5);
    // Compares the words and the plan together, since either could change without the other.
    const expectMeals = (count: number) => {
      expect(screen.getByText(`${count} meals per week`)).toBeOnTheScreen();
      expect(planTag()).toBe(`heatneat_1_${count}`);
    };
    expect(tiles()).toHaveLength(3);

    await press('button', 'More meals');
    expectMeals(14);
    await press('radio', '8');
    expectMeals(8);
    expect(screen.getByRole('button', { name: 'Fewer meals' })).toBeDisabled();
    // 19 has no plan. Once the typing has settled, 21 is taken, being 2 away where 14 is 5 away.
    await fireEvent.changeText(screen.getByTestId('meals-per-week-input'), '19');
    await act(async () => jest.advanceTimersByTime(500));
    expectMeals(21);
    expect(screen.getByRole('radio', { name: '10, Suggested for you' })).not.toBeChecked();
  });

  // On a phone a press leaves the focus in the field: it is left later, when the keyboard is put away.
  test.each([
    ['12', 600],
    ['12', 0],
    ['40', 600],
    ['3', 600],
  ])('are those of the tile that is pressed after %s was typed', async (text, wait) => {
    // The typed texts are a count that is sold, once settled and once still waiting for its timer,
    // and one on either side of the range. None of them may win over the tile.
    const { planTag } = await openQuestion(5, EAT, [plansOf(6, 10, 12, 14, 16), ...TEN]);
    const field = screen.getByTestId('meals-per-week-input');
    // The second round presses a tile that is already selected. It must still replace the typed
    // text, although the stored count may not change by it.
    for (const meals of ['14', '14']) {
      await fireEvent.changeText(field, text);
      await act(async () => jest.advanceTimersByTime(wait));
      await press('radio', meals);
      await fireEvent(field, 'blur');
      // Gives a timer left over from the typing the time to fire, which would show as a changed
      // value or a late error message.
      await act(async () => jest.advanceTimersByTime(2_000));
      expect([field.props.value, planTag()]).toEqual([meals, `heatneat_1_${meals}`]);
      expect(screen.queryByText(/^Please select/)).toBeNull();
    }
  });

  test('are taken by “Continue” as they are typed, unless they are refused', async () => {
    // The clock isn't moved in this test, so “Continue” itself has to take up the text that is
    // still waiting.
    const { planTag, goToNext } = await openQuestion(5, EAT, [plansOf(6, 10, 12), ...TEN]);
    const field = screen.getByTestId('meals-per-week-input');
    await fireEvent.changeText(field, '40');
    await fireEvent.press(continueButton());
    expect(screen.getByText('Please select between 6 and 12 recipes')).toBeVisible();
    expect(goToNext).not.toHaveBeenCalled();
    // Not sold: the nearest that is takes its place in sight.
    await fireEvent.changeText(field, '9');
    expect(field.props.value).toBe('10');
    await fireEvent.changeText(field, '6');
    await fireEvent.press(continueButton());
    expect([goToNext.mock.calls.length, planTag()]).toEqual([1, 'heatneat_1_6']);
  });

  test('stay as they were set by hand after going back from a later step', async () => {
    // The count is in the store before the step mounts, as it is after going back. Opening the
    // step must not put the suggested 10 in its place.
    const { planTag } = await openQuestion(5, EAT, [
      plansOf(14, 10),
      ...TEN,
      updateNumberOfRecipes(['14']),
    ]);
    expect(planTag()).toBe('heatneat_1_14');
    expect(screen.getByRole('radio', { name: '14' })).toBeChecked();
    expect(screen.getByRole('radio', { name: '10, Suggested for you' })).not.toBeChecked();
  });

  test('return with the answers that they were set for', async () => {
    // A count set by hand belongs to the answers it was set for. Other answers bring their own
    // suggestion, 6 for three days, and the earlier answers bring back 14.
    const { planTag, happens } = await openQuestion(5, EAT, [plansOf(6, 10, 14), ...TEN]);
    await press('radio', '14');
    await happens(updateNumberOfDaysPerWeek(['three_days']));
    expect(planTag()).toBe('heatneat_1_6');
    await happens(updateNumberOfDaysPerWeek(['five_days']));
    expect(planTag()).toBe('heatneat_1_14');
  });

  test('say when the prices are missing, and take a ready-to-eat plan when they come after all', async () => {
    // The error stands in for the plans, so the step opens without any count to offer. When plans
    // arrive later, the suggested one has to be selected without a press.
    const { planTag, happens } = await openQuestion(5, EAT, [
      setPlanPricesError({ message: 'down' }),
      ...TEN,
    ]);
    expect(screen.getByText('We couldn’t load our plans')).toBeOnTheScreen();
    expect(continueButton()).toBeDisabled();
    await press('button', 'Try again');
    expect(screen.getByLabelText('Loading')).toBeOnTheScreen();

    await happens(plansOf(6, 10));
    expect(planTag()).toBe('heatneat_1_10');
    expect(screen.getByRole('radio', { name: '10, Suggested for you' })).toBeChecked();
    expect(continueButton()).toBeEnabled();
  });
});
