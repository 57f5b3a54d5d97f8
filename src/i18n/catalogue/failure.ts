/*
 * Holds the English and French messages for pages that fail to load and changes that fail to save,
 * and exports both by language. The save messages separate a full failure, a partial one and a
 * save that worked but is not visible yet.
 */
import type { Texts, Translation } from '../catalogueTypes';

/** For a page or a list that could not be had: it must never look as if there were nothing. */
const en = {
  pageTitle: 'We couldn’t load this page',
  pageText: 'Please check your connection and try again.',
  notSaved: 'We couldn’t save your changes. Please try again.',
  onlyContactSaved: 'We saved your contact details, but not your address. Please try again.',
  onlyAddressSaved: 'We saved your address, but not your contact details. Please try again.',
  savedButNotShown: 'That’s saved, but we couldn’t refresh your account. It may not show yet.',
  pricesTitle: 'We couldn’t update these prices.',
  tryAgain: 'Try again',
} as const;

/**
 * onlyContactSaved and onlyAddressSaved must each name the half that was kept and the half that
 * was lost. savedButNotShown follows a successful save, so it must not ask the customer to try
 * again.
 */
const fr: Translation<typeof en> = {
  pageTitle: 'Impossible de charger cette page',
  pageText: 'Vérifiez votre connexion, puis réessayez.',
  notSaved: 'Impossible d’enregistrer vos modifications. Veuillez réessayer.',
  onlyContactSaved:
    'Vos renseignements personnels ont été enregistrés, mais pas votre adresse. Veuillez réessayer.',
  onlyAddressSaved:
    'Votre adresse a été enregistrée, mais pas vos renseignements personnels. Veuillez réessayer.',
  savedButNotShown:
    'C’est enregistré, mais votre compte n’a pas pu être actualisé. Le changement peut tarder à s’afficher.',
  pricesTitle: 'Impossible de mettre ces prix à jour.',
  tryAgain: 'Réessayer',
};

export const texts: Texts<typeof en> = { en, fr };
