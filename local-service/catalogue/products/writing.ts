/*
 * Turns the short drafts in which products are written into whole recipes, ready meals and
 * groceries. Each of the three builders lays the draft over `USUAL` and then lays the built
 * fields, such as texts and shelves, over the draft. The two kinds of meal go through `withClaims`
 * at the end, because its tags depend on the finished ingredients and proteins; groceries skip it.
 * `step`, `choice` and `additions` make values that go into a draft.
 */
import { isMeatless, nutritionOf } from '../diet.ts';
import { foodsOf, type Amounts } from '../pantry.ts';
import type { Grocery, Product, ProteinOption, ReadyMeal, Recipe, Step } from '../product.ts';
import { PROTEINS, type ProteinType } from '../proteins.ts';
import { ADD_ON_LISTS, GROCERY_SHELVES, READY_SHELVES, RECIPE_SHELVES } from '../shelves.ts';
import type { Tag } from '../tags.ts';
import { UNITS } from '../units.ts';
import { words, type Words } from '../words.ts';

/**
 * The order counts: a pair is spread into `words`, which takes the English first, and the compiler
 * would accept the two swapped.
 */
type Pair = readonly [english: string, french: string];

/** What is written for each product. The rest has a usual value. */
type Draft<Whole extends Product, Shelves> = Pick<Whole, 'sku' | 'slug' | 'ingredients'> &
  Partial<Pick<Whole, keyof typeof USUAL | 'limit'>> & {
    shelves: (keyof Shelves)[];
    name: Pair;
    subtitle: Pair;
    description: Pair;
  };

/**
 * Spread before the draft, so that a value in the draft wins. Its keys also decide what a draft
 * may leave out: a key added here becomes optional there. Products without lists of their own
 * share these arrays, so nobody may change them in place.
 */
const USUAL = {
  tags: [],
  minutes: 0,
  traces: [],
  proteins: [],
  portions: [1],
  unit: UNITS.servings,
  isFrozen: false,
  isTaxable: false,
  notSoldIn: [],
  isStaple: false,
};

/**
 * Has to be spread after the draft, whose fields of the same names still hold pairs.
 */
const textsOf = (draft: Record<'name' | 'subtitle' | 'description', Pair>) => ({
  name: words(...draft.name),
  subtitle: words(...draft.subtitle),
  description: words(...draft.description),
});

/** Tags that make a claim about a meal are worked out, never written. */
function withClaims<Meal extends Recipe | ReadyMeal>(meal: Meal): Meal {
  const { protein, carbohydrate } = nutritionOf(meal);
  // Both limits include their own number: 30 g of carbohydrate still counts as carb-wise, and 44 g
  // of protein is not yet high-protein. `every` holds for an empty list, so a meatless meal with
  // nothing to choose is vegetarian, while a single option of a type other than tofu takes the tag
  // away.
  const claims: [Tag, boolean][] = [
    ['premium', meal.kind === 'recipe' && meal.premium > 0],
    ['carb-wise', carbohydrate <= 30],
    ['high-protein', protein >= 45],
    ['vegetarian', isMeatless(meal) && meal.proteins.every(({ type }) => type === 'tofu')],
  ];
  // Written tags come first and nothing removes duplicates, so a draft that wrote one of these
  // four itself could bear it twice.
  return { ...meal, tags: [...meal.tags, ...claims.flatMap(([tag, holds]) => (holds ? tag : []))] };
}

const TOOLS = {
  pan: words('Large frying pan', 'Grande poêle'),
  pot: words('Medium pot', 'Casserole moyenne'),
  largePot: words('Large pot', 'Grande casserole'),
  sheet: words('Sheet pan', 'Plaque de cuisson'),
  dish: words('Baking dish', 'Plat allant au four'),
  strainer: words('Strainer', 'Passoire'),
  masher: words('Potato masher', 'Pilon à purée'),
  bowl: words('Large bowl', 'Grand bol'),
};
const ALWAYS_NEEDED: Words[] = [words('Oil', 'Huile'), words('Salt and pepper', 'Sel et poivre')];

/**
 * `tools` is taken out because a recipe has no such field; its words open `needs`, ahead of what
 * is always needed. The usual portions and premium stand between `USUAL` and the draft: [2, 4]
 * replaces [1], and a draft with [4] replaces that in turn.
 */
export const recipe = ({
  tools,
  ...draft
}: Draft<Recipe, typeof RECIPE_SHELVES> & {
  minutes: number;
  premium?: number;
  tools: (keyof typeof TOOLS)[];
  steps: Step[];
}): Recipe =>
  withClaims<Recipe>({
    kind: 'recipe',
    ...USUAL,
    portions: [2, 4],
    premium: 0,
    ...draft,
    ...textsOf(draft),
    shelves: draft.shelves.map((name) => RECIPE_SHELVES[name]),
    needs: [...tools.map((tool) => TOOLS[tool]), ...ALWAYS_NEEDED],
  });

export const step = (title: Pair, english: string, french: string): Step => ({
  title: words(...title),
  // No line begins with the degrees of the one before.
  text: words(english, french.replaceAll(' °', '\u00a0°')),
});

type Surcharges = Partial<Record<ProteinType, number>>;

/** Proteins that can be added to a meatless meal, with their surcharges. */
export const additions = (surcharges: Surcharges): ProteinOption[] =>
  Object.values(PROTEINS)
    .flatMap((protein) => {
      // A surcharge of 0 is still an offer; only a type without an entry drops out. Options with
      // equal surcharges keep the order of `PROTEINS`, since the sort is stable.
      const surcharge = surcharges[protein.type];
      return surcharge === undefined ? [] : { ...protein, surcharge, isPrimary: false };
    })
    .sort((one, other) => one.surcharge - other.surcharge);

/** The protein that a meal comes with, and those that can take its place. */
export const choice = (primary: ProteinType, others: Surcharges): ProteinOption[] => [
  { ...PROTEINS[primary], surcharge: 0, isPrimary: true },
  ...additions(others),
];

type Priced = Pick<Grocery, 'price' | 'regularPrice'>;

const weightOf = (amounts: Amounts): number =>
  foodsOf(amounts).reduce((sum, { grams }) => sum + grams, 0);

/**
 * The weight comes from the draft's ingredients and is rounded to the nearest 5 g: 412 g gives
 * 82.4, then 82, and so a size of 410.
 */
export const readyMeal = (draft: Draft<ReadyMeal, typeof READY_SHELVES> & Priced): ReadyMeal =>
  withClaims<ReadyMeal>({
    kind: 'ready',
    ...USUAL,
    minutes: 3,
    ...draft,
    ...textsOf(draft),
    shelves: draft.shelves.map((name) => READY_SHELVES[name]),
    pack: { count: 1, size: Math.round(weightOf(draft.ingredients) / 5) * 5, measure: 'g' },
  });

/**
 * The four places of `pack` part ways here: the second picks the product's `unit`, and the rest
 * become the `pack` of the product.
 */
export const grocery = ({
  pack: [count, unit, size, measure],
  suggested = [],
  ...draft
}: Draft<Grocery, typeof GROCERY_SHELVES> &
  Priced & {
    pack: [count: number, unit: keyof typeof UNITS, size: number, measure: 'g' | 'ml'];
    suggested?: (keyof typeof ADD_ON_LISTS)[];
  }): Grocery => ({
  kind: 'grocery',
  ...USUAL,
  ...draft,
  ...textsOf(draft),
  shelves: draft.shelves.map((name) => GROCERY_SHELVES[name]),
  unit: UNITS[unit],
  pack: { count, size, measure },
  addOnLists: suggested.map((name) => ADD_ON_LISTS[name]),
});
