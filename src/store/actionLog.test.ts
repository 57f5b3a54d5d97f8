/*
 * Sends requests through a store with actionLog and fetchMiddleware, while global.fetch answers
 * from a list of statuses, and compares the exact text that reaches console.log. The indentation
 * matters: a line stands two spaces deeper than the action that brought it.
 */
import { ask } from '@/state/ask';
import { reactAfter, type FetchAction } from '@/state/contract';
import { purgeNonPersistantExpiries } from '@/state/expiry/actions';
import { aStore } from '@/testing/aStore';
import { shape } from '@/utilities/shapes';
import { actionLog } from './actionLog';
import { fetchMiddleware } from './fetchMiddleware';

/**
 * H2X1Y4 has capitals and is logged as …, and the email in params is no part of the logged path.
 */
const request: FetchAction = {
  type: 'min_app_version/FETCHING',
  fetch: {
    url: 'https://service/api/v2/available-cycles/H2X1Y4',
    params: { email: 'camille@example.com' },
    isPublic: true,
    expects: shape.anything,
    nextAction: () => ({
      type: 'min_app_version/SET',
      minAppVersion: { minimal: '1' },
      updateRequired: false,
    }),
    errorAction: (error) => ({ type: 'min_app_version/ERROR', error }),
  },
};

test('an action stands below the one that brought it, and says nothing of the customer', async () => {
  const told = jest.spyOn(console, 'log').mockImplementation();
  // The first ask uses up the 502 and, with its retry, the 200; the 404 is left for the second.
  const answers = [502, 200, 404].map((status) => new Response('{}', { status }));
  global.fetch = jest.fn(async () => answers.shift() ?? Response.error());
  const store = aStore(
    actionLog,
    fetchMiddleware,
    reactAfter({
      'min_app_version/SET': (_, { dispatch }) => dispatch(purgeNonPersistantExpiries()),
    }),
  );
  await ask(store, request);
  await ask(store, request);
  // The log is written from a setTimeout, so this later one lets it go first.
  await new Promise((resolve) => setTimeout(resolve));
  expect(told.mock.calls.map(([text]) => text)).toEqual([
    `min_app_version/FETCHING  GET /api/v2/available-cycles/…  502
  min_app_version/FETCHING  GET /api/v2/available-cycles/…  ok
    min_app_version/SET
      expiry/REHYDRATE`,
    `min_app_version/FETCHING  GET /api/v2/available-cycles/…  404
  min_app_version/ERROR`,
  ]);
});

test('with the log, too, what takes two requests ends with the second', async () => {
  // The spy may still hold the calls of the test above.
  const told = jest.spyOn(console, 'log').mockClear().mockImplementation();
  const answers = [200, 404].map((status) => new Response('{}', { status }));
  global.fetch = jest.fn(async () => answers.shift() ?? Response.error());
  // The answer to the first request is a second one, so ask has to settle with the 404 and not
  // with the 200.
  const inTwo = { ...request, fetch: { ...request.fetch, nextAction: () => request } };
  expect((await ask(aStore(actionLog, fetchMiddleware), inTwo)).ok).toBe(false);
  await new Promise((resolve) => setTimeout(resolve));
  expect(told.mock.calls).toEqual([
    [
      `min_app_version/FETCHING  GET /api/v2/available-cycles/…  ok
  min_app_version/FETCHING  GET /api/v2/available-cycles/…  404
    min_app_version/ERROR`,
    ],
  ]);
});
