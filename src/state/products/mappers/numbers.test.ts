/*
 * Guards the lists of number places against the mappers: each list is mapped once as it is and
 * once with its numbers turned into texts, and both must give equal products. A number that a
 * mapper reads but its list does not name would show up as a difference.
 */
import { anOlderProductHit, aProductHit, aProtein } from '@/testing/aProduct';
import { asTexts } from '@/testing/asTexts';
import { mapV1Products, mapV2Products, mapV3Products } from '.';

const TUESDAY = '2025-03-04';
const shopper = { deliveryDate: TUESDAY, province: 'QC', facility: 'MTL', plan: 'family_4_4' };

const promo = { is_on_promo: true, purchase_limit: 2 };
const PRICES = { price: 5.99, price_msrp: 7.99, plan_prices: {} };

// The add-ons are compared without their hit field.
test.each<[string, (hits: readonly unknown[]) => unknown, readonly unknown[]]>([
  [
    'the current menu',
    (hits) => mapV3Products(hits, shopper),
    [
      aProductHit({ calories: 640, proteins: [aProtein({ price: 350 })] }),
      aProductHit({ type: 'PL', quantity: 6, QC: { price: 5.99, plan_prices: {}, promo } }),
    ],
  ],
  [
    'an older week',
    (hits) => mapV2Products(hits, shopper),
    [anOlderProductHit({ calories: 640, prep_time: 30 })],
  ],
  [
    'the add-ons of the cart',
    (hits) => mapV1Products(hits, TUESDAY).map(({ hit: _, ...product }) => product),
    [{ id: 7, sku: 'A', type: 'standalone-product', quantity: { value: 6 }, ...PRICES }],
  ],
])('%s is the same whether its numbers come as numbers or as texts', (_, map, hits) => {
  // Makes sure that nothing was dropped, as two empty lists would also be equal.
  expect(map(hits)).toHaveLength(hits.length);
  expect(map(asTexts(hits))).toEqual(map(hits));
});
