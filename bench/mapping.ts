import { normalizeSubcategory } from '@/state/categories/normalize';
import { setProducts, setProductsV2 } from '@/state/products/actions';
import { anOlderProductHit, aProductHit, aProtein } from '@/testing/aProduct';

declare global {
  interface Window {
    /** Makes a reply of `count` records for the two tasks that are timed. */
    prepareMapping: (generation: 'current' | 'older', count: number) => void;
    mapRecords: () => void;
    copyRecords: () => void;
  }
}

const SHELVES = Array.from({ length: 12 }, (_, shelf) => `shelf-${shelf}`);

const details = {
  categoryCode: '3MKPlanFamily',
  L1CatCode: '3MKMain',
  L2Categories: SHELVES.map((code) => normalizeSubcategory({ code })),
  deliveryDate: '2025-03-04',
  facility: 'MTL',
  province: 'QC',
  plan: 'family_4_4',
  userPortionNumber: 4,
};

const nutrients = ['calories', 'fat', 'sodium', 'sugars', 'protein', 'fibre'].map((name) => ({
  name,
  value: 12,
  unit: 'g',
}));

const described = (id: number) => ({
  sku: `SKU-${id}`,
  name: `Maple salmon with greens ${id}`,
  tags: ['family', 'quick', 'fish'],
  categories_hierarchy: { L2: [`3MKMain > ${SHELVES[id % SHELVES.length]}`] },
});

const aCurrentRecord = (id: number) =>
  aProductHit({
    ...described(id),
    nutrients,
    allergens: ['Fish', 'Milk'],
    ingredients: Array.from({ length: 12 }, (_, line) => `Ingredient ${line}`),
    steps: Array.from({ length: 6 }, () => ({ title: 'Cook', description: 'Until it is done.' })),
    proteins: [0, 150, 350].map((price) => aProtein({ price, isPrimary: price === 0, nutrients })),
  });

const anOlderRecord = (id: number) =>
  anOlderProductHit({ ...described(id), id, in_stock: { Tuesday: true } });

/** The least that a mapper can do: it writes every field of a record anew. */
const copy = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(copy);
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(Object.entries(value).map(([name, held]) => [name, copy(held)]));
};

/** From the parsed reply to the grouped products: every record is checked, priced and shelved. */
window.prepareMapping = (generation, count) => {
  const aRecord = generation === 'current' ? aCurrentRecord : anOlderRecord;
  const records: unknown[] = JSON.parse(
    JSON.stringify(Array.from({ length: count }, (_, id) => aRecord(id))),
  );
  const map = (some: unknown[]) =>
    generation === 'current'
      ? setProductsV2({ data: { products: some } }, details)
      : setProducts(some, details);
  // Modules load when first used. In the app the texts and the dates have long been loaded by now.
  map([aRecord(0)]);

  window.copyRecords = () => void copy(records);
  window.mapRecords = () => {
    const { subcategories } = map(records).categoryProducts;
    const mapped = subcategories.reduce((sum, group) => sum + group.products.length, 0);
    if (mapped !== count) throw new Error(`Only ${mapped} of ${count} products were mapped`);
  };
};
