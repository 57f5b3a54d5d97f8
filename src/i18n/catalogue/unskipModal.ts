/*
 * Explains in English and French that a skipped week must be unskipped before products can be
 * added, and that meals are then pre-selected by plan.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  title: 'Your week is skipped',
  description:
    'Be sure to unskip this week before adding products to your order. Once you unskip, Ready-to-Cook meals will be pre-selected according to your plan.',
} as const;

const fr: Translation<typeof en> = {
  title: 'Vous avez sauté cette semaine',
  description:
    "Pour ajouter des produits, commandez d'abord pour cette semaine. Des repas Prêt-à-cuisine seront alors présélectionnés selon votre plan.",
};

export const texts: Texts<typeof en> = { en, fr };
