import type { French } from '../catalogueTypes';

const en = {
  title: 'Recipe Instructions',
  followRecipe: 'Follow the recipe',
} as const;

const fr: French<typeof en> = {
  title: 'Détails de la recette',
  followRecipe: 'Suivre la recette',
};

export const texts = { en, fr };
