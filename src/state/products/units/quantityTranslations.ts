export interface UnitNames {
  singular: string;
  plural: string;
}

/** Singular and plural in English, then in French. */
type Names = readonly [string, string, string, string];

const UNIT: Names = ['unit', 'units', 'unité', 'unités'];

const NAMED_UNITS: Readonly<Record<string, Names>> = {
  baguettine: ['baguettine', 'baguettines', 'baguettine', 'baguettines'],
  bar: ['bar', 'bars', 'barre', 'barres'],
  block: ['block', 'blocks', 'bloc', 'blocs'],
  box: ['box', 'boxes', 'boite', 'boites'],
  'box-of-12': ['box of 12', 'boxes of 12', 'boîte de 12', 'boîtes de 12'],
  'oat-bowl': ['oat bowl', 'oat bowls', "bol d'avoine", "bols d'avoine"],
  bunch: ['bunch', 'bunches', 'botte', 'bottes'],
  'energy-bites': ['energy bite', 'energy bites', "bouchée d'énergie", "bouchées d'énergie"],
  bouquet: ['bouquet', 'bouquets', 'bouquet', 'bouquets'],
  bottle: ['bottle', 'bottles', 'bouteille', 'bouteilles'],
  loads: ['load', 'loads', 'brassée', 'brassées'],
  can: ['can', 'cans', 'canette', 'canettes'],
  rack: ['rack', 'racks', 'carré', 'carrés'],
  container: ['container', 'containers', 'contenant', 'contenants'],
  'chicken-legs': ['chicken leg', 'chicken legs', 'cuisse de poulet', 'cuisses de poulet'],
  dozen: ['dozen', 'dozens', 'dozen', 'dozens'],
  Pack: ['pack', 'packs', 'emballage', 'emballages'],
  'roll-of-30': ['roll of 30', 'rolls of 30', 'emballage de 30', 'emballages de 30'],
  'roll-of-50': [
    'roll of 50 sq ft',
    'rolls of 50 sq ft',
    'emballage de 4,65 m2',
    'emballages de 4,65 m2',
  ],
  'roll-of-70sqft': [
    'roll of 70 sq ft',
    'rolls of 70 sq ft',
    'emballage de 6,5 m2',
    'emballages de 6,5 m2',
  ],
  'roll-of-75sqft': [
    'roll of 75 sq ft',
    'rolls of 75 sq ft',
    'emballage de 7 m2',
    'emballages de 7 m2',
  ],
  filet: ['fillet', 'fillets', 'filet', 'filets'],
  Focaccia: ['focaccia', 'focaccia', 'focaccia', 'focaccias'],
  fougasse: ['fougasse', 'fougasses', 'fougasse', 'fougasses'],
  pattie: ['pattie', 'patties', 'galette', 'galettes'],
  'chicken-thighs': [
    'chicken thigh',
    'chicken thighs',
    'haut de cuisse de poulet',
    'hauts de cuisses de poulet',
  ],
  haddock: ['haddock loin', 'haddock loins', "longe d'aiglefin", "longes d'aiglefin"],
  loaf: ['loaf', 'loaves', 'Pain', 'Pains'],
  'box-of-8': [
    'box of 8 products',
    'boxes of 8 products',
    'panier de 8 produits.',
    'paniers de 8 produits.',
  ],
  bundle: ['bundle', 'bundles', 'Paquet', 'Paquets'],
  'chicken-breasts': [
    'chicken breast',
    'chicken breasts',
    'Poitrine de poulet',
    'Poitrines de poulet',
  ],
  portion: ['serving', 'servings', 'portion', 'portions'],
  servings: ['serving', 'servings', 'portion', 'portions'],
  jar: ['jar', 'jars', 'pot', 'pots'],
  chicken: ['chicken', 'chickens', 'poulet', 'poulets'],
  'roll-of-30m': ['roll of 30m', 'rolls of 30m', 'rouleau de 30m', 'rouleaux de 30m'],
  bag: ['bag', 'bags', 'sac', 'sacs'],
  'tea-bag': ['tea bag', 'tea bags', 'sachet de thé', 'sachets de thé'],
  sausage: ['sausage', 'sausages', 'saucisse', 'saucisses'],
  smoothie: ['smoothie', 'smoothies', 'smoothie', 'smoothies'],
  steak: ['steak', 'steaks', 'steak', 'steaks'],
  slices: ['slice', 'slices', 'tranche', 'tranches'],
  'twin-pack': ['twin pack', 'twin packs', 'twin pack', 'twin packs'],
  unit: UNIT,
};

const PACK_SIZES = [
  2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 15, 17, 18, 20, 21, 22, 24, 25, 28, 30, 32, 37, 40, 48, 50, 56,
  60, 100, 170,
];

const packOf = (size: number): [string, Names] => [
  `pack-of-${size}`,
  [`pack of ${size}`, `packs of ${size}`, `emballage de ${size}`, `emballages de ${size}`],
];

const quantityTranslations = new Map([...Object.entries(NAMED_UNITS), ...PACK_SIZES.map(packOf)]);

/** What a unit is called. A code that we don't know is a "unit"; case matters. */
export function getQuantityTranslation(code: string | undefined, language: 'en' | 'fr'): UnitNames {
  const names = quantityTranslations.get(code ?? '') ?? UNIT;
  return language === 'fr'
    ? { singular: names[2], plural: names[3] }
    : { singular: names[0], plural: names[1] };
}

/** A unit that is called the same for one and for many. @public */
export const getUnitTranslation = (unit: string): UnitNames => ({ singular: unit, plural: unit });
