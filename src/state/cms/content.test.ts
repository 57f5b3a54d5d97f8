/*
 * Plays the content service by hand: a request is built, its `nextAction` gets a made-up reply,
 * and the resulting action goes through the reducer. `answered` does the first half and `after`
 * the second, which folds the actions over a fresh slice, so no content passes from one test to
 * the next. Only the last test runs a store, because there the expiry middleware has to tell a
 * first request from a repeated one.
 */
import type { CmsContentModel } from '@/services/content';
import { expiryMiddleware } from '@/store/expiryMiddleware';
import { aStore } from '@/testing/aStore';
import type { AppAction } from '../contract';
import { cmsError, fetchContentfulContent, fetchHomePageData } from './actions';
import type { UpsellFragmentCode } from './contentTypes';
import { cmsReducer } from './reducer';
import { requestUpsellFragment, selectUpsellFragment } from './upsellFragment';

const footer: CmsContentModel = { footerCollection: { items: [{ contactLinks: null }] } };
const prompt = (code: string): CmsContentModel => ({
  contentFragmentCollection: { items: [{ code }] },
});

/** The slice after these actions, from the start of a run. */
const after = (...actions: AppAction[]) =>
  actions.reduce(cmsReducer, cmsReducer(undefined, { type: 'CACHED: nothing' }));

/** The action that follows when the content service answers a request. */
const answered = (request: ReturnType<typeof fetchContentfulContent>, reply: unknown) =>
  request.fetch.nextAction(reply, request.fetch.nextActionParams);

test('a request carries the query and the token of the content service, and lasts an hour', () => {
  // The spaces inside the braces are not sent. The entity name joins the content type to the
  // source, which is `index` when none is given, and an hour is 60 × 60 × 1000 = 3,600,000 ms.
  expect(fetchContentfulContent('{ query }', 'footer')).toMatchObject({
    type: 'cms/contentful_content/FETCHING',
    fetch: {
      params: { query: '{query}' },
      headers: {
        'Content-Type': 'application/json',
        authorization: expect.stringMatching(/^Bearer .+/),
      },
    },
    expiryOptions: { entityName: 'footer-index', expiryInMs: 3_600_000 },
  });
});

test('each content type keeps its own content, sign-up prompts and questionnaire one a source', () => {
  const requests = [
    [fetchContentfulContent('', 'footer'), footer],
    [fetchContentfulContent('', 'signupPage', 'shop'), prompt('shop-signup')],
    [fetchContentfulContent('', 'signupPage', 'rewards'), prompt('rewards-signup')],
    [fetchContentfulContent('', 'signupPage', 'shop'), prompt('new-shop-signup')],
    [fetchContentfulContent('', 'getting-to-know-you', 'step-1'), prompt('step-1')],
  ] as const;
  // The second answer for `shop` replaces the first, while `rewards`, which came between them,
  // stays. The footer has no sources, so its data sits directly under its key.
  expect(after(...requests.map(([request, data]) => answered(request, { data })))).toEqual({
    state: 'SUCCESS',
    footer,
    signupPage: { shop: prompt('new-shop-signup'), rewards: prompt('rewards-signup') },
    'getting-to-know-you': { 'step-1': prompt('step-1') },
  });
});

test.each([
  ['nothing', undefined],
  ['an error', { errors: [{ message: 'Rate limit exceeded' }] }],
  ['an error and no data', { data: null, errors: [] }],
  ['an error in place of everything asked for', { data: { footerCollection: null }, errors: [] }],
])('%s is no answer: it ends as a failure', (_, reply) => {
  // The throw comes from `nextAction` itself, so there is no action that could overwrite held
  // content with an empty answer.
  expect(() => answered(fetchContentfulContent('', 'footer'), reply)).toThrow('No content');
});

test('what was partly found is kept as it came', () => {
  // One collection that was found is enough, even beside a null one and an error. The null entry
  // stays in the list too, so whoever reads the items must expect it.
  const data = { footerCollection: { items: [null] }, proteinCollection: null };
  const action = answered(fetchContentfulContent('', 'footer'), { data, errors: [{}] });
  expect(after(action).footer).toEqual(data);
});

test('a failure leaves the content that is held, and the next answer ends the error state', () => {
  const request = fetchContentfulContent('', 'footer');
  const error = { message: 'No content' };
  const held = answered(request, { data: footer });
  // The footer survives both the request and the failure, as these steps replace only `state` and
  // `error`.
  expect(after(held, request, cmsError(error))).toEqual({ state: 'ERROR', error, footer });
  expect(after(held, cmsError(error), request).state).toBe('FETCHING');
  // Only `state` is compared here: the reducer leaves the old `error` in the slice after a
  // success.
  expect(after(held, cmsError(error), request, held).state).toBe('SUCCESS');
});

test('the home page is asked for in the app language, and never cached', () => {
  const request = fetchHomePageData({ deliveryDate: '2026-05-05', facility: 'MTL' });
  expect(request.fetch.params).toEqual({
    locale: 'en',
    platform: 'App',
    deliveryDate: '2026-05-05',
    facility: 'MTL',
  });
  // Without these options the request names no entity whose answer could count as fresh.
  expect(request.expiryOptions).toBeUndefined();
  expect(after(request, request.fetch.nextAction({ sections: [] }, {}))).toEqual({
    state: 'SUCCESS',
    homepage: { sections: [] },
  });
});

test('the two invitations each keep their own text, and the one last asked for is read', () => {
  const { dispatch, getState, actions } = aStore(expiryMiddleware);
  const ask = (code: UpsellFragmentCode) => {
    requestUpsellFragment(dispatch, code);
    const request = actions.at(-1);
    // A fresh entity puts a cached notice here instead of the request, and then there is nothing
    // to answer. The answer carries the request's `expiryOptions`, by which the middleware can
    // record it.
    if (request?.type === 'cms/contentful_content/FETCHING') {
      const { fetch, expiryOptions } = request;
      dispatch({
        ...fetch.nextAction({ data: prompt(code) }, fetch.nextActionParams),
        expiryOptions,
      });
    }
    return selectUpsellFragment(getState())?.code;
  };
  expect([ask('upsell'), ask('reactivation'), ask('upsell')]).toEqual([
    'upsell',
    'reactivation',
    'upsell',
  ]);
  // The third question went out as a notice, yet its text was read: the choice had moved back to
  // `upsell`, whose content was still held.
  expect(actions.at(-1)?.type).toBe('CACHED: upsell-upsell');
});
