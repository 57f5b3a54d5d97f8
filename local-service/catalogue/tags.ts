/*
 * Gives each tag its label in English and French. The type of valid tags is derived from the keys
 * of this table, so the two can't drift apart.
 */
import { words } from './words.ts';

export const TAGS = {
  new: words('New', 'Nouveau'),
  'chefs-choice': words('Chef’s choice', 'Choix du chef'),
  premium: words('Premium', 'Prestige'),
  'in-season': words('In season', 'En saison'),
  'high-protein': words('High protein', 'Riche en protéines'),
  'carb-wise': words('Carb-wise', 'Faible en glucides'),
  'family-friendly': words('Family-friendly', 'Pour la famille'),
  spicy: words('Spicy', 'Piquant'),
  'one-pot': words('One pot', 'Tout-en-un'),
  vegetarian: words('Vegetarian', 'Végétarien'),
  'freezes-well': words('Freezes well', 'Se congèle'),
  'made-in-canada': words('Made in Canada', 'Fait au Canada'),
};

/**
 * Adding or renaming a key above changes this union with it.
 */
export type Tag = keyof typeof TAGS;
