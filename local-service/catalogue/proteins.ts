/*
 * Holds the table of proteins, with one entry for each `ProteinType`, built when the module loads.
 * `protein` makes an entry and derives its SKU and both of its kind fields, so that they cannot
 * drift apart. `choice` and `additions` in writing.ts copy entries and add the surcharge and
 * `isPrimary`, which belong to a meal and not to the protein.
 */
import { words, type Words } from './words.ts';

const kind = {
  chicken: words('Chicken', 'Poulet'),
  turkey: words('Turkey', 'Dinde'),
  beef: words('Beef', 'Bœuf'),
  pork: words('Pork', 'Porc'),
  fish: words('Fish', 'Poisson'),
  seafood: words('Seafood', 'Fruits de mer'),
  tofu: words('Tofu', 'Tofu'),
  vegetarian: words('Vegetarian', 'Végétarien'),
};

/**
 * A member added here needs an entry in `PROTEINS` too, or its `Record` type fails to compile.
 */
export type ProteinType =
  | 'chicken-breast'
  | 'ground-chicken'
  | 'ground-turkey'
  | 'beef-steak'
  | 'ground-beef'
  | 'pork-tenderloin'
  | 'salmon'
  | 'cod'
  | 'shrimp'
  | 'tofu'
  | 'vegetarian';

export type Protein = {
  type: ProteinType;
  /** Such as "PRO-CHICKEN-BREAST". */
  sku: string;
  name: Words;
  /** What the menu's protein filter files it under. */
  kind: string;
  kindName: Words;
  /** In one serving. */
  grams: number;
};

/**
 * The type must repeat the key of the entry, which the compiler does not check: `choice` looks up
 * by key, while `additions` reads `type`. The SKU follows from the type, so "ground-beef" gives
 * "PRO-GROUND-BEEF", and renaming a type changes it.
 */
const protein = (of: keyof typeof kind, type: ProteinType, name: Words, grams: number) => ({
  type,
  sku: `PRO-${type.toUpperCase()}`,
  name,
  kind: of,
  kindName: kind[of],
  grams,
});

/** What a meal kit can come with. */
export const PROTEINS: Readonly<Record<ProteinType, Protein>> = {
  'chicken-breast': protein(
    'chicken',
    'chicken-breast',
    words('Chicken breasts', 'Poitrines de poulet'),
    160,
  ),
  'ground-chicken': protein(
    'chicken',
    'ground-chicken',
    words('Ground chicken', 'Poulet haché'),
    125,
  ),
  'ground-turkey': protein('turkey', 'ground-turkey', words('Ground turkey', 'Dinde hachée'), 125),
  'beef-steak': protein('beef', 'beef-steak', words('Beef striploin', 'Contre-filet de bœuf'), 170),
  'ground-beef': protein('beef', 'ground-beef', words('Ground beef', 'Bœuf haché'), 125),
  'pork-tenderloin': protein(
    'pork',
    'pork-tenderloin',
    words('Pork tenderloin', 'Filet de porc'),
    170,
  ),
  salmon: protein('fish', 'salmon', words('Salmon fillets', 'Filets de saumon'), 140),
  cod: protein('fish', 'cod', words('Cod loins', 'Longes de morue'), 150),
  shrimp: protein('seafood', 'shrimp', words('Shrimp', 'Crevettes'), 140),
  tofu: protein('tofu', 'tofu', words('Firm tofu', 'Tofu ferme'), 175),
  // The choice of people who want the dish without any meat or fish.
  vegetarian: protein('vegetarian', 'vegetarian', words('No protein', 'Sans protéine'), 0),
};
