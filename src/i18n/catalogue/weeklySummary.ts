/*
 * Describes the contents of a weekly box in English and French, with a separate title and subtitle
 * for an empty one, and offers add-ons beside the meals.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * servingText is a finished phrase with its own number and noun: quantity 2 and "4 servings" give
 * "2 in your box (4 servings)".
 */
const en = {
  title: "What's in your box",
  subtitle: "We picked {{numberOfRecipes}} meals we thought you'd like",
  cta: 'Change meals',
  done: 'Complete order',
  continue: 'Continue',
  productCard: {
    quantityText: '{{quantity}} in your box ({{servingText}})',
  },
  tooltip: {
    description: 'We handpicked {{numberOfRecipes}} meals with your preferences in mind',
  },
  addons: {
    title: 'Vessimo Market!',
    subtitle:
      'Diversify your dining experience by pairing your meals with an array of side dishes, desserts, and other delicious options.',
    cta: 'Shop Add-ons',
  },
  titleEmpty: 'Your box is empty',
  subtitleEmpty: 'Add something to your box to get a delivery this week',
} as const;

/**
 * Brackets are typeset after the values are in, so a servingText of "4 portions" gets a no-break
 * space after the 4 and stays on one line.
 */
const fr: Translation<typeof en> = {
  title: "Coup d'œil à votre boîte",
  subtitle: 'Nous avons pré-selectionné {{numberOfRecipes}} repas pour vous',
  cta: 'Modifier les repas',
  done: 'Terminer la commande',
  continue: 'Continuer',
  productCard: {
    quantityText: '{{quantity}} dans votre boîte ({{servingText}})',
  },
  tooltip: {
    description:
      'Nous avons sélectionné {{numberOfRecipes}} repas en tenant compte de vos préférences.',
  },
  addons: {
    title: 'Marché Vessimo !',
    subtitle:
      "Diversifiez votre expérience culinaire en associant vos repas à une variété d'accompagnements, de desserts et d'autres délicieuses options.",
    cta: 'Voir produits complémentaires',
  },
  titleEmpty: 'Votre boite est vide',
  subtitleEmpty: 'Ajouter un article dans votre boîte pour recevoir une livraison cette semaine',
};

export const texts: Texts<typeof en> = { en, fr };
