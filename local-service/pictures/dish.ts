import { chanceOf } from './chance.ts';
import type { Look, Looks } from './kitchen/look.ts';
import { moved } from './kitchen/shapes.ts';
import { plate } from './kitchen/vessels.ts';
import { classicAndFamily } from './looks/classicAndFamily.ts';
import { groceries } from './looks/groceries.ts';
import { lightAndValue } from './looks/lightAndValue.ts';
import { proteins } from './looks/proteins.ts';
import { quickAndVegetarian } from './looks/quickAndVegetarian.ts';
import { readyMeals } from './looks/readyMeals.ts';
import { MIDDLE } from './place.ts';
import { table } from './table.ts';

const RECIPES: Looks = { ...classicAndFamily, ...quickAndVegetarian, ...lightAndValue };

export const PRODUCT_LOOKS: Looks = { ...RECIPES, ...readyMeals, ...groceries };

/** On a table whose colour, like the way each piece falls, follows from the name. */
export function served(name: string, look: Look, scale = 1.08): string {
  const chance = chanceOf(name);
  return (
    table(chance) + moved(look.map((layer) => layer(chance)).join(''), MIDDLE, MIDDLE, 0, scale)
  );
}

const lookUp = (looks: Looks, name: string) =>
  Object.hasOwn(looks, name) ? looks[name] : undefined;

/** The product with this slug. Any other name gets one of the recipes. */
export function dish(name: string): string {
  const recipes = Object.values(RECIPES);
  const any = recipes[Math.floor(chanceOf(name).between(0, recipes.length))];
  return served(name, lookUp(PRODUCT_LOOKS, name) ?? any ?? [plate]);
}

/** A kind of meat, fish or tofu, alone on a plate and from close by. */
export const protein = (type: string): string =>
  served(type, lookUp(proteins, type) ?? [plate], 1.3);
