/*
 * Holds the English and French wording for a meal kit subscription and exports both by language.
 * One group speaks to customers without a subscription, the other describes an existing plan and
 * its meal types. The plan card splits into title, with the row labels, and value, with the
 * templates filled from the plan.
 */
import type { Texts, Translation } from '../catalogueTypes';

/**
 * In totalCostPerWeek the $ is a plain dollar sign before a {{…}} slot: 71.94 and 11.99 give
 * "$71.94 ($11.99/serving)". The string must stay in ordinary quotes, since in backticks ${ would
 * start an interpolation. Slot names do not always match their key: mealsPerWeek is filled through
 * {{numberOfRecipes}}.
 */
const en = {
  noSubscription: {
    title: 'Meal kit subscription',
    description:
      'Get fresh ingredients and easy recipes delivered every week. Skip a week or cancel at any time.',
  },
  subscription: {
    title: 'My meal kit plan',
    numberOfMeals: 'Number of meals per week',
    mealQuantityError: 'Please select between {{minValue}} and {{maxValue}} recipes',
    editSubscriptionTitle: 'What meal types would you prefer?',
    heatneat: {
      title: 'Vozu & Vuz',
      description: 'Choose a plan that fits your lifestyle, and you.',
    },
    readyToCook: {
      title: 'Ready-to-cook',
      description:
        'Choose the recipes you enjoy cooking most. We bring the ingredients, measured and ready to go.',
    },
    card: {
      title: {
        name: 'Plan',
        recipesPerWeek: 'Recipes/week',
        servings: 'Servings',
        totalCostPerWeek: 'Total per week',
        deliveryDay: 'Delivery day',
      },
      value: {
        notAvailable: 'Not available',
        recipesPerWeek: '{{recipesPerWeek}} recipes',
        servings: '{{servings}} servings',
        mealsPerWeek: '{{numberOfRecipes}} meals per week',
        totalCostPerWeek: '${{totalCostPerWeek}} (${{totalCostPerServing}}/serving)',
      },
    },
  },
} as const;

/**
 * The dollar sign stays in front of the amount, as in English, so the caller passes bare numbers
 * for both languages. mealQuantityError names both limits, so 2 and 6 give "entre 2 et 6
 * recettes".
 */
const fr: Translation<typeof en> = {
  noSubscription: {
    title: 'Abonnement aux boîtes-repas',
    description:
      'Recevez chaque semaine des ingrédients frais et des recettes faciles. Sautez une semaine ou annulez en tout temps.',
  },
  subscription: {
    title: 'Mon plan de boîtes-repas',
    numberOfMeals: 'Nombre de repas par semaine',
    mealQuantityError: 'Veuillez sélectionner entre {{minValue}} et {{maxValue}} recettes',
    editSubscriptionTitle: 'Quels types de repas préférez-vous?',
    heatneat: {
      title: 'Prêt-à-manger',
      description: 'Choisissez un plan à votre image et à votre rythme.',
    },
    readyToCook: {
      title: 'Prêt-à-cuisine',
      description:
        'Choisissez les recettes que vous aimez cuisiner. Nous livrons les ingrédients, déjà mesurés.',
    },
    card: {
      title: {
        name: 'Plan',
        recipesPerWeek: 'Recettes par semaine',
        servings: 'Portions',
        totalCostPerWeek: 'Total par semaine',
        deliveryDay: 'Jour de livraison',
      },
      value: {
        notAvailable: 'Non disponible',
        recipesPerWeek: '{{recipesPerWeek}} recettes',
        servings: '{{servings}} portions',
        mealsPerWeek: '{{numberOfRecipes}} repas par semaine',
        totalCostPerWeek: '${{totalCostPerWeek}} (${{totalCostPerServing}}/portion)',
      },
    },
  },
};

export const texts: Texts<typeof en> = { en, fr };
