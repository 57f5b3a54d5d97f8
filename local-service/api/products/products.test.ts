/*
 * Runs the product routes against a service started for each test, and checks that lists, pages
 * and both generations of records agree about the same products. aShop starts the service in a
 * scenario and signs a customer in, and each test then asks through the functions it returns. The
 * expected skus, names and prices come from the catalogue, so a change there can fail these tests
 * while the routes still work.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { aService } from '../../testing.ts';

type Hit = { sku: string; type: string; categories_hierarchy: { L2: string[] } };

async function aShop(t: TestContext, scenario = 'subscriber with three weeks') {
  const service = await aService(t, { scenario });
  const { ask } = await service.signIn('camille@example.com');
  // What a test passes wins over the usual query. The whole answer comes back, so a refusal can be
  // checked by its status; get keeps the body alone.
  const answerTo = (path: string, query: Record<string, string> = {}) => {
    const usual = { deliveryDate: '2026-05-12', province: 'QC', locale: 'en', plan: 'family_4_3' };
    return ask('GET', `/api${path}?${new URLSearchParams({ ...usual, ...query })}`);
  };
  const get = async (path: string, query?: Record<string, string>) =>
    (await answerTo(path, query)).body;
  return { address: service.address, answerTo, get };
}

const skusOf = (hits: { sku: string }[]) => hits.map(({ sku }) => sku);

test('Each of the callers of the category list gets the products that it files', async (t) => {
  const { get } = await aShop(t);
  const page = { membershipCode: 'flex' };
  // In each row: the list's code, its parent, further query, the path that the first hit must
  // have, the product types in the order they first appear, and whether every hit has that path.
  // In the first row the rest of the tab follows the family meals, so the last value is false; in
  // the second the membership keeps the rest out, and it is true.
  for (const [code, parentCategoryCode, more, firstFiledAs, types, isAllFiledSo] of [
    ['3MKPlanFamily', '3MKMain', {}, '3MKMain > 3MKPlanFamily', ['RTC'], false],
    ['3MKPlanFamily', '3MKMain', page, '3MKMain > 3MKPlanFamily', ['RTC'], true],
    ['3MKPlanFamily', '3MKAllMeals', {}, '3MKAllMeals > 3MKPlanFamily', ['RTC'], false],
    ['3MKPlanFamily', '3Grocery', {}, '3Grocery > 3GProduce', ['PL'], false],
    ['3MKReadyToEat', '3MKMain', {}, '3MKMain > 3MKReadyToEat', ['H&E', 'RTC'], false],
    ['3MKReadyToEat', '3MKReadyToEat', {}, '3MKReadyToEat > 3MKRTEComfort', ['H&E'], false],
    ['readyToCook', '3MKMain', page, '3MKMain > 3MKPlanClassic', ['RTC'], false],
    ['3GFeaturedAddOns', '3Grocery', {}, '3Grocery > 3GFeaturedAddOns', ['PL'], true],
  ] as const) {
    const { data } = await get(`/v2/search/products/${code}`, { parentCategoryCode, ...more });
    const hits: Hit[] = data.products;
    const filed = hits.map((hit) => hit.categories_hierarchy.L2.includes(firstFiledAs));
    // The first hit is checked by itself because every() is true of an empty list: with no hits,
    // filed[0] is undefined and the test fails.
    assert.deepEqual(
      [filed[0], [...new Set(hits.map(({ type }) => type))], filed.every(Boolean)],
      [true, types, isAllFiledSo],
      `${code} in ${parentCategoryCode}`,
    );
  }
});

test('Lists of both generations hold the same products, and only those of the province', async (t) => {
  const { get } = await aShop(t);
  for (const province of ['QC', 'ON']) {
    const query = { province, parentCategoryCode: '3MKMain' };
    const current = skusOf((await get('/v2/search/products/3MKPlanClassic', query)).data.products);
    const older = skusOf(await get('/search/products/3MKMain', query));
    // The current list is led by the category that was named and the older one is not, so only the
    // contents are compared, not the order.
    assert.deepEqual(older.toSorted(), current.toSorted());
    assert.equal(current.includes('RTC-106'), province === 'QC');
  }
  const { data: duck } = await get('/v2/product/RTC-106');
  // The current record is keyed by province. One where the meal is not sold has no entry at all.
  assert.deepEqual([duck.ON, duck.QC.plan_prices.family_4_3], [undefined, 14.99]);
});

test('A sale has the same price in every form of record, freight included', async (t) => {
  const { get } = await aShop(t);
  const isCroissants = ({ sku }: { sku: string }) => sku === 'PL-801';
  // Freight adds 50 cents to both prices in NF and is not discounted itself: 6.39 + 0.50 = 6.89,
  // where a fifth off 8.49 would give 6.79.
  for (const [province, price, regular] of [
    ['QC', 6.39, 7.99],
    ['NF', 6.89, 8.49],
  ] as const) {
    const current = (await get('/v2/product/PL-801', { province })).data[province];
    const listed = (
      await get('/v2/search/products/3GBakery', { province, parentCategoryCode: '3Grocery' })
    ).data.products.find(isCroissants);
    assert.deepEqual(listed[province], current);
    const older = (await get('/search/products/3Grocery', { province }))
      .find(isCroissants)
      .facilities.find((entry: { province: string }) => entry.province === province);
    const addOn = (await get('/search/products/3GEssentialAddOns', { province })).find(
      isCroissants,
    );
    const detail = (await get('/product/PL-801', { province })).data.price;
    // Each row holds the price, the regular price and the sale mark. For the page, a discount
    // above 0% counts as the mark.
    for (const prices of [
      [current.price, current.price_base, current.promo.is_on_promo],
      [older.price, older.price_msrp, older.attributes.is_on_promo],
      [addOn.price, addOn.price_msrp, addOn.attributes.is_on_promo],
      [detail.displayPrice, detail.displayPriceMsrp, detail.msrpDiscountPercentage > 0],
    ]) {
      assert.deepEqual(prices, [price, regular, true]);
    }
  }
});

test('Allergens, calories and price follow the protein, as an option and as a variant', async (t) => {
  const { get } = await aShop(t);
  const { data: meal } = await get('/v2/product/RTC-101', { locale: 'fr' });
  const salmon = meal.proteins.find(({ sku }: { sku: string }) => sku === 'PRO-SALMON');
  assert.deepEqual(
    [meal.allergens, salmon.allergens, salmon.price],
    [['Lait'], ['Lait', 'Saumon'], 350],
  );
  assert(salmon.nutrients[0].value > meal.calories);
  assert.equal(meal.ingredients[0], '640 g Poitrines de poulet (ou la protéine de votre choix)');

  const { data: variants } = await get('/product/RTC-101/variants', { locale: 'fr' });
  // The last variant is the salmon one, so it must repeat the allergens and calories that the
  // current record gives for the salmon option.
  const variant = variants.at(-1);
  assert.equal(variants[0].skus[1].sku, 'RTC-101');
  assert.deepEqual(
    [variant.swappable_ingredients, variant.price.displayPrice, variant.nutrition.calories],
    [[{ code: 'salmon' }], 13.49, salmon.nutrients[0].value],
  );
  assert.deepEqual(variant.allergens.contains, [{ name: 'Lait' }, { name: 'Saumon' }]);
  // A variant has a sku of its own, and the page under that sku must be the very same record.
  assert.deepEqual((await get(`/product/${variant.skus[1].sku}`, { locale: 'fr' })).data, variant);

  const { data: curry } = await get('/v2/product/RTC-401');
  assert.equal(curry.ingredients.at(-1), 'The protein you add, if any');
  // Where the protein is optional, the first variant is the dish without any, under the dish's own
  // sku.
  const [meatless] = (await get('/product/RTC-401/variants')).data;
  assert.deepEqual(
    [meatless.sku, meatless.swappable_ingredients],
    ['RTC-401', [{ code: 'vegetarian' }]],
  );
  // The meal is known but has no variants, so this is an empty list and no refusal.
  assert.deepEqual((await get('/product/RTC-102/variants')).data, []);
});

test('Older records tell what is sold out, limited, frozen or ready to eat', async (t) => {
  const { get } = await aShop(t, 'sold-out line');
  const hitOf = async (tab: string, sku: string) =>
    (await get(`/search/products/${tab}`)).find((hit: Hit) => hit.sku === sku);
  // Meals in a list tell their stock by weekday, groceries and pages by a single boolean. The
  // usual day, 2026-05-12, is a Tuesday.
  assert.equal((await hitOf('3MKMain', 'RTC-104')).in_stock.Tuesday, false);
  assert.equal((await hitOf('3MKMain', 'RTC-101')).in_stock.Tuesday, true);
  assert.equal((await hitOf('3Grocery', 'PL-804')).in_stock, false);
  assert.equal((await get('/product/RTC-104')).data.isInStock, false);
  // The app takes any mark that is present as set, and a limit of 0 as a limit.
  assert.deepEqual((await hitOf('3Grocery', 'PL-803')).facilities[0].attributes, {
    purchase_limit: 2,
  });
  assert.deepEqual((await get('/product/PL-805')).data.attributes, []);
  const lasagna = await hitOf('3MKReadyToEat', 'RTE-701');
  assert.deepEqual(lasagna.facilities[0].attributes, { is_frozen: true, is_ready_to_eat: true });
  assert.equal(lasagna.quantity.namePlural, 'Servings');
});

test('An unknown product or day is refused, but a page needs no day', async (t) => {
  const { answerTo } = await aShop(t);
  // 'constructor' is a name that plain objects inherit, and must not pass for a sku. February 30
  // has the form of a date but is no day. A time after the day is cut off, and a page answers even
  // for a day in 1970.
  for (const [path, deliveryDate, status] of [
    ['/v2/product/RTC-999', '2026-05-12', 404],
    ['/product/constructor/variants', '2026-05-12', 404],
    ['/v2/search/products/3MKPlanClassic', '2026-02-30', 400],
    ['/search/products/3Grocery', '', 400],
    ['/search/products/3Grocery', '2026-05-12T04:00:00.000Z', 200],
    ['/v2/product/RTC-107', '1970-01-01', 200],
  ] as const) {
    assert.equal((await answerTo(path, { deliveryDate })).status, status, path);
  }
});
