/*
 * Pins down how current records become products: price, portion size, counting unit, picture,
 * attributes and proteins. Single records go straight through mapSearchItemToV3Product, while the
 * tests of whole lists use mapV3Products, which also drops and reports what cannot be read. The
 * last group covers the kitchen's ranking, which works on the raw curation entries and needs no
 * mapping.
 */
import { crashReporter } from '@/services/crashReporter';
import { imageDomainWithoutSlash } from '@/services/images';
import { aProductHit, aProtein } from '@/testing/aProduct';
import type { ProductHit } from '../model';
import { isWholeProductHit, mapSearchItemToV3Product, mapV3Products } from '.';
import { getCurationRank, sortByCurationRank } from './curation';

/**
 * Skips the readability check and the conversion of numbers that mapV3Products does first, so the
 * fields given here must already have their proper types.
 */
const map = (fields: Partial<ProductHit>, portions = 4, language = 'en') =>
  mapSearchItemToV3Product(aProductHit(fields), language, portions, 'QC', 'family_4_4');

// Only a record without an entry for the plan has its price shared out: 12 over the 4 portions
// gives 3. An entry of 0 also falls back to the record's own price, but leaves the unit price
// null.
test.each([
  ['the plan’s price', { price: 12, plan_prices: { family_4_4: 10.99 } }, 10.99, null],
  ['that price under a tag in capitals', { plan_prices: { FAMILY_4_4: 10.99 } }, 10.99, null],
  ['its own price, shared out', { price: 12, plan_prices: { classic_2_3: 9 } }, 12, 3],
  ['its own price where the plan’s is 0', { price: 12, plan_prices: { family_4_4: 0 } }, 12, null],
])('a product costs %s', (_, QC, displayPrice, unitPrice) => {
  expect(map({ QC })).toMatchObject({ price: { displayPrice, unitPrice }, unitPrice });
});

// An empty province entry counts the same as a missing one, and a price for another province does
// not help.
test.each([undefined, {}])('with %p for the province it is not sold there', (QC) => {
  expect(map({ QC, ON: { price: 12 } })).toBeNull();
});

// A size that is not on offer does not round up: a plan for 3 gets 2 out of 2 and 4. Where 4 is
// the only size, a plan for 2 gets it and the product is marked so.
test.each([
  [[2, 4], 4, 4, false],
  [[2, 4], 3, 2, false],
  [[4], 2, 4, true],
  [[], 2, 1, false],
])('of the sizes %p a plan for %p gets %p', (portions, wanted, portionSize, is4PortionOnly) => {
  expect(map({ portions }, wanted)).toMatchObject({ portionSize, is4PortionOnly });
});

// The pack size of 6 is ignored for a ready meal, which counts as one serving. A grocery with a
// pack size of 0 still counts as 1, while displayQuantity keeps the 0.
test.each([
  ['H&E', 6, 'en', 'recipe', { namePlural: 'servings', quantity: 1, displayQuantity: false }],
  ['PL', 6, 'fr-CA', 'standalone-product', { namePlural: 'sacs', quantity: 6, displayQuantity: 6 }],
  ['PL', 0, 'en', 'standalone-product', { namePlural: 'bags', quantity: 1, displayQuantity: 0 }],
])(
  '%s in a pack of %p is counted in its unit (%s)',
  (type, count, language, legacyType, quantity) => {
    const product = map({ type, quantity: count, retail_unit: 'bag' }, 4, language);
    expect(product).toMatchObject({ legacyType, quantity });
  },
);

// The webp picture is preferred to hi_rez, and a path gets the image domain put before it. A full
// address passes unchanged.
test.each([
  [[{ 'webp-x2m': '/a.webp', hi_rez: '/a.jpg' }], `${imageDomainWithoutSlash}/a.webp`],
  [[{ hi_rez: '/a.jpg' }], `${imageDomainWithoutSlash}/a.jpg`],
  ['https://pictures.example/a.jpg', 'https://pictures.example/a.jpg'],
  [[], ''],
])('the picture of %j is %p', (image, address) => {
  expect(map({ image })?.image).toBe(address);
});

// The purchase limit appears twice, as an attribute and as quantityLimit.
test('weight, sale and limit stand where cards look for them', () => {
  const promo = { is_on_promo: true, purchase_limit: 2 };
  expect(map({ retail_weight: 500, retail_uom: 'g', QC: { price: 4, promo } })).toMatchObject({
    weight: { weight: 500, code: 'g' },
    attributes: [{ code: 'is_on_promo' }, { code: 'purchase_limit', value: 2 }],
    isOnSale: true,
    quantityLimit: 2,
  });
  // A limit of 0 means no limit: it becomes Infinity and leaves no attribute behind.
  expect(map({ QC: { price: 4, promo: { purchase_limit: 0 } } })).toMatchObject({
    weight: undefined,
    attributes: [],
    quantityLimit: Infinity,
  });
});

const shopper = { province: 'QC', plan: 'family_4_4' };

// The third argument of mapV3Products adds the 'vegan' option only where proteins exist and all
// are extras. A dish with a primary protein, or with none at all, stays as it is either way.
test('a dish whose proteins are all extras can be had as it is', () => {
  const extra = aProtein({ isPrimary: false });
  const hits = [[extra], [aProtein()], []].map((proteins) => aProductHit({ proteins }));
  const skus = (ensure: boolean) =>
    mapV3Products(hits, shopper, ensure).map(({ proteins }) => proteins?.map(({ sku }) => sku));
  expect(skus(true)).toEqual([['PR-CHICKEN', 'vegan'], ['PR-CHICKEN'], []]);
  expect(skus(false)).toEqual([['PR-CHICKEN'], ['PR-CHICKEN'], []]);
});

// The mock keeps the reporter quiet and collects what it is given.
test('records that cannot be read are left out and reported once, and the others stay', () => {
  const report = jest.spyOn(crashReporter, 'recordError').mockImplementation();
  const products = mapV3Products(
    [
      null,
      { ...aProductHit({ sku: 'NO-LIST' }), proteins: 'chicken' },
      aProductHit({ sku: 'NO-PRICE', QC: { price: 'soon' } }),
      { ...aProductHit({ sku: 'GOOD' }), tags: null, proteins: null, image: null, portions: null },
      aProductHit({ sku: 'ELSEWHERE', QC: undefined }),
    ],
    shopper,
  );
  // Null in place of a list or a picture does not make a record unreadable, so GOOD survives.
  expect(products.map(({ sku }) => sku)).toEqual(['GOOD']);
  // One message covers the whole batch, with a question mark for a record that has no sku.
  // ELSEWHERE is missing from it because it is readable and merely not sold in this province.
  expect(report.mock.calls.map(([error]) => error.message)).toEqual([
    "Products that can't be read: ?, NO-LIST, NO-PRICE",
  ]);
});

// A null title text and null images do not stop a step from being drawn; a number in place of the
// title does.
test.each([
  [{ title: { title: null }, description: 'Stir.', images: null }, true],
  [{ title: 'Stir', images: { 'webp-x2s': '/stir.webp' } }, false],
  [{ title: 5 }, false],
])('a recipe with the step %j can be drawn: %p', (step, isReadable) => {
  expect(isWholeProductHit({ ...aProductHit(), steps: [step] })).toBe(isReadable);
});

describe('the kitchen’s order', () => {
  // The second entry ends before it starts and so holds no day. The last one starts at six in the
  // evening, in seconds, and has no end.
  const curation = [
    { week_number: 522, rank: 3 },
    { start_date: '2025-02-10', end_date: '2025-02-01', rank: 9 },
    { start_date: '2025-01-01', end_date: '2025-01-12', rank: 1 },
    { start_date: new Date(2025, 2, 1, 18).getTime() / 1000, rank: 5 },
  ];
  // Week 522 gives 3 although the day also lies within the entry of rank 1, since a matching week
  // number goes first. The last day of a range still belongs to it, and a start in the evening
  // holds the whole of its day. Without a date only the week number can match.
  test.each([
    [522, '2025-01-05', 3],
    [523, '2025-01-12', 1],
    [523, '2025-01-13', null],
    [526, '2025-02-05', null],
    [529, '2025-03-01', 5],
    [523, undefined, null],
  ])('in week %p, on %p, gives rank %p', (week, date, rank) => {
    expect(getCurationRank({ curation }, week, date)).toBe(rank);
  });

  // Unranked hits sort as Number.MAX_VALUE and the sort is stable, so ranks 3, none, 1, 3, none
  // come out as places 2, 0, 3, 1, 4.
  test('keeps equals and the unranked as they came', () => {
    const hits = [3, undefined, 1, 3, undefined].map((rank, place) => ({
      place,
      curation: [{ week_number: 522, rank }],
    }));
    expect(sortByCurationRank(hits, 522).map(({ place }) => place)).toEqual([2, 0, 3, 1, 4]);
  });
});
