/*
 * Turns search hits into products and checks which ranges of calories keep them. What counts is
 * the figure on the card, which can differ from the one that the search compared: a dish found by
 * its 790-calorie protein is judged by the 860 of its usual one.
 */
import { mapV3Products } from '@/state/products/mappers';
import type { ProteinOption } from '@/state/products/model';
import { aProductHit, aProtein } from '@/testing/aProduct';
import { withChosenCalories } from './calories';

const withCalories = (value: number, isPrimary: boolean): ProteinOption =>
  aProtein({ sku: `PR-${value}`, isPrimary, nutrients: [{ name: 'calories', value }] });
const usual = withCalories(860, true);
const other = withCalories(790, false);

test.each([
  ['found by another protein', { isPrimary: false, calories: 790, proteins: [other, usual] }, 860],
  ['found as it comes', { isPrimary: true, calories: 860, proteins: [usual, other] }, 860],
  ['that comes without a protein', { isPrimary: true, calories: 610, proteins: [other] }, 610],
  ['without a choice', { isPrimary: true, calories: 610 }, 610],
])('a dish %s has the calories that its card puts into the box', (_, hit, calories) => {
  const dishes = mapV3Products([aProductHit(hit)], { province: 'QC', plan: 'family_4_4' });
  const isIn = (min: number, max: number) =>
    withChosenCalories(dishes, [{ type: 'calories', id: 'range', label: '', min, max }]).length > 0;
  // Both ends belong to the range: for 860, 0 to 850 misses, while 0 to 860 and 860 to 1200 hit.
  expect([isIn(0, calories - 10), isIn(0, calories), isIn(calories, 1200)]).toEqual([
    false,
    true,
    true,
  ]);
  expect(isIn(calories + 10, 1200)).toBe(false);
});

test('of a dish that was found by an extra, only the most that it can have is known', () => {
  const hit = aProductHit({ isPrimary: false, calories: 790, proteins: [other] });
  const dishes = mapV3Products([hit], { province: 'QC', plan: 'family_4_4' });
  const chosen = { type: 'calories', id: 'range', label: '' } as const;
  // No usual figure is known, so the lower end alone decides: 0 lets the dish through and 700
  // drops it, although the hit's 790 lies between 700 and 1200.
  expect(withChosenCalories(dishes, [{ ...chosen, min: 0, max: 800 }])).toEqual(dishes);
  expect(withChosenCalories(dishes, [{ ...chosen, min: 700, max: 1200 }])).toEqual([]);
});
