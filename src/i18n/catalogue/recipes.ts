import type { French } from '../catalogueTypes';

export const en = {
  title: 'Recipe Instructions',
  followRecipe: 'Follow the recipe',
} as const;

export const fr: French<typeof en> = {
  title: 'Détails de la recette',
  followRecipe: 'Suivre la recette',
};
