import type { French } from '../catalogueTypes';

const en = {
  editPlanFrequency: {
    warning:
      'Any changes to your mealkit plan will cause changes to your order. Kindly ensure that you review your orders prior to logging out.',
  },
  hasBegun: 'Your subscription has started.',
  hasEnded: 'Your subscription has ended.',
  onlyDayChanged: 'Your delivery day was changed, but your plan was not. Please try again.',
} as const;

const fr: French<typeof en> = {
  editPlanFrequency: {
    warning:
      'Toute modification de votre plan de boîtes-repas entraîne des changements dans vos commandes. Pensez à les vérifier avant de vous déconnecter.',
  },
  hasBegun: 'Votre abonnement a commencé.',
  hasEnded: 'Votre abonnement a pris fin.',
  onlyDayChanged: 'Votre jour de livraison a été modifié, mais pas votre plan. Veuillez réessayer.',
};

export const texts = { en, fr };
