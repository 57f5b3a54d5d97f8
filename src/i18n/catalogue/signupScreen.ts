import type { French } from '../catalogueTypes';

const en = {
  step_1: {
    seeMore: 'See More',
    enjoy: 'Enjoy',
    recipeNumber: '60+',
    weeklyOptions: 'weekly options',
  },
  step_2: {
    noCommitments: 'No commitments',
    pauseCancelText: 'Pause or cancel anytime',
  },
  step_5: {
    totalServings: '{{servings}} servings total at ',
    regularPrice: '{{regularPrice}}',
    discountedPrice: ' {{discountedPrice}}',
    perServing: ' each',
  },
  step_6: {
    title: "Choose the plan that's right for you",
    showBenefits: 'See benefits',
    hideBenefits: 'Hide',
    recommended: 'RECOMMENDED',
    otherPlans: 'other great plans',
    serving: '/serving',
  },
  step_7: {
    planDescription: '{{numberOfRecipes}} meals for {{numberOfPortions}} people per week',
    savingsText: "You'll save {{savingsAmount}}",
    planDescriptionHeatAndEat: '{{numberOfRecipes}} meals',
  },
  form: {
    errors: {
      email: 'Email is required',
      existingEmail: 'This email has been already registered with us',
    },
    step_3: {
      cardNumber: 'CC #',
      mmyy: 'MM/YY',
      cvc: 'CVC',
    },
  },
  dualAccount: {
    accountAlreadyExistsHeading: 'Oops! It seems that this account already exists.',
    accountAlreadyExists:
      'The selected coupon code is available for new clients only. If you confirm your order, your first delivery will be charged at full price.',
  },
} as const;

const fr: French<typeof en> = {
  step_1: {
    seeMore: 'Voir plus',
    enjoy: 'Savourez',
    recipeNumber: 'plus de 60',
    weeklyOptions: 'choix par semaine',
  },
  step_2: {
    noCommitments: 'Sans engagement',
    pauseCancelText: 'Pause ou annulation en tout temps',
  },
  step_5: {
    totalServings: '{{servings}} portions à ',
    regularPrice: '{{regularPrice}}',
    discountedPrice: ' {{discountedPrice}}',
    perServing: ' chacune',
  },
  step_6: {
    title: 'Choisissez le plan qui vous convient',
    showBenefits: 'Voir les avantages',
    hideBenefits: 'Masquer',
    recommended: 'RECOMMENDÉ',
    otherPlans: "d'autres excellents plans",
    serving: '/portion',
  },
  step_7: {
    planDescription: '{{numberOfRecipes}} recettes pour {{numberOfPortions}} personnes par semaine',
    savingsText: 'Vous bénéficierez de {{savingsAmount}}',
    planDescriptionHeatAndEat: '{{numberOfRecipes}} repas',
  },
  form: {
    errors: {
      email: 'Adresse courriel requise',
      existingEmail: 'Cette adresse courriel est déjà associée à un compte',
    },
    step_3: {
      cardNumber: 'N° de carte',
      mmyy: 'MM/AA',
      cvc: 'CVC',
    },
  },
  dualAccount: {
    accountAlreadyExistsHeading: 'Oops! Il semblerait que ce compte existe déjà.',
    accountAlreadyExists:
      'Le code promo sélectionné est offert aux nouveaux clients seulement. Si vous confirmez votre commande, votre première livraison sera facturée au plein prix.',
  },
};

export const texts = { en, fr };
