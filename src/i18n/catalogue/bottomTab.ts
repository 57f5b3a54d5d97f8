import type { French } from '../catalogueTypes';

export const en = {
  hello: 'Hello',
  homeTabTitle: 'Home',
  myMenu: 'My Menu',
  deliveryTabTitle: 'Deliveries',
  accountTabTitle: 'Account',
  favTabTitle: 'Favourites',
  searchTabTitle: 'Search',
  rewardsTabTitle: 'Kindrell',
} as const;

export const fr: French<typeof en> = {
  hello: 'Bonjour',
  homeTabTitle: 'Accueil',
  myMenu: 'Mon Menu',
  deliveryTabTitle: 'Livraisons',
  accountTabTitle: 'Compte',
  favTabTitle: 'Favoris',
  searchTabTitle: 'Recherche',
  rewardsTabTitle: 'Kindrelle',
};
