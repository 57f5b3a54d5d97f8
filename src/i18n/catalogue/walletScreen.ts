/*
 * Words a wallet screen in English and French: credits, discounts and benefits, each under its own
 * group. Credits and discounts have separate failure messages, so one can fail to load while the
 * other is still shown.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * The credits text is nothing but its mark, so the amount must arrive fully formatted, currency
 * sign included. A discount card has two states with a title and a description each, and the keys
 * of the finished state end differently: titleComplete but descriptionCompleted.
 */
const en = {
  pageTitle: 'Wallet',
  title: 'Welcome to your wallet',
  description: 'All your credits and discounts, in one place.',
  credits: '{{amount}}',
  creditsFailure: 'We couldn’t load your credits',
  details: {
    credits: 'Your credits',
    activeDiscount: 'Active discount',
  },
  info: {
    explore: 'Explore your benefits',
    benefits: 'Your benefits',
    memberBenefits: 'Member benefits',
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
  moreBenefits: {
    title: 'More benefits',
  },
} as const;

/**
 * The counts are filled in by name: numUsed 2 and totalDiscounts 5 give "2 de 5 offres utilisées".
 */
const fr: Translation<typeof en> = {
  pageTitle: 'Portefeuille',
  title: 'Votre portefeuille',
  description: 'Tous vos crédits et vos rabais, au même endroit.',
  credits: '{{amount}}',
  creditsFailure: 'Impossible de charger vos crédits',
  details: {
    credits: 'Vos crédits',
    activeDiscount: 'Rabais actif',
  },
  info: {
    explore: 'Découvrez vos avantages',
    benefits: 'Vos avantages',
    memberBenefits: 'Avantages des membres',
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
  moreBenefits: {
    title: "Plus d'avantages",
  },
};

export const texts: Texts<typeof en> = { en, fr };
