import { words } from './words.ts';

/** The app finds its "ingredients to avoid" among these names: they are spelt as it spells them. */
export const ALLERGENS = {
  almonds: words('Almonds', 'Amandes'),
  anchovies: words('Anchovies', 'Anchois'),
  barley: words('Barley', 'Orge'),
  cashews: words('Cashews', 'Noix de cajou'),
  cod: words('Cod', 'Morue'),
  egg: words('Egg', 'Oeuf'),
  /** Where the maker does not say which. */
  fish: words('Fish', 'Poisson'),
  haddock: words('Haddock', 'Aiglefin'),
  lobster: words('Lobster', 'Homard'),
  milk: words('Milk', 'Lait'),
  mustard: words('Mustard', 'Moutarde'),
  oats: words('Oats', 'Avoine'),
  peanut: words('Peanut', 'Arachide'),
  pecans: words('Pecans', 'Pacanes'),
  pineNuts: words('Pine nuts', 'Noix de pin'),
  rye: words('Rye', 'Seigle'),
  salmon: words('Salmon', 'Saumon'),
  scallops: words('Scallops', 'Pétoncles'),
  sesame: words('Sesame seeds', 'Graines de sésame'),
  shrimp: words('Shrimp', 'Crevettes'),
  soy: words('Soy', 'Soya'),
  sulphites: words('Sulphites', 'Sulfites'),
  trout: words('Trout', 'Truite'),
  walnuts: words('Walnuts', 'Noix de Grenoble'),
  wheat: words('Wheat', 'Blé'),
};

export type Allergen = keyof typeof ALLERGENS;
