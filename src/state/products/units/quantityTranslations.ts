/*
 * Turns a unit code into its singular and plural name in the language asked for. The hand-written
 * names and those generated from the pack sizes are merged into one map when the module loads, and
 * lookups read only that map. A code that the map lacks gets the names of "unit", so a caller has
 * two names to choose from in either case. The choice between them by count is left to the caller,
 * as unitsText does.
 */
import type { Language } from '@/i18n/language';

export interface UnitNames {
  singular: string;
  plural: string;
}

/**
 * The record over Language makes the compiler refuse an entry that lacks a language. The singular
 * has to come first, because the lookup takes the pair apart by position.
 */
type Names = Readonly<Record<Language, readonly [singular: string, plural: string]>>;

/**
 * Serves both as the entry for 'unit' and as the fallback, so the two cannot drift apart.
 */
const UNIT: Names = { en: ['unit', 'units'], fr: ['unité', 'unités'] };

/**
 * Keys are compared exactly: 'Pack' is found, while 'pack' ends up as "unit". unitsText prints the
 * names as they are written here, without changing their case.
 */
const NAMED_UNITS: Readonly<Record<string, Names>> = {
  baguettine: { en: ['baguettine', 'baguettines'], fr: ['baguettine', 'baguettines'] },
  bar: { en: ['bar', 'bars'], fr: ['barre', 'barres'] },
  block: { en: ['block', 'blocks'], fr: ['bloc', 'blocs'] },
  box: { en: ['box', 'boxes'], fr: ['boite', 'boites'] },
  'box-of-12': { en: ['box of 12', 'boxes of 12'], fr: ['boîte de 12', 'boîtes de 12'] },
  'oat-bowl': { en: ['oat bowl', 'oat bowls'], fr: ["bol d'avoine", "bols d'avoine"] },
  bunch: { en: ['bunch', 'bunches'], fr: ['botte', 'bottes'] },
  'energy-bites': {
    en: ['energy bite', 'energy bites'],
    fr: ["bouchée d'énergie", "bouchées d'énergie"],
  },
  bouquet: { en: ['bouquet', 'bouquets'], fr: ['bouquet', 'bouquets'] },
  bottle: { en: ['bottle', 'bottles'], fr: ['bouteille', 'bouteilles'] },
  loads: { en: ['load', 'loads'], fr: ['brassée', 'brassées'] },
  can: { en: ['can', 'cans'], fr: ['canette', 'canettes'] },
  rack: { en: ['rack', 'racks'], fr: ['carré', 'carrés'] },
  container: { en: ['container', 'containers'], fr: ['contenant', 'contenants'] },
  'chicken-legs': {
    en: ['chicken leg', 'chicken legs'],
    fr: ['cuisse de poulet', 'cuisses de poulet'],
  },
  dozen: { en: ['dozen', 'dozens'], fr: ['dozen', 'dozens'] },
  Pack: { en: ['pack', 'packs'], fr: ['emballage', 'emballages'] },
  'roll-of-30': { en: ['roll of 30', 'rolls of 30'], fr: ['emballage de 30', 'emballages de 30'] },
  'roll-of-50': {
    en: ['roll of 50 sq ft', 'rolls of 50 sq ft'],
    fr: ['emballage de 4,65 m2', 'emballages de 4,65 m2'],
  },
  'roll-of-70sqft': {
    en: ['roll of 70 sq ft', 'rolls of 70 sq ft'],
    fr: ['emballage de 6,5 m2', 'emballages de 6,5 m2'],
  },
  'roll-of-75sqft': {
    en: ['roll of 75 sq ft', 'rolls of 75 sq ft'],
    fr: ['emballage de 7 m2', 'emballages de 7 m2'],
  },
  filet: { en: ['fillet', 'fillets'], fr: ['filet', 'filets'] },
  Focaccia: { en: ['focaccia', 'focaccia'], fr: ['focaccia', 'focaccias'] },
  fougasse: { en: ['fougasse', 'fougasses'], fr: ['fougasse', 'fougasses'] },
  pattie: { en: ['pattie', 'patties'], fr: ['galette', 'galettes'] },
  'chicken-thighs': {
    en: ['chicken thigh', 'chicken thighs'],
    fr: ['haut de cuisse de poulet', 'hauts de cuisses de poulet'],
  },
  haddock: { en: ['haddock loin', 'haddock loins'], fr: ["longe d'aiglefin", "longes d'aiglefin"] },
  loaf: { en: ['loaf', 'loaves'], fr: ['Pain', 'Pains'] },
  'box-of-8': {
    en: ['box of 8 products', 'boxes of 8 products'],
    fr: ['panier de 8 produits.', 'paniers de 8 produits.'],
  },
  bundle: { en: ['bundle', 'bundles'], fr: ['Paquet', 'Paquets'] },
  'chicken-breasts': {
    en: ['chicken breast', 'chicken breasts'],
    fr: ['Poitrine de poulet', 'Poitrines de poulet'],
  },
  portion: { en: ['serving', 'servings'], fr: ['portion', 'portions'] },
  servings: { en: ['serving', 'servings'], fr: ['portion', 'portions'] },
  jar: { en: ['jar', 'jars'], fr: ['pot', 'pots'] },
  chicken: { en: ['chicken', 'chickens'], fr: ['poulet', 'poulets'] },
  'roll-of-30m': { en: ['roll of 30m', 'rolls of 30m'], fr: ['rouleau de 30m', 'rouleaux de 30m'] },
  bag: { en: ['bag', 'bags'], fr: ['sac', 'sacs'] },
  'tea-bag': { en: ['tea bag', 'tea bags'], fr: ['sachet de thé', 'sachets de thé'] },
  sausage: { en: ['sausage', 'sausages'], fr: ['saucisse', 'saucisses'] },
  smoothie: { en: ['smoothie', 'smoothies'], fr: ['smoothie', 'smoothies'] },
  steak: { en: ['steak', 'steaks'], fr: ['steak', 'steaks'] },
  slices: { en: ['slice', 'slices'], fr: ['tranche', 'tranches'] },
  'twin-pack': { en: ['twin pack', 'twin packs'], fr: ['twin pack', 'twin packs'] },
  unit: UNIT,
};

/**
 * A number added here is enough for both languages. A size that is not listed, such as
 * 'pack-of-11', reads "unit" or "units".
 */
const PACK_SIZES = [
  2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 15, 17, 18, 20, 21, 22, 24, 25, 28, 30, 32, 37, 40, 48, 50, 56,
  60, 100, 170,
];

/**
 * For 6 this gives the key 'pack-of-6' with "pack of 6" and "packs of 6" in English. The declared
 * tuple type is needed: without it the pair would be inferred as an array of mixed values, which
 * the Map constructor does not accept.
 */
const packOf = (size: number): [string, Names] => [
  `pack-of-${size}`,
  {
    en: [`pack of ${size}`, `packs of ${size}`],
    fr: [`emballage de ${size}`, `emballages de ${size}`],
  },
];

/**
 * A Map finds only the keys put into it, whereas a plain object would also answer to inherited
 * names such as 'constructor'. Pack sizes come last, so they would win over a hand-written entry
 * with the same key.
 */
const quantityTranslations = new Map([...Object.entries(NAMED_UNITS), ...PACK_SIZES.map(packOf)]);

/** What a unit is called. A code that we don't know is a "unit"; case matters. */
export function getQuantityTranslation(code: string | undefined, language: Language): UnitNames {
  // The fallback applies before the language is picked, so there is a pair to index even for a
  // missing code. 'loaf' in English gives "loaf" and "loaves".
  const [singular, plural] = (quantityTranslations.get(code ?? '') ?? UNIT)[language];
  return { singular, plural };
}

/** A unit that is called the same for one and for many. @public */
export const getUnitTranslation = (unit: string): UnitNames => ({ singular: unit, plural: unit });
