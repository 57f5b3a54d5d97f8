import type { ProductModel, ProteinOption } from './model';

/**
 * What a meal holds with one of its proteins. A protein that says nothing of allergens is not free of
 * them: those of the dish stand then.
 */
export function dietOf(product: ProductModel, chosen: ProteinOption | undefined) {
  const protein = chosen?.isNoProteinOption ? undefined : chosen;
  return {
    allergens: protein?.allergens ?? product.allergens,
    mayContains: protein?.mayContain ?? product.mayContains,
    nutrients: protein ? protein.nutrients : product.nutrients,
    calories: protein
      ? protein.nutrients?.find(({ name }) => name === 'calories')?.value
      : product.calories,
  };
}
