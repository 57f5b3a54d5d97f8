import type { Texts, Translation } from '../catalogueTypes';

const en = {
  proteinCustomizable: 'Customizable protein',
  proteinCustomized: 'In your box with {{protein}}',
  updateSelection: 'Update selection',
  updateNow: 'Update now',
  proteinUpdated: '{{product}} has been updated in your cart',
  itemAdded: 'Item added to cart',
} as const;

const fr: Translation<typeof en> = {
  proteinCustomizable: 'Protéine personnalisable',
  proteinCustomized: 'Dans votre boîte avec {{protein}}',
  updateSelection: 'Modifier la sélection',
  updateNow: 'Mise à jour',
  proteinUpdated: '{{product}} a été modifié dans votre panier',
  itemAdded: 'Article ajouté au panier',
};

export const texts: Texts<typeof en> = { en, fr };
