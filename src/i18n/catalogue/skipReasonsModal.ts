import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Why are you skipping this week?',
  description: 'Your answer helps us make your next boxes better.',
  reasons: {
    dontLikeTheRecipes: "I don't like this week's recipes",
    isntWorthTheMoney: "It isn't worth the money",
    onVacation: "I'm on vacation",
    dontWantEveryWeek: "I don't want a box every week",
    priceTooHigh: 'The price is too high',
    otherDinnerPlans: 'I have other dinner plans',
    otherProvider: 'I ordered from someone else',
    other: 'Other',
  },
  textInputPlaceholder: 'Tell us more',
  cta: 'Skip this week',
} as const;

const fr: Translation<typeof en> = {
  title: 'Pourquoi sautez-vous cette semaine?',
  description: 'Votre réponse nous aide à améliorer vos prochaines boîtes.',
  reasons: {
    dontLikeTheRecipes: 'Les recettes de cette semaine ne me plaisent pas',
    isntWorthTheMoney: 'Ça ne vaut pas le prix',
    onVacation: 'Je suis en vacances',
    dontWantEveryWeek: 'Je ne veux pas une boîte chaque semaine',
    priceTooHigh: 'Le prix est trop élevé',
    otherDinnerPlans: "J'ai prévu autre chose pour souper",
    otherProvider: "J'ai commandé ailleurs",
    other: 'Autre',
  },
  textInputPlaceholder: 'Dites-nous-en plus',
  cta: 'Sauter cette semaine',
};

export const texts: Texts<typeof en> = { en, fr };
