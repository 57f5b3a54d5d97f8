/*
 * Tests the local search service over HTTP: `aSearch` signs in, asks the API for the key of a
 * delivery day and searches with the vendor's client. Each test calls it for a service of its own
 * before changing scenarios or settings. Several tests narrow the menu to four known meals and
 * compare product codes in order, so they depend on the menu's sample data.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { algoliasearch } from 'algoliasearch';
import { liteClient, type SearchParamsObject } from 'algoliasearch/lite';

import { aService } from '../../testing.ts';

type Hit = {
  sku: string;
  name: string;
  type: string;
  allergens: string[];
  categories: string[];
  proteins: { isPrimary: boolean; allergens: string[] }[];
  facilities?: unknown[];
};

const ENGLISH = 'product-variants-en-prod';
const FRENCH = 'product-variants-fr-prod';

/** The vendor's own client, with the key that the API gives out for a day. */
async function aSearch(t: TestContext) {
  const service = await aService(t);
  const { ask } = await service.signIn();
  const url = new URL(service.address).host;
  const options = {
    hosts: [{ protocol: 'http', url, accept: 'readWrite' } as const],
    // Other stages may keep the machine busy.
    timeouts: { connect: 30_000, read: 30_000, write: 30_000 },
  };
  const keyFor = async (deliveryDate: string): Promise<string> =>
    (await ask('POST', '/api/algolia/search-key', { userAttributes: { deliveryDate } })).body.data
      .searchKey;
  // Takes the key and application first and the search second, so that a test can hold several
  // searchers side by side.
  const withKey =
    (key: string, appId = 'LOCAL00000') =>
    async (params: SearchParamsObject, indexName = ENGLISH) => {
      const client = liteClient(appId, key, options);
      const { results } = await client.searchForHits<Hit>({ requests: [{ indexName, ...params }] });
      assert(results[0]);
      return results[0];
    };
  const key = await keyFor('2026-05-12');
  return { service, options, key, keyFor, withKey, search: withKey(key) };
}

const skusOf = ({ hits }: { hits: Hit[] }) => hits.map(({ sku }) => sku);

/** Meals that are on every menu, and differ in all that can be filtered. */
const FOUR = '(sku:RTC-101 OR sku:RTC-102 OR sku:RTC-201 OR sku:RTC-401)';
/**
 * This is also their order on the menu. Expected lists must keep it, since a search without typed
 * words leaves the records in the order of the index.
 */
const [chicken, steak, tacos, curry] = ['RTC-101', 'RTC-102', 'RTC-201', 'RTC-401'];

test('The key of a day opens the menu of its week, and no other key opens anything', async (t) => {
  const { key, keyFor, withKey, search } = await aSearch(t);
  const menu = skusOf(await search({}));
  assert.equal(await keyFor('2026-05-12'), key);
  assert.deepEqual(skusOf(await withKey(await keyFor('2026-05-14'))({})), menu);
  const next = skusOf(await withKey(await keyFor('2026-05-19'))({}));
  assert(next.some((sku) => !menu.includes(sku)));

  // The first lacks the form of a key, the second carries the seal of another day, and the third
  // is a good key under another application.
  for (const wrong of [
    withKey('made-up'),
    withKey(key.replace('05-12', '05-19')),
    withKey(key, 'OTHER'),
  ]) {
    await assert.rejects(wrong({}), { status: 403 });
  }
  await assert.rejects(search({}, 'no-such-index'), { status: 404 });
});

test('Filters find what they say', async (t) => {
  const { search } = await aSearch(t);
  // A record is a meal with one of its proteins. So the salmon variant is gone once the allergen
  // Salmon is excluded, although the same meal has variants without it.
  const cases: [SearchParamsObject, string[]][] = [
    [{ filters: 'categories_hierarchy.L1:3Grocery' }, []],
    [{ filters: 'categories_hierarchy.L2:"3MKMain > 3MKPlanFamily"' }, [tacos]],
    [{ filters: 'categories:classic AND NOT allergens:"Mustard"' }, [chicken]],
    [{ filters: "categories:'Family' OR NOT allergens:Milk" }, [tacos, curry]],
    [{ filters: 'categories:Family OR categories:Classic AND tags:premium' }, [steak]],
    [{ filters: '((categories:Classic) AND (tags:premium OR tags:new))' }, [steak]],
    [{ filters: 'categories:"AND" OR categories:"say \\"OR\\" (twice)"' }, []],
    [{ filters: '(variant_sku:"PRO-SALMON" OR variant_sku:PRO-GROUND-TURKEY)' }, [chicken, tacos]],
    [{ filters: 'variant_sku:PRO-SALMON AND NOT allergens:Salmon' }, []],
    [{ filters: 'variant_sku:PRO-VEGETARIAN' }, [curry]],
    [{ filters: 'prep_time_seconds > 1800 OR prep_time_seconds:0 TO 1200' }, [steak, tacos]],
    [
      { numericFilters: ['prep_time_seconds:1200 TO 1800', 'prep_time_seconds != 1200'] },
      [chicken, curry],
    ],
    [{ numericFilters: 'prep_time_seconds>=1800,prep_time_seconds<2100' }, [chicken, curry]],
    [
      { numericFilters: [['ON.plan_prices.classic_2_4 <= 11.99', 'ON.price_unit <= 11.99']] },
      [chicken, tacos, curry],
    ],
    [{ numericFilters: '' }, [chicken, steak, tacos, curry]],
    [{ facetFilters: [['categories:Family', 'categories:Vegetarian']] }, [tacos, curry]],
    [{ facetFilters: ['categories:Classic', 'tags:-premium'] }, [chicken]],
  ];
  for (const [params, expected] of cases) {
    // The case's own filter needs no brackets: OR binds closer than AND, so `FOUR AND a OR b`
    // means FOUR AND (a OR b).
    const filters = params.filters ? `${FOUR} AND ${params.filters}` : FOUR;
    assert.deepEqual(
      skusOf(await search({ ...params, filters })),
      expected,
      JSON.stringify(params),
    );
  }
});

test('What cannot be read is an error, never the whole menu', async (t) => {
  const { search, service, key } = await aSearch(t);
  // Ignoring such input would widen the result unnoticed: a misspelt attribute after NOT, for one,
  // would exclude nothing. A small `and` is a plain word, so it is left over after a complete
  // clause, and `tagFilters` is refused as an unknown parameter.
  const cases: SearchParamsObject[] = [
    ...[
      'categories',
      'categories:',
      'categories:Easy Prep',
      'categories:"Classic',
      '(categories:Classic',
      'categories:Classic)',
      'categories:Classic AND',
      'categories:Classic and tags:new',
      '()',
      'NOT alergens:Milk',
      'NOT (allergens:Milk OR allergens:Egg)',
      '(tags:new AND tags:spicy) OR tags:premium',
      'calories <= many',
    ].map((filters) => ({ filters })),
    { numericFilters: ['calories:300 TO'] },
    { numericFilters: [['QC.price_unit <= NaN']] },
    { numericFilters: ['allergens:Milk'] },
    { facetFilters: ['Classic'] },
    { tagFilters: ['new'] },
    { hitsPerPage: -1 },
  ];
  for (const params of cases) {
    await assert.rejects(search(params), { status: 400 }, JSON.stringify(params));
  }
  const asBrowser = `/1/indexes/*/queries?x-algolia-application-id=LOCAL00000&x-algolia-api-key=${key}`;
  assert.equal((await service.send('POST', asBrowser, { requests: 'all' })).status, 400);
  // From a query string, `hitsPerPage` must become the number 2 while `query` stays the text
  // "101", since a number is refused there.
  const requests = [{ indexName: ENGLISH, params: 'query=101&hitsPerPage=2' }];
  assert.equal(
    (await service.send('POST', asBrowser, { requests })).body.results[0].hitsPerPage,
    2,
  );
});

test('Typed words find a product in the language of the index, its name counting most', async (t) => {
  const { search } = await aSearch(t);
  // An expected `undefined` means no hit at all. `steak fri` ends in an unfinished word, `chikpea`
  // lacks one letter, and `tacos with lobster` fails because each typed word has to be found.
  for (const [query, index, first] of [
    ['tacos', ENGLISH, tacos],
    ['steak fri', ENGLISH, steak],
    ['chikpea', ENGLISH, curry],
    ['peppercorn', ENGLISH, steak],
    ['avocados', ENGLISH, 'PL-805'],
    ['TACOS AU BOEUF', FRENCH, tacos],
    ['petoncle', FRENCH, 'RTC-103'],
    ['petoncle', ENGLISH, undefined],
    ['tacos with lobster', ENGLISH, undefined],
  ]) {
    assert.equal(skusOf(await search({ query }, index))[0], first, query);
  }
  const frozen = skusOf(await search({ filters: 'is_frozen:true' }));
  // Keeps the two comparisons below from passing with empty lists.
  assert(frozen.includes('PL-802'));
  assert.deepEqual(skusOf(await search({ query: 'frozen' })), frozen);
  assert.deepEqual(skusOf(await search({ query: 'surgelé' }, FRENCH)), frozen);
});

test('A meal is listed once, and found by any of its proteins with what is then in it', async (t) => {
  const { search, service } = await aSearch(t);
  const filters = `sku:${chicken}`;
  // Four records, one for each protein; merged by product code, a single hit is left.
  assert.equal((await search({ filters, distinct: false })).nbHits, 4);
  assert.deepEqual(
    (await search({ filters })).hits.map(({ objectID }) => objectID),
    [chicken],
  );

  await service.send('POST', '/control/scenario', { name: 'large menu' });
  // Within this test the name hides the outer `curry`: it is a search here, not a product code.
  const curry = async () =>
    (await search({ filters: 'sku:RTC-108 AND NOT allergens:Shrimp' })).hits;
  const [withoutShrimp] = await curry();
  const usual = withoutShrimp?.proteins.find(({ isPrimary }) => isPrimary);
  // The hit's own allergens are those of the variant that passed the filter, while its primary
  // protein still lists Shrimp.
  assert.deepEqual(
    [withoutShrimp?.allergens, usual?.allergens],
    [['Anchovies'], ['Anchovies', 'Shrimp']],
  );
  assert((await search({ filters: 'type:RTC' })).hits.length > 300);
});

test('Facets count what was found, and pages divide it', async (t) => {
  const { search, key, options } = await aSearch(t);
  const facets = ['categories', 'allergens'];
  const two = `(sku:${chicken} OR sku:${steak})`;
  // Counted before merging: the four variants of the chicken meal and one of the steak make 5.
  assert.deepEqual((await search({ filters: two, facets }, FRENCH)).facets, {
    categories: { Classique: 5 },
    allergens: { Lait: 5, Moutarde: 1, Saumon: 1, Soya: 1 },
  });
  // After merging, two meals are counted, and the limit of one value leaves just the most frequent
  // in each facet.
  const narrowed = await search({
    filters: two,
    facets,
    facetingAfterDistinct: true,
    maxValuesPerFacet: 1,
  });
  assert.deepEqual(narrowed.facets, { categories: { Classic: 2 }, allergens: { Milk: 2 } });

  // This call uses the route for a single index, unlike the searches above. Pages count from 0, so
  // page 1 with three hits to a page starts at the fourth meal, and four meals make two pages.
  // `objectID` is returned even when only `name` is asked for.
  const { hits, nbHits, nbPages } = await algoliasearch(
    'LOCAL00000',
    key,
    options,
  ).searchSingleIndex({
    indexName: ENGLISH,
    searchParams: { filters: FOUR, hitsPerPage: 3, page: 1, attributesToRetrieve: ['name'] },
  });
  assert.deepEqual(
    [hits, nbHits, nbPages],
    [[{ objectID: curry, name: 'Coconut Chickpea Curry' }], 4, 2],
  );
});

test('Weeks before the configured one are answered with older records, filtered alike', async (t) => {
  const { search, service, keyFor, withKey } = await aSearch(t);
  // The week of 17 May 2026.
  await service.send('PATCH', '/control/remote-config', { use_algolia_v3_index: '593' });
  const params = { filters: `${FOUR} AND variant_sku:PRO-SALMON` };
  // This key was given out before the setting changed. It holds nothing but the day, so the form
  // of the records is settled when the search runs.
  const [older] = (await search(params)).hits;
  const [current] = (await withKey(await keyFor('2026-05-17'))(params)).hits;
  assert.deepEqual(
    [older?.sku, older?.type, Boolean(older?.facilities)],
    [chicken, 'recipe', true],
  );
  assert.deepEqual([current?.sku, current?.type, current?.facilities], [chicken, 'RTC', undefined]);
});
