import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Customize Your Meal!',
  cta: 'Recipe details',
  proteinList: {
    title: 'Protein options',
    subtitle: 'for {{numServings}} servings',
    listItem: {
      priceDifference: '{{priceDifference}} per serving',
    },
  },
} as const;

const fr: Translation<typeof en> = {
  title: 'Personnalisez votre repas!',
  cta: 'Détails de la recette',
  proteinList: {
    title: 'Choix de protéines',
    subtitle: '{{numServings}} portions',
    listItem: {
      priceDifference: '{{priceDifference}} par portion',
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
