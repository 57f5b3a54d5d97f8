import type { French } from '../catalogueTypes';

export const en = {
  title: 'Hooray!',
  detail: 'You have an order confirmed for',
  buttonCTA: 'Continue Shopping',
} as const;

export const fr: French<typeof en> = {
  title: 'Hourra!',
  detail: 'Votre commande est confirmée pour le',
  buttonCTA: 'Continuer à magasiner',
};
