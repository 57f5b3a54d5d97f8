import type { Allergen } from './allergens.ts';
import { foodsOf, type Amounts } from './pantry.ts';
import type { Product, ProteinOption } from './product.ts';
import { PROTEINS, type Protein } from './proteins.ts';

/** Of one serving: grams, but milligrams of sodium. */
export type Nutrition = {
  calories: number;
  fat: number;
  saturatedFat: number;
  carbohydrate: number;
  sugars: number;
  fibre: number;
  protein: number;
  sodium: number;
};

/** What the cook adds to each serving of a recipe. */
const FROM_HOME: Amounts = { oil: 7, salt: 0.5 };

/** What the meal comes with when the customer changes nothing. */
export const primaryProtein = (product: Product): ProteinOption | undefined =>
  product.proteins.find(({ isPrimary }) => isPrimary);

/** The foods of one serving, the protein first. */
export const servingOf = (product: Product, protein = primaryProtein(product)) =>
  foodsOf({ ...(protein && { [protein.type]: protein.grams }), ...product.ingredients });

export function nutritionOf(product: Product, protein?: ProteinOption): Nutrition {
  const foods = [
    ...servingOf(product, protein),
    ...foodsOf(product.kind === 'recipe' ? FROM_HOME : {}),
  ];
  const total = (place: 0 | 1 | 2 | 3 | 4 | 5 | 6) =>
    Math.round(foods.reduce((sum, { figures, grams }) => sum + (figures[place] * grams) / 100, 0));
  const [fat, carbohydrate, grams] = [total(0), total(2), total(5)];
  return {
    calories: Math.round((9 * fat + 4 * carbohydrate + 4 * grams) / 10) * 10,
    fat,
    saturatedFat: total(1),
    carbohydrate,
    sugars: total(3),
    fibre: total(4),
    protein: grams,
    sodium: Math.round(total(6) / 5) * 5,
  };
}

export const allergensOf = (product: Product, protein?: ProteinOption): Allergen[] =>
  [...new Set(servingOf(product, protein).flatMap(({ allergens }) => allergens))].sort();

/** An allergen of the ingredients with this protein is not listed as a trace as well. */
export function tracesOf(product: Product, protein?: ProteinOption): Allergen[] {
  const contained = allergensOf(product, protein);
  return product.traces.filter((allergen) => !contained.includes(allergen));
}

/** The protein that a product is found by: that of its first meat, fish or tofu. */
export const mainProteinOf = (product: Product, protein?: ProteinOption): Protein =>
  PROTEINS[servingOf(product, protein).find(({ countsAs }) => countsAs)?.countsAs ?? 'vegetarian'];

export const isMeatless = (product: Product): boolean =>
  servingOf(product).every(({ countsAs }) => !countsAs || countsAs === 'tofu');
