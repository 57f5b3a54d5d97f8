/*
 * Checks the catalogue from the assembled families down to the texts shown for one plan. Most
 * cases share one price list and one set of cards, which disagree on purpose: some priced sizes
 * have no card, and some sizes on cards have no price or are switched off. The remaining tests
 * call the size selection, the formatting and the sorting of recommended plans directly. A tag
 * reads as type, servings, recipes, so "family_4_3" is three recipes for four people.
 */
import type { PlanCard } from '@/services/content';
import { anApiPlan, aPlan, aPriceList, aSubscribedPlan } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { setUser } from '../../user/actions';
import { setPlanPrices } from '../actions';
import { formatFlexProductDetails } from '../formatSubscription';
import type { PlanFamily } from '../types';
import { selectCurrentPlan } from '../selectors';
import { assembleCatalogue } from './assemble';
import { selectPlan, selectRecipe, selectServing } from './sizes';
import { formatAPIResponse } from './formatAPIResponse';
import { filterPlansBySelectedOptions, sortPlansByHighestWeight } from './recommended';

/** Offers the sizes; one with "!" before its tag is switched off. */
const aCard = (planType: string, sizes: readonly string[], more: PlanCard = {}): PlanCard => ({
  planId: planType,
  planType,
  planTitle: `Card ${planType}`,
  planSizeCollection: {
    items: sizes.map((size) => ({
      code: size.replace('!', ''),
      planConfig: { isEnabled: !size.startsWith('!'), showInProfile: false },
    })),
  },
  ...more,
});

/**
 * The family type is priced here but has no card below, so only a customer who has or had it
 * should see it.
 */
const prices = aPriceList(
  'classic_2_2',
  'classic_2_3',
  'classic_2_4',
  'vegetarian_2_3',
  'family_4_2',
  'family_4_3',
  'heatneat_1_4',
  'heatneat_1_6',
);

/**
 * The vegetarian card repeats one size and names another without a price: one size must remain of
 * the three. The value card ends up with no sizes, and the card without a type is skipped.
 */
const cmsPlans = {
  items: [
    aCard('vegetarian', ['vegetarian_2_3', 'vegetarian_2_3', 'vegetarian_9_9']),
    aCard('classic', ['classic_2_3', '!classic_2_2', 'classic_2_4'], {
      defaultPlanSize: { code: 'classic_2_3' },
      favoritePlanSize: { code: 'classic_2_4' },
    }),
    aCard('value', ['!value_2_2']),
    { planTitle: 'A card of no type' },
  ],
};

/**
 * Writes each family as its code followed by its tags, so one comparison covers the families,
 * their sizes and the order of both. A family without sizes is just its code.
 */
const sizesOf = (families: readonly PlanFamily[]) =>
  families.map(({ code, plans }) => [code, ...plans.map(({ planTag }) => planTag)].join(' '));

const familyOf = (families: readonly PlanFamily[], code: string) =>
  families.find((family) => family.code === code);

describe('the catalogue', () => {
  test('offers what the cards offer, in their order, and every ready-to-eat size', () => {
    const { plans, selectedPlan } = assembleCatalogue(prices, { cmsPlans });
    expect(sizesOf(plans)).toEqual([
      'vegetarian vegetarian_2_3',
      'classic classic_2_3 classic_2_4',
      'value',
      'heatneat heatneat_1_4 heatneat_1_6',
    ]);
    // The value and ready-to-eat families have no size that carries a card's title, so their names
    // come from the fallback list.
    expect(plans.map(({ name, planType }) => [name, planType])).toEqual([
      ['Card vegetarian', 'Ready-to-cook'],
      ['Card classic', 'Ready-to-cook'],
      ['Value', 'Ready-to-cook'],
      ['Vozu & Vuz', 'Ready-to-eat'],
    ]);
    // The favorite keeps the service's field names, hence `plan_tag`, while the selected plan is
    // already converted and has `planTag`.
    expect(familyOf(plans, 'classic')?.favoritePlan?.plan_tag).toBe('classic_2_4');
    expect(selectedPlan).toMatchObject({ code: 'classic', plan: { planTag: 'classic_2_3' } });
  });

  test('without cards offers everything, also a type that the app has never heard of', () => {
    const { plans, selectedPlan } = assembleCatalogue(aPriceList('picnic_2_2', 'family_4_2'));
    expect(sizesOf(plans)).toEqual(['picnic picnic_2_2', 'family family_4_2', 'heatneat']);
    expect(plans[0]).toMatchObject({ name: undefined, planType: 'Ready-to-cook' });
    // Classic isn't offered here, so the first family stands in, but the requested code is kept.
    // The default tag isn't among that family's sizes, which leaves the plan undefined.
    expect(selectedPlan).toMatchObject({ code: 'classic', plan: undefined });
  });

  test('adds every size of a subscriber’s type, and selects theirs', () => {
    const currentPlan = aSubscribedPlan('family_4_3');
    const { plans, selectedPlan } = assembleCatalogue(prices, { cmsPlans, currentPlan });
    // Family comes last because its key is added after the cards' types and the ready-to-eat one.
    expect(sizesOf(plans).at(-1)).toBe('family family_4_2 family_4_3');
    expect(selectedPlan).toMatchObject({ code: 'family', plan: { planTag: 'family_4_3' } });
  });

  // The first two sizes are still in the price list: 2 × 3 = 6 servings at $11.49 make $68.94, and
  // 2 × 2 = 4 make $45.96. The last two are known only from the subscription, which gives the
  // counts but no price.
  test.each([
    ['a card hides', 'classic_2_3', '3 recipes', '$68.94 ($11.49/serving)'],
    ['a card has switched off', 'classic_2_2', '2 recipes', '$45.96 ($11.49/serving)'],
    ['the service no longer sells', 'classic_2_5', '5 recipes', 'Not available'],
    ['is of a type that is gone', 'lumora_2_3', '3 recipes', 'Not available'],
  ])('keeps the subscriber’s own size that %s', (_, tag, recipesPerWeek, totalCostPerWeek) => {
    const currentPlan = aSubscribedPlan(tag);
    const { plan } = assembleCatalogue(prices, { cmsPlans, currentPlan }).selectedPlan;
    // The classic card sets `showInProfile` to false, so true here proves that the customer's own
    // plan overrides its card.
    expect(plan).toMatchObject({ id: currentPlan.id, planConfig: { showInProfile: true } });
    expect(formatFlexProductDetails(plan)).toEqual({
      recipesPerWeek,
      servings: '2 servings',
      totalCostPerWeek,
    });
  });

  // The cancelled plan's servings are matched with ready meals: 2 × 3 = 6 finds heatneat_1_6. For
  // 4 × 3 = 12 there is no such size, so the first one, heatneat_1_4, is the default.
  test.each([
    ['classic_2_3', 'heatneat_1_6'],
    ['family_4_3', 'heatneat_1_4'],
  ])(
    'after the cancellation of %s offers that plan, or as many ready meals: %s',
    (tag, readyMeals) => {
      const pastSubscriptionInfo = { state: 'CANCELLED', product: aSubscribedPlan(tag) };
      const { plans, selectedPlan } = assembleCatalogue(prices, { cmsPlans, pastSubscriptionInfo });
      expect(selectedPlan.plan?.planTag).toBe(tag);
      expect(familyOf(plans, 'heatneat')?.defaultSelectedPlan?.plan_tag).toBe(readyMeals);
    },
  );

  // Each row changes how the subscription writes one field. The plan must still be matched with
  // the priced record, or its cost would be lost.
  test.each<[string, object]>([
    ['its identifier is a text', { id: String(aSubscribedPlan('family_4_3').id) }],
    ['its tag is in capitals', { plan_tag: 'FAMILY_4_3' }],
  ])('knows the price of the subscriber’s plan when %s in their record', (_, written) => {
    const currentPlan = { ...aSubscribedPlan('family_4_3'), ...written };
    const { dispatch, getState } = aStore();
    const subscription = { subscription_type: 'SCHEDULED', state: 'ACTIVE', product: currentPlan };
    dispatch(setUser(aSubscriber({ subscriptions: [subscription] })));
    dispatch(setPlanPrices(prices, { cmsPlans, currentPlan }));
    const { plans, selectedPlan } = getState().upsellReducer;
    expect(sizesOf(plans).at(-1)).toBe('family family_4_2 family_4_3');
    const { currentPlan: own } = selectCurrentPlan(getState());
    // `toBe` asks for the very same object, not just an equal one: the selector has to return the
    // plan that the catalogue selected.
    expect(own).toBe(selectedPlan?.plan);
    // 4 × 3 = 12 servings at $11.49 make $137.88.
    expect(formatFlexProductDetails(own ?? undefined).totalCostPerWeek).toBe(
      '$137.88 ($11.49/serving)',
    );
  });

  test('offers ready meals to a customer who had them, even if their tag is in capitals', () => {
    const product = { ...aSubscribedPlan('heatneat_1_6'), plan_tag: 'HEATNEAT_1_6' };
    const pastSubscriptionInfo = { state: 'CANCELLED', product };
    // Selecting by this tag works because it is put in lower case before the type and the size are
    // looked up.
    const { selectedPlan } = assembleCatalogue(prices, { cmsPlans, pastSubscriptionInfo });
    expect([selectedPlan.code, selectedPlan.plan?.planTag]).toEqual(['heatneat', 'heatneat_1_6']);
  });
});

describe('the size that a press chooses', () => {
  const sizes = ['2_2', '2_3', '2_5', '4_3', '4_4'].map((size) => aPlan(`classic_${size}`));

  // Both functions take recipes first and servings second; they differ in which count is matched
  // first. With 5 recipes for four, `selectRecipe` keeps only classic_2_5, while `selectServing`
  // keeps 4_3 and 4_4 and then takes 4_4, which is one recipe away instead of two.
  test.each([
    ['3 recipes for four', selectRecipe, 3, 4, 'classic_4_3'],
    ['3 recipes, for any number of people', selectRecipe, 3, undefined, 'classic_2_3'],
    ['5 recipes, though they come for two alone', selectRecipe, 5, 4, 'classic_2_5'],
    ['for four, though not with 5 recipes', selectServing, 5, 4, 'classic_4_4'],
    ['for two', selectServing, 3, 2, 'classic_2_3'],
    ['the first, where nothing is wanted yet', selectServing, undefined, undefined, 'classic_2_2'],
  ])('is %s', (_, select, recipes, servings, tag) => {
    expect(select(sizes, recipes, servings)?.planTag).toBe(tag);
  });

  // An empty list must give undefined rather than throw, and the requested code survives even
  // without families.
  test('is none where none is sold', () => {
    expect(selectRecipe([], 3)).toBeUndefined();
    expect(selectPlan([], 'family')).toEqual({ code: 'family' });
  });
});

test('amounts that the service leaves out read "0.00"; a price per portion is taken as it is', () => {
  // The two zeros are treated differently: a base price of 0 turns into the text "0.00", while a
  // price per portion of 0 stays a number.
  const pricing = { base_price: 0, total: '47.95', price_per_portion: 0 };
  expect(formatAPIResponse(anApiPlan('classic_2_3', { pricing })).pricing).toMatchObject({
    basePrice: '0.00',
    totalCost: '47.95',
    priceDiscount: '0.00',
    pricePerPortion: 0,
  });
});

// 79.96 / 8 = 9.995, which has to read $10.00.
test('a ready-to-eat card names no servings, and a missing price per portion is worked out', () => {
  expect(
    formatFlexProductDetails(aPlan('heatneat_1_8', { pricing: { base_price: '79.96' } })),
  ).toEqual({
    recipesPerWeek: '8 recipes',
    totalCostPerWeek: '$79.96 ($10.00/serving)',
  });
});

// A type weighs as much as its heaviest size, and a missing weight counts as 0. Classic and lumora
// tie at 5 and keep their order here; the empty value type sorts behind even the weight of 0.
describe('recommended plans', () => {
  const recommended = {
    value: [],
    family: [anApiPlan('family_4_3')],
    classic: [anApiPlan('classic_2_3', { weight: 5 }), anApiPlan('classic_2_4')],
    vegetarian: [anApiPlan('vegetarian_2_2'), anApiPlan('vegetarian_2_3', { weight: 9 })],
    lumora: [anApiPlan('lumora_2_2', { weight: 5 })],
  };

  test('go by their heaviest size', () => {
    const order = Object.keys(sortPlansByHighestWeight(recommended));
    expect(order).toEqual(['vegetarian', 'classic', 'lumora', 'family', 'value']);
  });

  test('are narrowed to the counts that were asked for, and to the types that have a card', () => {
    // The counts are passed as text and parsed before the comparison. Types left without a fitting
    // size drop out.
    const types = Object.keys(filterPlansBySelectedOptions(recommended, '2', '3'));
    expect(types).toEqual(['classic', 'vegetarian']);
    // The card is matched by `planId` in either case. Vegetarian has a fitting size too, but no
    // card, so it is left out.
    expect(filterPlansBySelectedOptions(recommended, '2', '3', [{ planId: 'CLASSIC' }])).toEqual([
      { planId: 'CLASSIC', plans: [recommended.classic[0]] },
    ]);
  });
});
