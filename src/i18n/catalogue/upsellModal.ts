/*
 * Promotes a weekly plan in English and French, with one title for starting and another for
 * reactivating it; the three selling points below are shared, so they must suit both cases.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Start your weekly plan',
  reactivateTitle: 'Reactivate your weekly plan',
  list: {
    pointOne: 'New recipes to choose from every week',
    pointTwo: 'Groceries delivered with your meals',
    pointThree: 'Skip a week or cancel at any time',
  },
} as const;

const fr: Translation<typeof en> = {
  title: 'Commencez votre plan hebdomadaire',
  reactivateTitle: 'Réactivez votre plan hebdomadaire',
  list: {
    pointOne: 'De nouvelles recettes au choix chaque semaine',
    pointTwo: 'Votre épicerie livrée avec vos repas',
    pointThree: 'Sautez une semaine ou annulez en tout temps',
  },
};

export const texts: Texts<typeof en> = { en, fr };
