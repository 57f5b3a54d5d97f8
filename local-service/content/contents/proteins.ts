import { text, type Entry, type Value } from '../entry.ts';
import { picture } from '../parts.ts';

const KINDS = {
  chicken: text('Chicken', 'Poulet'),
  turkey: text('Turkey', 'Dinde'),
  beef: text('Beef', 'Bœuf'),
  pork: text('Pork', 'Porc'),
  fish: text('Fish', 'Poisson'),
  seafood: text('Seafood', 'Fruits de mer'),
  tofu: text('Tofu', 'Tofu'),
  vegetarian: text('Vegetarian', 'Végétarien'),
};

const protein = (
  kind: keyof typeof KINDS,
  type: string,
  title: Value,
  drawing = `proteins/${type}`,
): Entry => ({
  sys: { id: `protein-${type}` },
  title,
  type,
  sku: `PRO-${type.toUpperCase()}`,
  proteinType: kind,
  proteinTypeTitle: KINDS[kind],
  image: picture(drawing, type.replaceAll('-', ' '), type.replaceAll('-', ' ')),
});

/** What a meal kit can come with. Products name these by their SKU. */
export const proteins: Entry[] = [
  protein('chicken', 'chicken-breast', text('Chicken breasts', 'Poitrines de poulet')),
  protein('chicken', 'ground-chicken', text('Ground chicken', 'Poulet haché')),
  protein('turkey', 'ground-turkey', text('Ground turkey', 'Dinde hachée')),
  protein('beef', 'beef-steak', text('Beef striploin', 'Contre-filet de bœuf')),
  protein('beef', 'ground-beef', text('Ground beef', 'Bœuf haché')),
  protein('pork', 'pork-tenderloin', text('Pork tenderloin', 'Filet de porc')),
  protein('fish', 'salmon', text('Salmon fillets', 'Filets de saumon')),
  protein('fish', 'cod', text('Cod loins', 'Longes de morue')),
  protein('seafood', 'shrimp', text('Shrimp', 'Crevettes')),
  protein('tofu', 'tofu', text('Firm tofu', 'Tofu ferme')),
  // The choice of people who want the dish without its meat or fish.
  protein('vegetarian', 'vegetarian', text('No protein', 'Sans protéine'), 'proteins/salad-greens'),
];
