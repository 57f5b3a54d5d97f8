import type { Texts, Translation } from '../catalogueTypes';

/** What can come between a visitor and their first box, and how it goes on. */
const en = {
  ruleMet: '{{rule}}: done',
  ruleMissed: '{{rule}}: missing',
  preparingAccount: 'Setting up your account…',
  accountFailed: 'We couldn’t finish setting up your account',
  subscribed: {
    title: 'You already have a subscription',
    text: 'Your boxes are in My Menu. You can change your plan in your account.',
    button: 'Go to My Menu',
  },
  notServed: 'We don’t deliver to this address yet. Please change it to continue.',
  couponDropped: {
    title: 'We had to remove the code {{code}}',
    text: 'You are not subscribed yet. Please check your new total, or enter another code.',
  },
  pricesFailed: 'We couldn’t load the price of your plan',
  planNotSold: {
    title: 'This plan isn’t available at your address',
    button: 'Choose another plan',
  },
} as const;

const fr: Translation<typeof en> = {
  ruleMet: '{{rule}} : c’est fait',
  ruleMissed: '{{rule}} : manquant',
  preparingAccount: 'Nous préparons votre compte…',
  accountFailed: 'Impossible de terminer la création de votre compte',
  subscribed: {
    title: 'Vous avez déjà un abonnement',
    text: 'Vos boîtes sont dans Mon Menu. Vous pouvez changer de plan dans votre compte.',
    button: 'Aller à Mon Menu',
  },
  notServed: 'Nous ne livrons pas encore à cette adresse. Veuillez la modifier pour continuer.',
  couponDropped: {
    title: 'Nous avons dû retirer le code {{code}}',
    text: 'Votre abonnement n’est pas encore créé. Vérifiez votre nouveau total ou entrez un autre code.',
  },
  pricesFailed: 'Impossible de charger le prix de votre plan',
  planNotSold: {
    title: 'Ce plan n’est pas offert à votre adresse',
    button: 'Choisir un autre plan',
  },
};

export const texts: Texts<typeof en> = { en, fr };
