/*
 * Holds the product data to its own promises, through the same functions that the service answers
 * with. Some tests walk over the products one by one; others build the menus of thirty weeks in
 * one shared world and compare them, or fill the boxes of every plan from them. A product added or
 * changed can therefore fail a test far from its own row, through its shelf, its price or its
 * ingredients.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { plans } from '../api/plans/sizes.ts';
import { addDays } from '../calendar.ts';
import { findScenario } from '../scenarios/index.ts';
import { createWorld } from '../world.ts';
import { isMeatless, nutritionOf } from './diet.ts';
import { isMeal } from './kinds.ts';
import { findSellable } from './lookUp.ts';
import { mealsFor, menuOf } from './menu.ts';
import { priceOf } from './prices.ts';
import { products } from './products/index.ts';
import { READY_SHELVES, RECIPE_SHELVES, type Shelf } from './shelves.ts';

const guest = findScenario('guest');
assert(guest);
const world = createWorld(guest);
/**
 * From 12 May to 1 December 2026, one delivery day in each week.
 */
const tuesdays = Array.from({ length: 30 }, (_, week) => addDays('2026-05-12', 7 * week));

test('No two products share a SKU or a picture', () => {
  // The lookup is a map in which a later entry replaces an earlier one with the same SKU, so a
  // product whose SKU is taken again, even by a variant or a numbered copy, finds something other
  // than itself.
  for (const product of products)
    assert.equal(findSellable(product.sku)?.product, product, product.sku);
  assert.equal(new Set(products.map(({ slug }) => slug)).size, products.length);
});

test('Every meal is a meal, and keeps the promise of its shelf', () => {
  for (const meal of products.filter(isMeal)) {
    const { calories, carbohydrate } = nutritionOf(meal);
    assert(calories >= 350 && calories <= 1000, `${meal.slug} has ${calories} calories`);
    for (const [shelf, isKept] of [
      [RECIPE_SHELVES.vegetarian, isMeatless(meal)],
      [READY_SHELVES.meatless, isMeatless(meal)],
      [RECIPE_SHELVES.zipora, meal.minutes <= 15],
      [RECIPE_SHELVES.lumora, calories <= 650 && carbohydrate <= 30],
      [RECIPE_SHELVES.family, !meal.tags.includes('spicy')],
    ] as const) {
      // Binds only the meals on the shelf: one that stands elsewhere may break its promise.
      assert(isKept || !meal.shelves.includes(shelf), `${meal.slug} on ${shelf.slug}`);
    }
  }
});

test('What can come with meat or fish is not called vegetarian', () => {
  for (const [sku, isVegetarian] of [
    ['RTC-402', true],
    ['RTC-401', false],
    ['RTC-602', false],
  ] as const) {
    const product = findSellable(sku)?.product;
    // An unknown SKU gives undefined, which equals neither true nor false and so fails too.
    assert.equal(product?.tags.includes('vegetarian'), isVegetarian, sku);
  }
});

test('Nutrition is that of the ingredients', () => {
  // By the pantry's row for eggs, 105 g hold 10.5 g of fat, rounded to 11, and 147 mg of sodium,
  // rounded to 145. Calories come from the rounded grams: 9 × 11 + 4 × 1 + 4 × 13 = 155, shown as
  // 160.
  const eggs = findSellable('PL-817')?.product;
  assert(eggs);
  // A serving is 105 g.
  assert.deepEqual(nutritionOf(eggs), {
    calories: 160,
    fat: 11,
    saturatedFat: 3,
    carbohydrate: 1,
    sugars: 0,
    fibre: 0,
    protein: 13,
    sodium: 145,
  });
});

test('Each week brings other dishes, each product has its turn, and the staples stay', () => {
  // Below, slice(1) shifts the numbering: entry 0 is the second menu, so menus[week] is the one
  // before it.
  const menus = tuesdays.map((day) => menuOf(world, day));
  for (const [week, menu] of menus.slice(1).entries()) {
    const fresh = menu.filter((product) => !menus[week]?.includes(product));
    assert(fresh.filter(({ kind }) => kind === 'recipe').length >= 6, tuesdays[week]);
  }
  for (const product of products) {
    const weeks = menus.filter((menu) => menu.includes(product)).length;
    assert(weeks >= (product.isStaple ? menus.length : menus.length / 2), product.slug);
  }
});

const shelves: Readonly<Record<string, Shelf>> = RECIPE_SHELVES;

test('Every plan can be filled in every week at its own price, a vegetarian one without meat', () => {
  for (const day of tuesdays) {
    for (const {
      code: family,
      plan_tag,
      number_of_portions: portions,
      number_of_recipes,
    } of plans) {
      const buyer = { family, portions, province: 'ON' };
      // Ready meals come several times in a large box.
      const wanted = family === 'heatneat' ? 6 : number_of_recipes;
      const meals = mealsFor(world, day, buyer).slice(0, wanted);
      assert.equal(meals.length, wanted, `${plan_tag} on ${day}`);
      // The count is checked first, as an empty list would have no price at all.
      if (family !== 'heatneat')
        assert.equal(new Set(meals.map((meal) => priceOf(meal, buyer))).size, 1);
      if (family === 'vegetarian') assert(meals.every(isMeatless), `${plan_tag} on ${day}`);
      const own = shelves[family];
      // Looking at the first meal is enough, because mealsFor puts the dishes of the plan's own
      // shelf in front.
      assert(
        !own || meals[0]?.shelves.includes(own),
        `${plan_tag} has no dish of its own on ${day}`,
      );
    }
  }
});
