import type { Nutrient, ProductModel, ProteinOption } from './model';
import { primaryOf } from './proteinPrices';

interface Allergens {
  allergens?: readonly string[];
  /** In traces, or with some of the proteins. */
  mayContains?: readonly string[];
}

interface Diet extends Allergens {
  nutrients?: readonly Nutrient[];
  calories?: number | string | null;
}

type Dish = Diet & Pick<ProductModel, 'proteins' | 'isPrimary'>;

/**
 * What a meal holds with one of its proteins. A protein that says nothing of allergens is not free of
 * them: those of the dish stand then.
 */
function dietWith(product: Dish, chosen: ProteinOption | undefined): Diet {
  const protein = chosen?.isNoProteinOption ? undefined : chosen;
  return {
    allergens: protein?.allergens ?? product.allergens,
    mayContains: protein?.mayContain ?? product.mayContains,
    nutrients: protein ? protein.nutrients : product.nutrients,
    calories: protein
      ? protein.nutrients?.find(({ name }) => name === 'calories')?.value
      : ownCaloriesOf(product),
  };
}

/** Where the menu has found a dish by one of its extras, the record tells the calories of both. */
const ownCaloriesOf = ({ isPrimary, proteins = [], calories }: Dish) =>
  isPrimary === false && proteins.length > 0 ? undefined : calories;

/** The calories of a dish as it comes, if its record tells them. */
export const usualCaloriesOf = (dish: Dish): number | undefined =>
  Number(dietWith(dish, primaryOf(dish.proteins)).calories) || undefined;

/** What can be said of a dish while nobody knows which of these it is. */
export function commonAllergensOf(diets: readonly Allergens[]): Allergens {
  const all = (field: keyof Allergens) => diets.flatMap((diet) => diet[field] ?? []);
  const isInEach = (name: string) => diets.every(({ allergens }) => allergens?.includes(name));
  const names = [...new Set([...all('allergens'), ...all('mayContains')])];
  return {
    allergens: names.filter(isInEach),
    mayContains: names.filter((name) => !isInEach(name)),
  };
}

/** What a meal holds. Where its protein is not known, that is what can be said of it with any of them. */
export function dietOf(product: Dish, protein: ProteinOption | undefined): Diet {
  const { proteins = [] } = product;
  if (protein || proteins.length === 0) return dietWith(product, protein);
  const comesWithout = proteins.every(({ isPrimary }) => isPrimary === false);
  return commonAllergensOf(
    [...proteins, ...(comesWithout ? [undefined] : [])].map((each) => dietWith(product, each)),
  );
}
