import type { French } from '../catalogueTypes';

export const en = {
  title: 'Your week is skipped',
  description:
    'Be sure to unskip this week before adding products to your order. Once you unskip, Ready-to-Cook meals will be pre-selected according to your plan.',
} as const;

export const fr: French<typeof en> = {
  title: 'Votre semaine est sautée',
  description:
    "Commandez d'abord pour cette semaine, puis ajoutez vos produits. Des repas prêts à cuisiner seront présélectionnés selon votre plan.",
};
