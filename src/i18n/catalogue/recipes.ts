import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Recipe Instructions',
  followRecipe: 'Follow the recipe',
} as const;

const fr: Translation<typeof en> = {
  title: 'Détails de la recette',
  followRecipe: 'Suivre la recette',
};

export const texts: Texts<typeof en> = { en, fr };
