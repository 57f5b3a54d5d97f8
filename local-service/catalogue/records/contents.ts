/*
 * Turns what a product contains into plain texts in one language. The records of both generations
 * call these functions and lay their own shapes over the results, so a change here reaches both.
 * Needs and steps come from recipes alone; other kinds get empty lists.
 */
import { ALLERGENS, type Allergen } from '../allergens.ts';
import { nutritionOf, servingOf } from '../diet.ts';
import { picturePath } from '../lookUp.ts';
import type { Product, ProteinOption } from '../product.ts';
import { words, type Language } from '../words.ts';

export const namesOf = (allergens: readonly Allergen[], language: Language): string[] =>
  allergens.map((allergen) => ALLERGENS[allergen][language]);

/**
 * Only the exceptions stand here; `nutrientsOf` gives grams to a name that is missing.
 */
const UNIT_OF: Readonly<Record<string, string>> = { calories: '', sodium: 'mg' };

export const nutrientsOf = (product: Product, protein?: ProteinOption) =>
  Object.entries(nutritionOf(product, protein)).map(([name, value]) => ({
    name,
    value,
    unit: UNIT_OF[name] ?? 'g',
  }));

/** A kit lists what is in its bag, with amounts; a package lists by weight, as its label does. */
export function ingredientsOf(
  product: Product,
  {
    language,
    portions,
    protein,
  }: { language: Language; portions: number; protein?: ProteinOption },
) {
  const foods = servingOf(product, protein);
  const isKit = product.kind === 'recipe';
  // A kit keeps the order of `servingOf`, and its amounts grow with the servings: 190 g of dough
  // for 4 makes "760 g". `toSorted` works on a copy, so the list it was given stays as it was.
  return (isKit ? foods : foods.toSorted((one, other) => other.grams - one.grams)).map(
    ({ id, name, grams }) => ({
      id,
      name: name[language],
      size: isKit ? `${grams * portions} g` : '',
    }),
  );
}

export const OR_ANOTHER = words('(or the protein you choose)', '(ou la protéine de votre choix)');
export const IF_ANY = words(
  'The protein you add, if any',
  'La protéine que vous ajoutez, le cas échéant',
);

export const needsOf = (product: Product, language: Language): string[] =>
  product.kind === 'recipe' ? product.needs.map((need) => need[language]) : [];

/** The first step shows the ingredients laid out, the last one the finished dish. */
export function stepsOf(product: Product, language: Language) {
  const steps = product.kind === 'recipe' ? product.steps : [];
  // A recipe with a single step gets both pictures on it, the ingredients first.
  return steps.map(({ title, text }, place) => ({
    title: title[language],
    description: text[language],
    pictures: [
      ...(place === 0 ? [`/ingredients/${product.slug}.webp`] : []),
      ...(place === steps.length - 1 ? [picturePath(product)] : []),
    ],
  }));
}
