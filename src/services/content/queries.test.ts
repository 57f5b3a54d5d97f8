/*
 * Checks the query texts of the content service by running them against a local answering function
 * instead of the network. Every check starts from a fresh load of the query module for one phone
 * language, because the locale is fixed when that module is evaluated. The same list of texts
 * feeds the content checks, the locale check and the comparison with the written types.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { answerQuery } from '../../../local-service/content/answerQuery.ts';
import { contentTypes } from '../../../scripts/contentTypes.ts';

type Queries = typeof import('./index');

/** The query texts are made once a run, in the language of the phone. */
function queriesOnPhoneIn(languageCode: string): Queries {
  // The registry must be emptied first, or a module loaded for an earlier language would be handed
  // back with its old locale.
  jest.resetModules();
  // `doMock` is not hoisted as `mock` is, so the factory can use `languageCode`, and it takes
  // effect for the modules loaded after it.
  jest.doMock('@/i18n/preferredLanguage', () => ({ preferredLanguage: () => languageCode }));
  // The index itself is real; the modules that it loads still get the mocked language.
  return jest.requireActual<Queries>('./index');
}

/**
 * The keys become test names. A query left out here is missing from the content and locale checks,
 * and its fields do not count towards the written types.
 */
const everyText = (queries: Queries): Record<string, string> => ({
  proteinList: queries.proteinList,
  footerLinksQuery: queries.footerLinksQuery,
  reactivationContentQuery: queries.reactivationContentQuery,
  'planCardCollection, at start': queries.planCardCollection('app'),
  'planCardCollection, questionnaire': queries.planCardCollection('/subscriptions/my-plan'),
  'PDPATCModalQuery, new customers': queries.PDPATCModalQuery('upsell'),
  'PDPATCModalQuery, former customers': queries.PDPATCModalQuery('reactivation'),
  sharePageFAQQuery: queries.sharePageFAQQuery(),
  notificationMessagingSystemQuery: queries.notificationMessagingSystemQuery(),
  planL1CategoryCollection: queries.planL1CategoryCollection(),
  filtersAndCategoriesQuery: queries.filtersAndCategoriesQuery('main-filters-and-categories-list'),
  getCategoriesByCode: queries.getCategoriesByCode(),
  getDynamicPageTags: queries.getDynamicPageTags(),
  ...Object.fromEntries(
    [
      'app-specifically-for-you',
      'app-reactivation-screen',
      'app-rewards-screen',
      ...[1, 2, 3, 4, 5].map((step) => `getting-to-know-you-step-${step}`),
      ...[1, 2, 3, 4, 5].map((step) => `heat-and-eat-step-${step}`),
    ].map((code) => [`dynamicPageQuery, ${code}`, queries.dynamicPageQuery(code)]),
  ),
  ...Object.fromEntries(
    [
      'shop-signup',
      'rewards-signup',
      'account-signup',
      'share-with-friends',
      'general-message-app',
    ].map((code) => [`getContentFragment, ${code}`, queries.getContentFragment(code)]),
  ),
  ...Object.fromEntries(
    ['wallet-and-offers-page', 'cancel-benefits-page', 'thankyou-page'].map((code) => [
      `getDynamicPage, ${code}`,
      queries.getDynamicPage(code),
    ]),
  ),
});

/**
 * The moment is fixed, so the answering function is given the same date on every run.
 */
const ask = (text: string) =>
  answerQuery(text, new Date('2026-07-06T12:00:00Z'), { origin: 'http://127.0.0.1:4000' });

describe.each(['en', 'fr'])('On a phone in "%s"', (languageCode) => {
  it.each(Object.entries(everyText(queriesOnPhoneIn(languageCode))))(
    '%s finds its content',
    async (_, text) => {
      const { data, errors } = await ask(text);
      expect(errors).toBeUndefined();
      for (const collection of Object.values(data ?? {})) {
        // The path means the first element of `items`: an empty list has no index 0 and fails.
        expect(collection).toHaveProperty('items.0');
      }
    },
  );
});

// German stands for a language without content of its own and must fall back to `en-CA`.
it.each([
  ['en', 'en-CA'],
  ['fr', 'fr-CA'],
  ['de', 'en-CA'],
])('on a phone in "%s" every text asks for %s, wherever it names a locale', (phone, locale) => {
  const texts = Object.values(everyText(queriesOnPhoneIn(phone)));
  // A text that names no locale adds nothing, and one that names several adds them all.
  const asked = texts.flatMap((text) => text.match(/locale: ?"[^"]*"/g) ?? []);
  // Strips `locale: "fr-CA"` down to `fr-CA`. Comparing sets makes a single differing locale fail
  // the test.
  expect(new Set(asked.map((argument) => argument.replace(/.*"(.*)"/, '$1')))).toEqual(
    new Set([locale]),
  );
});

describe('The texts', () => {
  const queries = queriesOnPhoneIn('en');

  // The samples are a quote that would end the string and open a second root field, a backslash
  // before a quote, a line break, and characters outside ASCII.
  it.each([
    '") { items { code } } footerCollection(where: { code: "main',
    'back\\slash"',
    'two\nlines',
    'é’“😀',
  ])('a code cannot change the query that it stands in: %j', async (code) => {
    for (const text of [
      queries.getContentFragment(code),
      queries.PDPATCModalQuery(code),
      queries.dynamicPageQuery(code),
      queries.getDynamicPage(code),
      queries.planCardCollection(code),
      queries.filtersAndCategoriesQuery(code),
      queries.getDynamicPageTags(code),
    ]) {
      const { data, errors } = await ask(text);
      expect(errors).toBeUndefined();
      // One root field with an empty list means that the code was taken as a plain value matching
      // nothing. Had the first sample broken out of its string, `footerCollection` would have
      // appeared as a second entry.
      expect(Object.values(data ?? {})).toEqual([expect.objectContaining({ items: [] })]);
    }
  });

  it('a query travels without needless white space, its values unchanged', () => {
    const page = queries.getDynamicPage('two  blanks { kept }');
    const text = queries.contentRequest(page).params.query;
    expect(text).toContain('where:{code:"two  blanks { kept }"}');
    expect(text).toContain('fragment DynamicPageDetail on DynamicPageCollection{items{__typename');
    // Literals are removed before the check because their double blanks are meant to stay.
    expect(text.replace(/"[^"]*"/g, '')).not.toMatch(/\n| {2}|[{}(),:] | [{}(),:]/);
  });

  it('the categories come in their fixed order', async () => {
    const { data } = await ask(queries.getCategoriesByCode());
    const having = (code: string) => ({ items: [expect.objectContaining({ code })] });
    // Entries are compared as an array because object equality would ignore the order of the keys.
    expect(Object.entries(data ?? {})).toEqual([
      ['category0', having('3Grocery')],
      ['category1', having('3MKReadyToEat')],
      ['category2', having('3MKMain')],
      ['category3', having('3MKAllMeals')],
    ]);
  });
});

test('the types hold what the queries ask for: `npm run format` writes them', () => {
  const file = join(__dirname, 'types/askedFor.ts');
  const types = contentTypes(Object.values(everyText(queriesOnPhoneIn('en'))));
  // With the variable set, the file is written before it is read, so the comparison then passes;
  // without it, a changed query fails until the types are written again.
  if (process.env.WRITE_CONTENT_TYPES) writeFileSync(file, types);
  expect(readFileSync(file, 'utf8')).toBe(types);
});
