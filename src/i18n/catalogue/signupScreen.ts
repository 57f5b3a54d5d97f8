import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: {
    step_1: 'Choose your plan',
    step_2: 'Create your account',
    step_3: 'Delivery and payment',
  },
  subtitle: {
    step_1: 'Tell us how you like to eat. You can change your plan at any time.',
    step_2: 'Keep your plan and your deliveries in one place.',
    step_3: 'Tell us where to bring your first box.',
  },
  step_1: {
    preferences: 'Your preferences',
    selectMealPlan: 'Select your meal plan',
    planSize: 'Plan size',
    seeMore: 'See More',
    numServings: 'Number of servings',
    numRecipes: 'Number of recipes per week',
    enjoy: 'Enjoy',
    recipeNumber: '60+',
    weeklyOptions: 'weekly options',
    reviewPlan: 'Review your plan',
    perServing: 'per serving',
    free: 'FREE',
    shipping: 'Delivery',
    weekTotal: 'Weekly total',
    plans: {
      classic: {
        title: 'Classic recipes',
        description: 'A bit of everything, from comfort food to new flavours.',
      },
      easyPrep: {
        title: 'Easy Prep recipes',
        description: 'Less chopping, fewer steps, dinner sooner.',
      },
      family: {
        title: 'Family recipes',
        description: 'Simple dinners that kids and grown-ups both enjoy.',
      },
      lumora: {
        title: 'Lumora recipes',
        description: 'Light, balanced meals full of fresh ingredients.',
      },
      vegetarian: {
        title: 'Vegetarian recipes',
        description: 'Colourful meat-free meals that really fill you up.',
      },
    },
  },
  step_2: {
    noCommitments: 'No commitments',
    pauseCancelText: 'Pause or cancel anytime',
  },
  step_3: {
    getThisPlan: 'Get this plan',
    paymentInfo: 'Payment information',
    firstWeekTotal: 'First week total',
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
    placeholders: {
      email: 'Email address',
      password: 'Password',
      confirmPassword: 'Confirm password',
    },
    buttonCTA: 'Create account',
    errors: {
      email: 'Email is required',
      password: 'Password is required',
      confirmPwd: 'Confirm Password is required',
      passwordNotMatching: 'Both passwords must be identical',
      genericError: 'Please enter a valid email id',
      existingEmail: 'This email has been already registered with us',
    },
    step_3: {
      step_1: 'Delivery information',
      step_2: 'Payment information',
      cardNumber: 'CC #',
      mmyy: 'MM/YY',
      cvc: 'CVC',
      discounts: 'Discounts',
    },
  },
  dualAccount: {
    accountAlreadyExistsHeading: 'Oops! It seems that this account already exists.',
    accountAlreadyExists:
      'The selected coupon code is available for new clients only. If you confirm your order, your first delivery will be charged at full price.',
  },
} as const;

const fr: Translation<typeof en> = {
  title: {
    step_1: 'Choisissez votre plan',
    step_2: 'Créez votre compte',
    step_3: 'Livraison et paiement',
  },
  subtitle: {
    step_1: 'Dites-nous ce que vous aimez manger. Vous pourrez changer de plan en tout temps.',
    step_2: 'Retrouvez votre plan et vos livraisons au même endroit.',
    step_3: 'Dites-nous où livrer votre première boîte.',
  },
  step_1: {
    preferences: 'Vos préférences',
    selectMealPlan: 'Sélectionnez votre plan de repas',
    planSize: 'Taille du plan',
    seeMore: 'Voir plus',
    numServings: 'Nombre de portions',
    numRecipes: 'Nombre de recettes par semaine',
    enjoy: 'Savourez',
    recipeNumber: 'plus de 60',
    weeklyOptions: 'choix par semaine',
    reviewPlan: 'Vérifiez votre plan',
    perServing: 'par portion',
    free: 'GRATUITE',
    shipping: 'Livraison',
    weekTotal: 'Total par semaine',
    plans: {
      classic: {
        title: 'Recettes classiques',
        description: 'Un peu de tout, des plats réconfortants aux nouvelles saveurs.',
      },
      easyPrep: {
        title: 'Recettes Zipora',
        description: "Moins de préparation, moins d'étapes, un souper prêt plus vite.",
      },
      family: {
        title: 'Recettes familiales',
        description: 'Des soupers simples qui plaisent aux petits comme aux grands.',
      },
      lumora: {
        title: 'Recettes Solvane',
        description: "Des repas légers et équilibrés, pleins d'ingrédients frais.",
      },
      vegetarian: {
        title: 'végétariennes',
        description: 'Des repas sans viande, colorés et rassasiants.',
      },
    },
  },
  step_2: {
    noCommitments: 'Sans engagement',
    pauseCancelText: 'Pause ou annulation en tout temps',
  },
  step_3: {
    getThisPlan: 'Choisir ce plan',
    paymentInfo: 'Informations de paiement',
    firstWeekTotal: 'Total de la première semaine',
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
    placeholders: {
      email: 'Adresse courriel',
      password: 'Mot de passe',
      confirmPassword: 'Confirmer le mot de passe',
    },
    buttonCTA: 'Créer un compte',
    errors: {
      email: 'Adresse courriel requise',
      password: 'Mot de passe requis ',
      confirmPwd: 'Confirmation du mot de passe requise',
      passwordNotMatching: 'Les deux mots de passe doivent être identiques',
      genericError: 'Veuillez entrer une adresse courriel valide',
      existingEmail: 'Cette adresse courriel est déjà associée à un compte',
    },
    step_3: {
      step_1: 'Informations de livraison',
      step_2: 'Informations de paiement',
      cardNumber: 'N° de carte',
      mmyy: 'MM/AA',
      cvc: 'CVC',
      discounts: 'Rabais',
    },
  },
  dualAccount: {
    accountAlreadyExistsHeading: 'Oops! Il semblerait que ce compte existe déjà.',
    accountAlreadyExists:
      'Le code promo sélectionné est offert aux nouveaux clients seulement. Si vous confirmez votre commande, votre première livraison sera facturée au plein prix.',
  },
};

export const texts: Texts<typeof en> = { en, fr };
