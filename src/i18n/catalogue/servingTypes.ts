import type { Texts, Translation } from '../catalogueTypes';

/** A product whose plural unit reads exactly like this is a recipe: data as much as wording. */
const en = {
  servings: 'Servings',
} as const;

const fr: Translation<typeof en> = {
  servings: 'Portions',
};

export const texts: Texts<typeof en> = { en, fr };
