/*
 * Holds the texts of the first steps in the app, in English and French: the ways to log in, sign
 * up or go on as a guest, the introductory slide, and the two offers to choose from. One value is
 * an address instead of text: the grocery offer's link is built from the configured site address.
 * It is put together once, when the module loads, so `config` must be ready by then and a later
 * change to it is not picked up.
 */
import { config } from '@/services/config';
import type { Texts, Translation } from '../catalogueTypes';

/**
 * `title` and `description` are joined by the slide key, so a second slide needs the same new key
 * in both. Only `grocery` has a `url`; `mealkit` has none, and code handling both offers must
 * allow for that. The path adds its own slash, so `webSiteUrl` should not end in one.
 */
const en = {
  login: 'Log in',
  createAccount: 'Create account',
  createAccountLink: 'Create one here',
  continueAsGuest: 'Continue as a guest',
  signUp: 'Sign up',
  or: 'or',
  skipForNow: 'Skip for now',
  title: {
    slide_1: 'Your weekly meal kit, made easy',
  },
  description: {
    slide_1:
      'Chef-approved recipes and products, chosen for their top-quality and taste, are added every week.',
  },
  upsellButtons: {
    mealkit: {
      title: 'Weekly meal kits',
      description: 'Pick your recipes and get all the ingredients in one box.',
    },
    grocery: {
      title: 'Groceries on demand',
      description: 'Order what you need and get it at your door today.',
      url: `${config.webSiteUrl}/on-demand`,
    },
  },
} as const;

/**
 * The French link puts `/fr-CA` between the site address and the path, where English has no
 * language part. Copying the English line here would send French readers to the address used for
 * English.
 */
const fr: Translation<typeof en> = {
  login: 'Se connecter',
  createAccount: 'Créer un compte',
  createAccountLink: 'Créez-en un ici',
  continueAsGuest: 'Continuer sans compte',
  signUp: "S'inscrire",
  or: 'ou',
  skipForNow: 'Plus tard',
  title: {
    slide_1: 'Votre boîte-repas de la semaine, en toute simplicité',
  },
  description: {
    slide_1:
      'Chaque semaine, de nouvelles recettes et de nouveaux produits approuvés par nos chefs, choisis pour leur qualité et leur goût.',
  },
  upsellButtons: {
    mealkit: {
      title: 'Boîtes-repas de la semaine',
      description: 'Choisissez vos recettes et recevez tous les ingrédients dans une seule boîte.',
    },
    grocery: {
      title: 'Épicerie sur demande',
      description: "Commandez ce qu'il vous faut et recevez-le chez vous aujourd'hui.",
      url: `${config.webSiteUrl}/fr-CA/on-demand`,
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
