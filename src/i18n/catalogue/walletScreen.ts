import type { French } from '../catalogueTypes';

const en = {
  title: 'Welcome to your wallet',
  credits: '{{amount}}',
  creditsFailure: 'We couldn’t load your credits',
  details: {
    credits: 'Your credits',
    activeDiscount: 'Active discount',
  },
  discounts: {
    title: 'Your discounts',
    failure: 'We couldn’t load your discounts',
    detailsCard: {
      title: '{{amount}} off',
      titleComplete: 'Completed',
      numUsed: '{{numUsed}} out of {{totalDiscounts}} used',
      description: 'Automatically applied to your weekly order.',
      descriptionCompleted: "Thank you for choosing us - here's to more savings ahead!",
    },
  },
} as const;

const fr: French<typeof en> = {
  title: 'Votre portefeuille',
  credits: '{{amount}}',
  creditsFailure: 'Impossible de charger vos crédits',
  details: {
    credits: 'Vos crédits',
    activeDiscount: 'Rabais actif',
  },
  discounts: {
    title: 'Vos rabais',
    failure: 'Impossible de charger vos rabais',
    detailsCard: {
      title: '{{amount}} de rabais',
      titleComplete: 'Terminé',
      numUsed: '{{numUsed}} de {{totalDiscounts}} offres utilisées',
      description: 'Appliqué automatiquement à votre commande de la semaine.',
      descriptionCompleted: "Merci de nous avoir choisis. D'autres économies vous attendent!",
    },
  },
};

export const texts = { en, fr };
