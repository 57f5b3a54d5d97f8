import { config } from '../config';
import { places } from '.';

const answerWith = (body: unknown, status = 200) => {
  const fetch = jest.fn(async (_url: unknown) => new Response(JSON.stringify(body), { status }));
  global.fetch = fetch;
  return fetch;
};

test('what is typed stays one field of a question for Canadian addresses', async () => {
  const fetch = answerWith({ status: 'ZERO_RESULTS', predictions: [] });
  const typed = '1 King&components=country:us#';
  expect(await places.suggest(typed)).toEqual([]);
  expect([...new URL(String(fetch.mock.calls[0]?.[0])).searchParams]).toEqual([
    ['input', typed],
    ['type', 'address'],
    ['types', 'address'],
    ['components', 'country:ca'],
    ['key', config.places.key],
    ['language', 'en'],
  ]);
});

test.each([
  ['a refusal', () => answerWith({ status: 'REQUEST_DENIED', predictions: [] })],
  ['a server error', () => answerWith({}, 500)],
  ['an answer without suggestions', () => answerWith({ status: 'OK' })],
  [
    'a network error that quotes the address',
    () => (global.fetch = (url) => Promise.reject(new Error(`Failed to fetch ${String(url)}`))),
  ],
])('%s is a failure that names neither the key nor the street', async (_, arrange) => {
  arrange();
  const failure: unknown = await places.suggest('Robson').catch((error: unknown) => error);
  expect(failure).toBeInstanceOf(Error);
  expect(String(failure)).not.toMatch(new RegExp(`${config.places.key}|Robson`));
  expect(failure).not.toHaveProperty('cause');
});
