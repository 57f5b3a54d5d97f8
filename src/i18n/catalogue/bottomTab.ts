/*
 * Holds the short labels of the app's tabs and a greeting, in English and French.
 */
import type { Texts, Translation } from '../catalogueTypes';

const en = {
  hello: 'Hello',
  homeTabTitle: 'Home',
  myMenu: 'My Menu',
  deliveryTabTitle: 'Deliveries',
  accountTabTitle: 'Account',
  favTabTitle: 'Favourites',
  searchTabTitle: 'Search',
  rewardsTabTitle: 'Kindrell',
} as const;

/**
 * The rewards label is spelled differently here, so it can't be shared as one fixed name.
 */
const fr: Translation<typeof en> = {
  hello: 'Bonjour',
  homeTabTitle: 'Accueil',
  myMenu: 'Mon Menu',
  deliveryTabTitle: 'Livraisons',
  accountTabTitle: 'Compte',
  favTabTitle: 'Favoris',
  searchTabTitle: 'Recherche',
  rewardsTabTitle: 'Kindrelle',
};

export const texts: Texts<typeof en> = { en, fr };
