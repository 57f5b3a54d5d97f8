/*
 * Holds the texts of the product detail page, in English and French: headings, allergen lines, the
 * nutrition table, portion sizes, and the messages for a product or protein options that can't be
 * shown. The nutrition table is keyed by nutrient, and each entry has a label and a unit, so a row
 * is made by looking up the nutrient's key and placing its amount beside them.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Product Details',
  description: 'Description',
  ingredients: 'Ingredients',
  contains: 'Contains: {{allergenText}}',
  mayContain: 'May Contain: {{allergenText}}',
  nutrition: 'Nutrition',
  nutritionData: {
    totalFat: {
      label: 'Total Fat',
      unit: 'g',
    },
    fat: {
      label: 'Fat',
      unit: 'g',
    },
    saturatedFat: {
      label: 'Saturated Fat',
      unit: 'g',
    },
    fat_saturated: {
      label: 'Saturated Fat',
      unit: 'g',
    },
    sodium: {
      label: 'Sodium',
      unit: 'mg',
    },
    totalCarbs: {
      label: 'Total Carbs',
      unit: 'g',
    },
    sugars: {
      label: 'Sugars',
      unit: 'g',
    },
    proteins: {
      label: 'Protein',
      unit: 'g',
    },
    fibers: {
      label: 'Fibres',
      unit: 'g',
    },
    fibre: {
      label: 'Fibres',
      unit: 'g',
    },
    calories: {
      label: 'Calories',
      unit: 'cals',
    },
    carbohydrate: {
      label: 'Carbohydrates',
      unit: 'g',
    },
    protein: {
      label: 'Protein',
      unit: 'g',
    },
  },
  perServing: 'per serving',
  inYourCart: '{{quantity}}',
  frozen: 'Frozen',
  orderLimit: 'Order limit: {{quantity}}',
  prepTime: 'Estimated cooking time: {{prepTime}}\u00a0min',
  needs: 'You will need',
  portionDifferenceOne: '{{portionSize}} Serving',
  portionDifferenceOther: '{{portionSize}} Servings',
  familyPlan: 'Family plan',
  goneTitle: 'This product isn’t available',
  goneText: 'It isn’t on the menu for your address that week.',
  proteinsFailed: 'We couldn’t load the protein options.',
} as const;

/**
 * The nutrient keys are the same as in English, twins included, so the same data finds its label
 * in either language. `totalCarbs` and `carbohydrate` both read "Glucides" here, though English
 * words them differently, so the label alone does not tell which key a row came from. The
 * non-breaking space in `prepTime` has to be kept, or the number and "min" may be split at a line
 * end.
 */
const fr: Translation<typeof en> = {
  title: 'Détails du produit',
  description: 'Description',
  ingredients: 'Ingrédients',
  contains: 'Contient : {{allergenText}}',
  mayContain: 'Peut contenir : {{allergenText}}',
  nutrition: 'Nutrition',
  nutritionData: {
    totalFat: {
      label: 'Gras total',
      unit: 'g',
    },
    fat: {
      label: 'Gras',
      unit: 'g',
    },
    saturatedFat: {
      label: 'Gras saturé',
      unit: 'g',
    },
    fat_saturated: {
      label: 'Gras saturé',
      unit: 'g',
    },
    sodium: {
      label: 'Sodium',
      unit: 'mg',
    },
    totalCarbs: {
      label: 'Glucides',
      unit: 'g',
    },
    sugars: {
      label: 'Sucres',
      unit: 'g',
    },
    proteins: {
      label: 'Protéine',
      unit: 'g',
    },
    fibers: {
      label: 'Fibre',
      unit: 'g',
    },
    fibre: {
      label: 'Fibre',
      unit: 'g',
    },
    calories: {
      label: 'Calories',
      unit: 'cals',
    },
    carbohydrate: {
      label: 'Glucides',
      unit: 'g',
    },
    protein: {
      label: 'Protéine',
      unit: 'g',
    },
  },
  perServing: 'par portion',
  inYourCart: '{{quantity}} dans votre panier',
  frozen: 'Surgelé',
  orderLimit: 'Limite de commande: {{quantity}}',
  prepTime: 'Temps de cuisson estimé: {{prepTime}}\u00a0min',
  needs: 'Vous aurez besoin de',
  portionDifferenceOne: '{{portionSize}} Portion',
  portionDifferenceOther: '{{portionSize}} Portions',
  familyPlan: 'Plan familial',
  goneTitle: 'Ce produit n’est pas offert',
  goneText: 'Il n’est pas au menu pour votre adresse cette semaine-là.',
  proteinsFailed: 'Impossible de charger les choix de protéines.',
};

export const texts: Texts<typeof en> = { en, fr };
