/*
 * Runs real actions through a fresh store and reads back, through the selectors, which plan a
 * customer is offered. The price list comes first, and the actions of a case follow in the order
 * in which a visitor would cause them, since later answers can replace earlier ones. The sign-up
 * cases combine a former plan, pressed cards, answers and recommendations; the last ones cover
 * former and current subscribers.
 */
import { anApiPlan, aPriceList, aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { readyMealsAreSoldIn } from '@/testing/readyMeals';
import type { AppAction, RootState } from '../contract';
import { setUser } from '../user/actions';
import * as upsell from './actions';
import { selectGonePlan, selectRunningPlan } from './ownPlan';
import { selectSelectedPlan } from './selectedPlan';
import { selectParentPlan } from './signupPlan';

/**
 * Many expectations rest on what is absent here: lumora, a family plan for two, five recipes, and
 * any number of ready meals between 12 and 20. Adding a tag can change which plan a case falls
 * back to.
 */
const TAGS = [
  'classic_2_3',
  'classic_2_4',
  'family_4_3',
  ...[6, 12, 20, 28].map((meals) => `heatneat_1_${meals}`),
];

function after(...actions: readonly AppAction[]): RootState {
  const { dispatch, getState } = aStore();
  for (const action of [plansArrive(TAGS), ...actions]) dispatch(action);
  return getState();
}

const tagIn = (state: RootState) => selectSelectedPlan(state, 'signup').plan?.planTag;
/**
 * A cancelled subscription makes the reducer assemble the catalogue again from the prices that are
 * already there.
 */
const had = (tag: string) =>
  upsell.setPastSubscriptionInfo({ id: 90, state: 'CANCELLED', product: aSubscribedPlan(tag) });
const livesIn = (province: string) => setUser(aUser({ province_code: province }));

describe('the sign-up begins with', () => {
  test.each([
    ['meal kits', 'QC', 'classic_2_3', [], 'Ready-to-cook'],
    ['the ready meals that they had', 'QC', 'heatneat_1_6', [], 'Ready-to-eat'],
    ['meal kits where those aren’t sold', 'ON', 'heatneat_1_6', [], 'Ready-to-cook'],
    [
      'what was pressed',
      'QC',
      'heatneat_1_6',
      [upsell.setParentPlan('Ready-to-cook')],
      'Ready-to-cook',
    ],
  ])('%s', (_, province, tag, pressed, kind) => {
    const state = after(livesIn(province), readyMealsAreSoldIn('QC'), had(tag), ...pressed);
    expect(selectParentPlan(state)).toBe(kind);
  });
});

describe('ready meals in the sign-up', () => {
  const READY_MEALS = upsell.setParentPlan('Ready-to-eat');
  const MEAL_KITS = upsell.setParentPlan('Ready-to-cook');
  const FIVE_DAYS = upsell.updateNumberOfDaysPerWeek(['five_days']);
  const SEVEN_DAYS = upsell.updateNumberOfDaysPerWeek(['seven_days']);
  // Two people with two meals on five days make 2 × 2 × 5 = 20 a week; seven days make 28.
  const TWENTY = [
    upsell.updateNumberOfServings(['hne_people_two']),
    upsell.updateNumberOfMealsPerDay(['both_meals']),
    FIVE_DAYS,
  ];
  const choose = (meals: number) => upsell.updateNumberOfRecipes([String(meals)]);

  // A chosen number is kept under the number suggested at the time. Choosing 12 while 20 is
  // suggested, then seven days, files 12 under 20 and leaves nothing chosen for 28. Five days
  // suggest 20 again, which brings 12 back.
  test.each([
    ['the smallest plan', [], 6],
    ['the plan that they had', [had('heatneat_1_12')], 12],
    ['the plan that the answers suggest', [had('heatneat_1_12'), ...TWENTY], 20],
    ['the chosen number', [...TWENTY, choose(12)], 12],
    ['the same after another press on ready meals', [...TWENTY, READY_MEALS], 20],
    ['the same after a look at meal kits', [...TWENTY, MEAL_KITS, READY_MEALS], 20],
    ['the nearest number that is sold', [choose(18)], 20],
    ['what new answers suggest', [...TWENTY, choose(12), SEVEN_DAYS], 28],
    [
      'the chosen number again, back at the old answers',
      [...TWENTY, choose(12), SEVEN_DAYS, FIVE_DAYS],
      12,
    ],
  ])('are %s', (_, actions, meals) => {
    expect(tagIn(after(READY_MEALS, ...actions))).toBe(`heatneat_1_${meals}`);
  });
});

describe('the meal kit in the sign-up', () => {
  // The price of 1.00 differs on purpose from that of the price list, so that a plan taken
  // straight from a recommendation is noticed.
  const recommended = (...tags: string[]) =>
    upsell.setRecommendedPlans({
      plan: aPriceList(
        ...tags.map((tag) => anApiPlan(tag, { pricing: { price_per_portion: '1.00' } })),
      ),
    });
  const FOR_TWO = upsell.updateNumberOfServings(['servings_2']);
  // The reducer takes the card's first size, and its number of recipes replaces the one pressed
  // before, along with any missed number.
  const press = (tag: string) =>
    upsell.setSelectedPlan({ plans: [anApiPlan(tag)] }, { isGetToKnowYou: true });

  const FOUR = upsell.updateNumberOfRecipes(['4']);
  // With `isOfPlan` the 4 pressed before is remembered as missed while 3 is in use. The next
  // answer restores it, unless a card was pressed in between.
  const goesOnWithThree = upsell.updateNumberOfRecipes(['3'], { isOfPlan: true });
  const OTHER_TASTE = upsell.updateSelectedOptions('quick');
  /** The best one doesn't come with four recipes, and the other one does. */
  const missesFour = [
    FOR_TWO,
    recommended('family_2_3', 'classic_2_3', 'classic_2_4'),
    FOUR,
    goesOnWithThree,
  ];
  // Both rows with another answer end in this reply, so only the press on a card explains why one
  // keeps three recipes and the other returns to four.
  const comesWithFour = recommended('classic_2_3', 'classic_2_4');

  test.each([
    ['the default without recommendations', [], 'classic_2_3'],
    ['the one that they had', [had('family_4_3')], 'family_4_3'],
    ['the default after ready meals', [had('heatneat_1_6')], 'classic_2_3'],
    ['the best one', [FOR_TWO, recommended('classic_2_3', 'classic_2_4')], 'classic_2_3'],
    [
      'the best with the chosen number of recipes',
      [FOR_TWO, recommended('classic_2_3', 'classic_2_4'), upsell.updateNumberOfRecipes(['4'])],
      'classic_2_4',
    ],
    [
      'the chosen type',
      [FOR_TWO, recommended('lumora_2_3', 'classic_2_3'), press('classic_2_3')],
      'classic_2_3',
    ],
    [
      'the pressed type with as many recipes as its card was shown for',
      [...missesFour, press('classic_2_3')],
      'classic_2_3',
    ],
    [
      'the same after another answer',
      [...missesFour, press('classic_2_3'), OTHER_TASTE, comesWithFour],
      'classic_2_3',
    ],
    [
      'one with the missed number, when an answer brings it back before a type is pressed',
      [...missesFour, OTHER_TASTE, comesWithFour],
      'classic_2_4',
    ],
    ['none where the best isn’t sold', [FOR_TWO, recommended('lumora_2_3')], undefined],
  ])('is %s', (_, actions, tag) => {
    // Meal kits are pressed first, so that a former ready-meal plan can't turn the sign-up to the
    // other kind.
    const state = after(upsell.setParentPlan('Ready-to-cook'), ...actions);
    expect(tagIn(state)).toBe(tag);
    // The price list counts, not the price on a card.
    const price = selectSelectedPlan(state, 'signup').plan?.pricing.pricePerPortion;
    // Where no plan is expected, both sides are undefined.
    expect(price).toBe(tag && '11.49');
  });
});

// Upper and lower case don't matter. The heatneat plan is on the price list, yet counts as gone
// because the customer lives outside the province that sells it. When only a size is missing,
// another size of the same type comes before the default.
test.each([
  ['family_4_3', 'family_4_3', undefined],
  ['FAMILY_4_3', 'family_4_3', undefined],
  ['lumora_2_4', 'classic_2_3', 'Lumora'],
  ['heatneat_1_6', 'classic_2_3', 'Vozu & Vuz'],
  // Only the size is gone.
  ['family_2_5', 'family_4_3', 'Family'],
  ['CLASSIC_4_5', 'classic_2_4', 'Classic'],
])('a former subscriber to %s is offered %s, and hears what is gone: %s', (tag, offered, name) => {
  const state = after(livesIn('ON'), readyMealsAreSoldIn('QC'), had(tag));
  expect(selectSelectedPlan(state, 'reactivation').plan?.planTag).toBe(offered);
  expect(selectGonePlan(state)).toBe(name);
});

test('a subscriber hears of no plan that is gone, and has their own', () => {
  const product = aSubscribedPlan('classic_2_4');
  const subscriber = aSubscriber({
    subscriptions: [{ id: 91, state: 'ACTIVE', subscription_type: 'SCHEDULED', product }],
  });
  // The lumora plan would be reported as gone, as in the table above, if the active subscription
  // didn't take precedence.
  const state = after(had('lumora_2_4'), setUser(subscriber));
  expect(selectGonePlan(state)).toBeUndefined();
  expect(selectRunningPlan(state)).toMatchObject({
    code: 'classic',
    plan: { planTag: 'classic_2_4' },
  });
});
