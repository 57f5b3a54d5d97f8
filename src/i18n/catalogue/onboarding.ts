import type { French } from '../catalogueTypes';

const en = {
  login: 'Log in',
  signUp: 'Sign up',
  skipForNow: 'Skip for now',
  title: {
    slide_1: 'Your weekly meal kit, made easy',
  },
  description: {
    slide_1:
      'Chef-approved recipes and products, chosen for their top-quality and taste, are added every week.',
  },
} as const;

const fr: French<typeof en> = {
  login: 'Se connecter',
  signUp: "S'inscrire",
  skipForNow: 'Plus tard',
  title: {
    slide_1: 'Votre boîte-repas de la semaine, en toute simplicité',
  },
  description: {
    slide_1:
      'Chaque semaine, de nouvelles recettes et de nouveaux produits approuvés par nos chefs, choisis pour leur qualité et leur goût.',
  },
};

export const texts = { en, fr };
