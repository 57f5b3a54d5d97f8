import type { Product } from '../product.ts';
import { classic } from './classic.ts';
import { easyPrep } from './easyPrep.ts';
import { family } from './family.ts';
import { freshGroceries } from './freshGroceries.ts';
import { light } from './light.ts';
import { pizzas } from './pizzas.ts';
import { readyMeals } from './readyMeals.ts';
import { treats } from './treats.ts';
import { value } from './value.ts';
import { vegetarian } from './vegetarian.ts';

/** The one list of what the company sells. Every record that names a product is made from it. */
export const products: readonly Product[] = [
  ...classic,
  ...easyPrep,
  ...family,
  ...vegetarian,
  ...light,
  ...value,
  ...pizzas,
  ...readyMeals,
  ...freshGroceries,
  ...treats,
];
