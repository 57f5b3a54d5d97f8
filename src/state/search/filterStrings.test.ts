/*
 * Builds the two parts of a search request from applied filters: the string with category,
 * proteins and allergens, and the list of comparisons for price, time and calories. The price
 * filter reaches into both, but needs the price of a plan to do so. Expected strings are written
 * out in full, so quoting and order are checked as well.
 */
import { l1Clause } from '@/services/search';
import { handleToggleAllergenGroup } from './allergens/choices';
import {
  convertFiltersToAlgoliaString,
  filtersFor,
  generateAlgoliaFilter,
  generateAllergenAlgoliaFilterString,
  toPlanPrice,
} from './filterStrings';
import { proteinFiltersOf } from './proteins';
import type { AppliedFilter } from './types';

const MEALS = l1Clause('3MKMain');
const PLAN = toPlanPrice('classic_2_4', '11.99', 'ON');

const price: AppliedFilter = { type: 'price', id: 'plan', label: 'Included', value: 0 };
const range = (type: 'calories' | 'prep_time', min: number, max: number): AppliedFilter => ({
  type,
  id: type,
  label: '',
  min,
  max,
});
const protein = (proteinType: string, proteinTypeTitle: string, sku: string) => ({
  proteinType,
  proteinTypeTitle,
  sku,
});

test('any of the proteins, none of what is avoided; groceries ignore it all', () => {
  // The last two options lack a type or a SKU and leave no trace in the query. Beef comes out
  // before pork, though it was given after it.
  const proteins = proteinFiltersOf([
    protein('pork', 'Pork', 'P1'),
    protein('beef', 'Beef', 'B1'),
    protein('beef', 'Beef', 'B2'),
    protein('', 'Without a type', 'X'),
    { proteinType: 'lamb', proteinTypeTitle: 'Without a SKU' },
  ]);
  // The query below gets no plan, so `price` adds nothing to it. Milk adds two clauses, as its key
  // equals its lower-case name and is not repeated.
  const filters = handleToggleAllergenGroup([...proteins, price], { label: 'milk' });
  expect(generateAlgoliaFilter(filters, MEALS)).toBe(
    'categories_hierarchy.L1:"3MKMain" AND (variant_sku:"B1" OR variant_sku:"B2" OR variant_sku:"P1") AND NOT allergens:"Milk" AND NOT allergens:"milk"',
  );
  expect(generateAlgoliaFilter([], MEALS)).toBe(MEALS);

  expect(filtersFor(l1Clause('3Grocery'), filters)).toEqual([]);
  // `toBe` asks for the very same array: a copy would count as new input wherever results are
  // memoised by reference.
  expect(filtersFor(MEALS, filters)).toBe(filters);
});

// The type decides, not the title, so both languages get the category clauses.
test.each([
  ['Vegetarian', 'V', 'variant_sku:"V" OR '],
  ['Végétarien', 'V', 'variant_sku:"V" OR '],
  ['Vegetarian', '', ''],
])('"%s" with the SKU "%s" finds the vegetarian categories too', (title, sku, expected) => {
  expect(generateAlgoliaFilter(proteinFiltersOf([protein('vegetarian', title, sku)]))).toBe(
    `(${expected}categories_hierarchy.L2:"3MKMain > 3MKPlanVegetarian" OR categories_hierarchy.L2:"3MKMain > 3MKVeggie")`,
  );
});

// A bare quote would end the value early, and a trailing backslash would swallow the closing
// quote. `String.raw` shows the backslashes as they are sent.
test.each([
  ['A") OR (x:"', String.raw`(variant_sku:"A\") OR (x:\"")`],
  ['A\\', String.raw`(variant_sku:"A\\")`],
])('the value %s stays inside its quotes', (sku, expected) => {
  expect(generateAlgoliaFilter(proteinFiltersOf([protein('beef', 'Beef', sku)]))).toBe(expected);
});

test('an index with one spelling for each allergen is asked for dishes without any of them', () => {
  // Keys go in as given, without the translations and second spellings that the `allergens`
  // attribute needs.
  expect(generateAllergenAlgoliaFilterString(['milk', 'tree "nuts"'])).toBe(
    String.raw`NOT allergens_normalized:"milk" AND NOT allergens_normalized:"tree \"nuts\""`,
  );
  expect(generateAllergenAlgoliaFilterString([])).toBe('');
});

// A limit at the end of the calorie scale is left open, so 0 to 1200 asks for nothing. Time has no
// such rule and is sent as a range.
test.each([
  [range('calories', 0, 1200), []],
  [range('calories', 0, 600), ['calories <= 600']],
  [range('calories', 300, 1200), ['calories >= 300']],
  [range('calories', 300, 900), ['calories:300 TO 900']],
  [range('prep_time', 0, 2700), ['prep_time_seconds:0 TO 2700']],
])('%j is compared as %j', (filter, expected) => {
  expect(convertFiltersToAlgoliaString([filter], PLAN)).toEqual(expected);
});

test.each([
  ['classic_2_4', 'NOT categories_hierarchy.L1:"3MKReadyToEat"'],
  ['heatneat_1_8', 'categories_hierarchy.L1:"3MKReadyToEat"'],
])('included in %s are only meals of its kind, by either of their prices', (planTag, kind) => {
  const plan = toPlanPrice(planTag, '11.99', 'ON');
  // In Algolia's numeric filters an inner list means "or", the outer one "and". The limit is the
  // plan's 11.99 plus the filter's own 0.
  expect(convertFiltersToAlgoliaString([price], plan)).toEqual([
    [`ON.plan_prices.${planTag} <= 11.99`, 'ON.price_unit <= 11.99'],
  ]);
  expect(generateAlgoliaFilter([price], MEALS, plan)).toBe(`${MEALS} AND ${kind}`);
  // A plan by itself doesn't narrow the kind of meal: that clause comes with the price filter.
  expect(generateAlgoliaFilter([range('calories', 0, 600)], MEALS, plan)).toBe(MEALS);
});

test.each([
  ['no price', 'classic_2_4', undefined, 'ON'],
  ['a price of nothing', 'classic_2_4', '0.00', 'ON'],
  ['no province', 'classic_2_4', 11.99, undefined],
  ['a plan whose name would change the comparison', 'x > 0,y', 11.99, 'ON'],
])('with %s, "Included in your plan" is left out', (_, planTag, perPortion, province) => {
  const filters = [price, range('calories', 0, 600)];
  // Each case gives `undefined`: a missing price becomes NaN, which is not above 0, and a name may
  // hold no space, `>` or comma. The price filter then yields neither a comparison nor a clause,
  // while calories still count.
  const plan = toPlanPrice(planTag, perPortion, province);
  expect(convertFiltersToAlgoliaString(filters, plan)).toEqual(['calories <= 600']);
  expect(generateAlgoliaFilter(filters, MEALS, plan)).toBe(MEALS);
});
