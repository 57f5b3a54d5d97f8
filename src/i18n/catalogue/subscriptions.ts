import type { Texts, Translation } from '../catalogueTypes';

const en = {
  editPlanFrequency: {
    title: 'Would fewer deliveries suit you better?',
    description: "Choose how often you'd like to receive a box.",
    updateFrequencyButton: 'Update frequency',
    cancelAnywayButton: 'Cancel anyway',
    frequencyUpdated: 'Your preferences have now been updated',
    weeks: {
      0: 'Every week',
      1: 'Every 2 weeks',
      2: 'Every 4 weeks',
    },
    warning:
      'Any changes to your mealkit plan will cause changes to your order. Kindly ensure that you review your orders prior to logging out.',
  },
  hasBegun: 'Your subscription has started.',
  hasEnded: 'Your subscription has ended.',
  onlyDayChanged: 'Your delivery day was changed, but your plan was not. Please try again.',
} as const;

const fr: Translation<typeof en> = {
  editPlanFrequency: {
    title: 'Préférez-vous des livraisons moins fréquentes?',
    description: 'Choisissez à quelle fréquence vous souhaitez recevoir une boîte.',
    updateFrequencyButton: 'Changer la fréquence',
    cancelAnywayButton: 'Annuler quand même',
    frequencyUpdated: 'Vos préférences ont été mises à jour',
    weeks: {
      0: 'Chaque semaine',
      1: 'Toutes les 2 semaines',
      2: 'Toutes les 4 semaines',
    },
    warning:
      'Toute modification de votre plan de boîtes-repas entraîne des changements dans vos commandes. Pensez à les vérifier avant de vous déconnecter.',
  },
  hasBegun: 'Votre abonnement a commencé.',
  hasEnded: 'Votre abonnement a pris fin.',
  onlyDayChanged: 'Votre jour de livraison a été modifié, mais pas votre plan. Veuillez réessayer.',
};

export const texts: Texts<typeof en> = { en, fr };
