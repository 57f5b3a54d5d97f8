import type { French } from '../catalogueTypes';

/** A product whose plural unit reads exactly like this is a recipe: data as much as wording. */
export const en = {
  servings: 'Servings',
} as const;

export const fr: French<typeof en> = {
  servings: 'Portions',
};
