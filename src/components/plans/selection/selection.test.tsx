/*
 * Tests the cards for choosing a plan together with the store, the storage and the hooks behind
 * them. Each test renders through `show`, which brings the store into its starting state first and
 * hands it back, so that a test can let more data arrive later. Chooser joins three lists to one
 * local plan, the way a screen would. The storage outlives a single render, which the badge test
 * relies on and has to prepare for.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { Provider } from 'react-redux';

import { logAnalytics } from '@/services/analytics/logAnalytics';
import { setContentfulContent } from '@/state/cms/actions';
import type { AppAction } from '@/state/contract';
import { PLAN_SOURCES } from '@/state/upsell/constants';
import { selectOwnPlan } from '@/state/upsell/ownPlan';
import { anApiPlan, aPlan, plansArrive } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { L1ProductCards } from './L1ProductCards';
import { MealPlanCardList } from '@/screens/account/planChoice/MealPlanCardList';
import { RecipeCardList, ServingCardList } from '@/screens/account/planChoice/quantityLists';
import { RecommendedMealCard } from './RecommendedMealCard';
import { UseSelectedPlan } from '@/screens/account/planChoice/UseSelectedPlan';

// Jest hoists this above the imports, so the components get the mock too.
jest.mock('@/services/analytics/logAnalytics', () => ({ logAnalytics: jest.fn() }));

/**
 * Family, servings, recipes: 'classic_4_3' is the classic family with 4 servings and 3 recipes.
 * The first test needs the target of each of its presses in this list.
 */
const TAGS = ['classic_2_4', 'classic_2_3', 'classic_4_3', 'family_4_3', 'heatneat_1_6'];
const source = PLAN_SOURCES.profile;

// Done here and not at the end of the test with fake timers, so that a failure there can't leave
// them on for the tests after it.
afterEach(() => void jest.useRealTimers());

/**
 * The actions are dispatched before rendering, so the first render already sees their result.
 */
async function show(element: ReactElement, ...after: AppAction[]) {
  const store = aStore();
  for (const action of after) store.dispatch(action);
  await render(<Provider store={store}>{element}</Provider>);
  return store;
}

/**
 * The text shows the tag of the local plan, which lets a test read the choice without looking into
 * the component's state.
 */
const Chooser = UseSelectedPlan(
  ({ localPlan, ...set }) => (
    <>
      <Text>{localPlan.plan?.planTag}</Text>
      <MealPlanCardList testID="plans" selectedPlan={localPlan} onPress={set.setPlanFromCode} />
      <RecipeCardList
        source={source}
        selectedPlan={localPlan}
        onPress={set.setPlanAfterRecipeChange}
      />
      <ServingCardList
        source={source}
        selectedPlan={localPlan}
        onPress={set.setPlanAfterQuantityChange}
      />
    </>
  ),
  selectOwnPlan,
);

test('a choice is reported, stays on its page and outlasts new prices', async () => {
  const store = await show(<Chooser />, plansArrive(TAGS));
  const stored = store.getState().upsellReducer;
  // The order matters, as each press starts from the plan that the last one left. 3 recipes keep
  // the 2 servings (classic_2_3), 4 servings keep the 3 recipes (classic_4_3), and the other
  // family keeps both numbers (family_4_3).
  for (const [testID, planTag] of [
    ['-recipe-card-3', 'classic_2_3'],
    ['-serving-card-4', 'classic_4_3'],
    ['plans-family', 'family_4_3'],
  ] as const) {
    await fireEvent.press(screen.getByTestId(testID));
    screen.getByText(planTag);
    expect(screen.getByTestId(testID)).toBeChecked();
    expect(logAnalytics).toHaveBeenCalledWith('pressable', 'on-press', planTag, {
      plan_tag: planTag,
    });
  }
  // Compares identity, not content: even an equal copy of the upsell state would fail, so the
  // presses must not have changed that part of the store.
  expect(store.getState().upsellReducer).toBe(stored);

  // The same tags arrive again as a new action. The local choice must win over the plan that the
  // store would suggest.
  await act(async () => void store.dispatch(plansArrive(TAGS)));
  screen.getByText('family_4_3');
});

test('until the plans have come there is nothing to choose', async () => {
  await show(<Chooser />);
  expect(screen.queryAllByRole('radio')).toEqual([]);
  // Chooser holds three lists, and three placeholders are expected in all.
  expect(screen.getAllByRole('progressbar')).toHaveLength(3);
});

test.each([
  ['to a newcomer', undefined, ['2', '10']],
  ['to a subscriber with the hidden size', aPlan('classic_2_5'), ['2', '5', '10']],
])('counts are offered in the order of numbers %s', async (_, plan, counts) => {
  // With this flag the size with 5 recipes is left out for a newcomer, but still offered to a
  // customer who has it.
  const hidden = aPlan('classic_2_5', { planConfig: { showInSubscriptionApp: true } });
  // The chosen plan is classic_4_2. Recipe counts come from the whole family, so 10 is offered
  // although it exists for 2 servings. Serving counts are those that go with 2 recipes: 4 and 12,
  // not 2. Sorted as text, '10' would come before '2' and '12' before '4'.
  const plans = [aPlan('classic_2_10'), hidden, aPlan('classic_12_2'), aPlan('classic_4_2')];
  const offer = {
    selectedPlan: { code: 'classic', plans, plan: plans[2] },
    currentPlan: { plan },
    source,
    onPress: jest.fn(),
  };
  await show(
    <>
      <RecipeCardList {...offer} />
      <ServingCardList {...offer} />
    </>,
  );
  // Reads the number on each card in screen order, so the recipe counts come before the serving
  // counts.
  const shown = screen
    .getAllByRole('radio')
    .map((card) => within(card).getByText(/\d/).children.join(''));
  expect(shown).toEqual([...counts, '4', '12']);
});

test('a plan card shows its benefits without being chosen, and strikes only a higher price', async () => {
  // The benefits take a while to fade out. Fake timers let the test pass that time at once.
  jest.useFakeTimers();
  const onPress = jest.fn();
  const card = { benefits: [{ title: 'Ready in 20 minutes' }], defaultIsExpanded: false, onPress };
  await show(
    <>
      <RecommendedMealCard {...card} testID="sale" originalPrice="12.5" price="9.999" />
      <RecommendedMealCard testID="plain" originalPrice="12.50" price={12.5} />
    </>,
  );
  expect(screen.getByTestId('sale-original-price')).toHaveTextContent('$12.50');
  // 9.999 is cut to two decimals, not rounded up to $10.00.
  expect(screen.getByTestId('sale-price')).toHaveTextContent('$9.99');
  // '12.50' and 12.5 differ in type but give the same formatted price, so nothing is struck
  // through.
  expect(screen.queryByTestId('plain-original-price')).toBeNull();

  expect(screen.queryByText('Ready in 20 minutes')).toBeNull();
  await fireEvent.press(screen.getByText('See benefits'));
  screen.getByText('Ready in 20 minutes');
  await fireEvent.press(within(screen.getByTestId('sale-benefits-button')).getByText('Hide'));
  // Moves past the end of the fading; until then the benefits may still be rendered.
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(screen.queryByText('Ready in 20 minutes')).toBeNull();
  expect(onPress).not.toHaveBeenCalled();
});

describe('the kinds of plans', () => {
  const items = [
    { code: 'Ready-to-eat', title: 'Ready meals' },
    { code: 'Ready-to-cook', title: 'Meal kits' },
  ];
  // Puts the categories where useL1Plans looks for them in the store.
  const categories = setContentfulContent(
    { data: { planL1CategoryCollection: { items } } },
    { contentType: 'planL1CategoryCollection', source: 'index' },
  );

  test('ready meals are offered under their family’s code, once that family is there', async () => {
    const onPress = jest.fn();
    // These plans don't include the ready-meal family, so its category has nothing to offer yet.
    const withoutReadyMeals = plansArrive([anApiPlan()]);
    const cards = <L1ProductCards selectedCode="Ready-to-cook" onPress={onPress} />;
    const store = await show(cards, categories, withoutReadyMeals);
    expect(screen.queryByText('Ready meals')).toBeNull();
    expect(screen.getByRole('radio', { name: /Meal kits/ })).toBeChecked();

    await act(async () => void store.dispatch(plansArrive(TAGS)));
    await fireEvent.press(screen.getByText('Ready meals'));
    // The category's own code is 'Ready-to-eat', but the family's code is what gets reported.
    expect(onPress).toHaveBeenCalledWith('heatneat');
  });

  test('"New" shows until the cards have been closed once', async () => {
    // Cards in earlier tests store the same flag when they unmount, which would hide the badge
    // here.
    await AsyncStorage.clear();
    await show(<L1ProductCards data={items} onPress={jest.fn()} />);
    await screen.findByText('New');
    // Unmounting is what stores the flag, so the second render needs this first.
    await screen.unmount();
    await show(<L1ProductCards data={items} onPress={jest.fn()} />);
    // Waits for a read of the same key, to give the hook time for its own. Otherwise the check
    // could pass just because the badge hadn't appeared yet.
    await act(async () => void (await AsyncStorage.getItem('hasSeenBadge')));
    expect(screen.queryByText('New')).toBeNull();
  });
});
