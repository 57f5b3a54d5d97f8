import type { Texts, Translation } from '../catalogueTypes';

const en = {
  carousel: {
    title: 'Choose from 28 delicious recipes every week',
  },
  deliveryDay: 'Delivery day',
  greeting: 'Hi {{name}},',
  otherDay: 'We can’t deliver to your address on {{wanted}}. Your first box comes on {{date}}.',
  planGone: 'The {{planName}} plan isn’t available at your address. Here is another one.',
  sizeGone: 'The {{planName}} plan no longer comes in your size. Here is the nearest one.',
  planName: '{{planName}} plan',
  planStatus: 'Your plan is inactive',
  reactivatePlan: 'Reactivate your \nprevious plan',
  summary: {
    numberMealsPerWeek_1: 'meals x',
    numberMealsPerWeek_2: 'people',
  },
  mealsPerWeek: '{{numberOfRecipes}} meals per week',
  acceptOffer: 'Accept offer',
  reviewDetails: 'Review your details',
  editAddress: 'Edit here if address is different',
  plan: {
    summary: {
      priceServing: 'Per serving',
    },
  },
  reviewHeading: 'Review your plan',
  saveAndReactivate: 'Save and reactivate',
} as const;

const fr: Translation<typeof en> = {
  carousel: {
    title: 'Choisissez parmi 28 délicieuses recettes chaque semaine',
  },
  deliveryDay: 'Jour de livraison',
  greeting: 'Bonjour {{name}},',
  otherDay:
    'Nous ne pouvons pas livrer à votre adresse le {{wanted}}. Votre première boîte arrivera le {{date}}.',
  planGone: 'Le plan {{planName}} n’est pas offert à votre adresse. En voici un autre.',
  sizeGone: 'Le plan {{planName}} n’est plus offert dans votre format. Voici le plus proche.',
  planName: 'Plan {{planName}}',
  planStatus: 'Votre plan est inactif',
  reactivatePlan: 'Réactivez votre \nplan précédent',
  summary: {
    numberMealsPerWeek_1: 'repas x',
    numberMealsPerWeek_2: 'personnes',
  },
  mealsPerWeek: '{{numberOfRecipes}} repas par semaine',
  acceptOffer: "Accepter l'offre",
  reviewDetails: 'Vérifier mes informations',
  editAddress: "L'adresse a changé? Modifiez-la ici",
  plan: {
    summary: {
      priceServing: 'Par portion',
    },
  },
  reviewHeading: 'Vérifiez votre plan',
  saveAndReactivate: 'Enregistrer et réactiver',
};

export const texts: Texts<typeof en> = { en, fr };
