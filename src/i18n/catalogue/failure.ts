import type { French } from '../catalogueTypes';

/** For a page or a list that could not be had: it must never look as if there were nothing. */
export const en = {
  pageTitle: 'We couldn’t load this page',
  pageText: 'Please check your connection and try again.',
  notSaved: 'We couldn’t save your changes. Please try again.',
  tryAgain: 'Try again',
} as const;

export const fr: French<typeof en> = {
  pageTitle: 'Impossible de charger cette page',
  pageText: 'Vérifiez votre connexion, puis réessayez.',
  notSaved: 'Impossible d’enregistrer vos modifications. Veuillez réessayer.',
  tryAgain: 'Réessayer',
};
