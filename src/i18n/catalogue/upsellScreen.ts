/*
 * Carries the English and French wording of a sign-up flow for a weekly plan, from choosing the
 * plan through account, delivery and payment to the confirmation. The English table fixes the
 * keys, the French one has to mirror them, and index.ts reads whichever belongs to the app
 * language. Some entries are whole sentences with {{name}} marks, while others are fragments that
 * the screen joins with numbers, dates or links. Those fragments depend on word order and on the
 * spaces at their ends, so change them only together with the code that joins them.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * numberMealsPerWeek_1 and _2 have no marks, so the numbers go around them: 3 and 2 make "3 meals
 * for 2 people per week". The _3 text is complete and takes mealsPerWeek instead.
 * purchasePolicySubscribe ends in a space, which keeps it apart from what follows. The multiBox
 * keys count from zero but their labels from one, so index 2 reads "Delivery 3"; there are labels
 * for four deliveries, and a fifth would need a new key in both tables. In reactivationSubtitle,
 * {0} is a positional mark beside the named userAddress, and the two forms are not
 * interchangeable.
 */
const en = {
  steps: {
    step_1: {
      title: 'My plan',
    },
    step_2: {
      title: 'Account',
    },
    step_3: {
      title: 'Delivery',
    },
    step_4: {
      title: 'Payment',
    },
    step_5: {
      title: 'Select meals',
    },
    position: 'Step {{number}} of {{total}}: {{name}}',
  },
  plan: {
    title: 'Choose your plan',
    subtitle: 'Which meals do you feel like cooking?',
    description: 'You can change your plan, skip a week or cancel at any time.',
    numMeals: 'How many meals would you like to receive each week?',
    numServings: 'How many servings would you like per meal?',
    categories: {
      classic: {
        title: 'Classic',
        description: 'A bit of everything: comforting favourites and new flavours every week.',
      },
      vegetarian: {
        title: 'Vegetarian',
        description: 'Colourful meat-free meals that really fill you up.',
      },
      easyPrep: {
        title: 'Easy Prep',
        description: 'Less chopping and fewer steps, for busy weeknights.',
      },
      lumora: {
        title: 'Lumora',
        description: 'Light, balanced meals full of fresh ingredients.',
      },
      family: {
        title: 'Family',
        description: 'Simple dinners that kids and grown-ups both enjoy.',
      },
      value: {
        title: 'Value',
        description: 'Simple, tasty meals that go easy on your budget.',
      },
      heatneat: {
        title: 'Vozu & Vuz',
        description: 'Prepared meals delivered fresh and ready in 2 minutes.',
      },
    },
    summary: {
      title: 'Your plan summary',
      numberMealsPerWeek_1: 'meals for',
      numberMealsPerWeek_2: 'people per week',
      numberMealsPerWeek_3: '{{mealsPerWeek}} meals per week',
      priceServing: 'Price per serving',
      delivery: 'Delivery',
      discount: 'Your discount',
      firstBoxTotal: 'First box total',
      otherPlansOffer: 'Your offer ({{code}}) doesn’t apply to this plan.',
      skipOrCancelWeek: 'You can skip a week or cancel at any time.',
      code: 'CODE',
    },
    carousel: {
      title: "A taste of this week's menu",
    },
  },
  payment: {
    delivery: {
      title: 'Delivery information',
      deliveryAddress: 'Delivery address:',
      firstDelivery: 'First delivery:',
      purchasePolicySubscribe: 'By clicking subscribe, you agree to our ',
    },
  },
  confirmationPage: {
    title: 'Bon Appetit!',
    subtitle: 'Your first delivery will be arriving on',
    plan: 'Your plan',
    address: 'to {{userAddress}}',
    reactivationSubtitle: 'Your first delivery will be arriving on {0} to {{userAddress}}',
  },
  form: {
    delivery: {
      contactInformation: {
        title: 'Your contact information',
      },
    },
  },
  footer: {
    title_1: 'Fresh, local ingredients',
    title_2: 'Build your basket your way',
    title_3: 'New recipes & products added weekly',
    title_4: 'Recyclable packaging',
  },
  multiBox: {
    couponCtaText: 'Got another coupon code?',
    multiBoxSaving: "You'll save {{discountTotal}} in total!",
    timeRemaining: 'You have {0} to use this offer! ',
    showMore: 'Show more',
    showLess: 'Show less',
    discountAmount: '{{amount}} off',
    0: 'Delivery 1',
    1: 'Delivery 2',
    2: 'Delivery 3',
    3: 'Delivery 4',
  },
} as const;

/**
 * Plan titles are not word-for-word translations, so code must tell plans apart by the key under
 * categories and not by the title shown. The fragments around the meal numbers keep the English
 * order: 3 and 2 make "3 repas pour 2 personnes par semaine". The position text is filled in first
 * and typeset second: number 2, total 5 and name "Compte" give "Étape 2 sur 5 : Compte", where the
 * space before the colon is now a narrow no-break one. That step replaces a space but adds none,
 * so "cuisiner?" stays closed up.
 */
const fr: Translation<typeof en> = {
  steps: {
    step_1: {
      title: 'Mon plan',
    },
    step_2: {
      title: 'Compte',
    },
    step_3: {
      title: 'Livraison',
    },
    step_4: {
      title: 'Paiement',
    },
    step_5: {
      title: 'Choix de repas',
    },
    position: 'Étape {{number}} sur {{total}} : {{name}}',
  },
  plan: {
    title: 'Choisissez votre plan',
    subtitle: 'Quels repas avez-vous envie de cuisiner?',
    description: 'Vous pouvez changer de plan, sauter une semaine ou annuler en tout temps.',
    numMeals: 'Combien de repas souhaitez-vous recevoir chaque semaine?',
    numServings: 'Combien de portions souhaitez-vous par repas?',
    categories: {
      classic: {
        title: 'Classique',
        description:
          'Un peu de tout : des classiques réconfortants et de nouvelles saveurs chaque semaine.',
      },
      vegetarian: {
        title: 'Végétarien',
        description: 'Des repas sans viande, colorés et rassasiants.',
      },
      easyPrep: {
        title: 'Zipora',
        description: "Moins de préparation et moins d'étapes, pour les soirs de semaine chargés.",
      },
      lumora: {
        title: 'Solvane',
        description: "Des repas légers et équilibrés, pleins d'ingrédients frais.",
      },
      family: {
        title: 'Familial',
        description: 'Des soupers simples qui plaisent aux petits comme aux grands.',
      },
      value: {
        title: 'Econo Classique',
        description: 'Des repas simples et savoureux qui ménagent votre budget.',
      },
      heatneat: {
        title: 'Prêt-à-manger',
        description: 'Des repas cuisinés, livrés frais et prêts en 2 minutes.',
      },
    },
    summary: {
      title: 'Résumé de votre plan',
      numberMealsPerWeek_1: 'repas pour',
      numberMealsPerWeek_2: 'personnes par semaine',
      numberMealsPerWeek_3: '{{mealsPerWeek}} repas par semaine',
      priceServing: 'Prix par portion',
      delivery: 'Livraison',
      discount: 'Votre rabais',
      firstBoxTotal: 'Total de la première boîte',
      otherPlansOffer: 'Votre offre ({{code}}) ne s’applique pas à ce plan.',
      skipOrCancelWeek: 'Vous pouvez sauter une semaine ou annuler en tout temps.',
      code: 'CODE',
    },
    carousel: {
      title: 'Un avant-goût du menu de la semaine',
    },
  },
  payment: {
    delivery: {
      title: 'Informations de livraison',
      deliveryAddress: 'Adresse de livraison :',
      firstDelivery: 'Première livraison :',
      purchasePolicySubscribe: 'En validant votre inscription, vous acceptez notre ',
    },
  },
  confirmationPage: {
    title: 'Bon appétit!',
    subtitle: 'Votre première commande sera livrée',
    plan: 'Votre plan',
    address: 'à {{userAddress}}',
    reactivationSubtitle: 'Votre première commande sera livrée {0} à {{userAddress}}',
  },
  form: {
    delivery: {
      contactInformation: {
        title: 'Vos coordonnées',
      },
    },
  },
  footer: {
    title_1: 'Des ingrédients frais et locaux',
    title_2: 'Un panier à votre goût',
    title_3: 'Nouvelles recettes et nouveaux produits chaque semaine',
    title_4: 'Emballage recyclable',
  },
  multiBox: {
    couponCtaText: 'Vous avez un autre code promo?',
    multiBoxSaving: 'Vous bénéficierez de {{discountTotal}} de rabais au total!',
    timeRemaining: 'Vous avez {0} minutes pour profiter de cette offre! ',
    showMore: 'Voir plus',
    showLess: 'Voir moins',
    discountAmount: '{{amount}} de rabais',
    0: 'Livraison 1',
    1: 'Livraison 2',
    2: 'Livraison 3',
    3: 'Livraison 4',
  },
};

/**
 * The property names are the language codes by which index.ts reads a table, so they must stay en
 * and fr even if the constants above are renamed.
 */
export const texts: Texts<typeof en> = { en, fr };
