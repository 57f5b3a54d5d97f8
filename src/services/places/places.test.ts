/*
 * Tests the places module against a replaced global fetch: how a question to the older interface
 * is written, what a failure may reveal, and how the newer interface takes over after a denial.
 * The tests share one loaded module and the choice of interface that it remembers, so their order
 * matters.
 */
import { config } from '../config';
import { places } from '.';

/**
 * Returns the mock so that a test can read the address from its calls. Each call makes a new
 * Response, because a body can be read only once.
 */
const answerWith = (body: unknown, status = 200) => {
  const fetch = jest.fn(async (_url: unknown) => new Response(JSON.stringify(body), { status }));
  global.fetch = fetch;
  return fetch;
};

test('what is typed stays one field of a question for Canadian addresses', async () => {
  const fetch = answerWith({ status: 'ZERO_RESULTS', predictions: [] });
  // Unencoded, the & would start a second components field and the # would cut off the rest of the
  // query, key included. Parsed back, the text must be whole.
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

// The refusal meets both interfaces, as fetch gives the same body to each: the older one's Denial
// leads to the newer one, which is denied too. As that question fails, the module doesn't switch
// over, and the later rows still start with the older interface.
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
  // A cause would carry the network's own error along, whose message quotes the address with the
  // key and the street.
  expect(failure).not.toHaveProperty('cause');
});

const suggestions = [
  {
    placePrediction: {
      placeId: 'a/b',
      structuredFormat: {
        mainText: {
          text: '12 Robson Street',
          // An offset of 0 is left out.
          matches: [{ endOffset: 2 }, { startOffset: 3, endOffset: 9 }],
        },
        secondaryText: { text: 'Vancouver, BC, Canada' },
      },
    },
  },
];
const place = {
  formattedAddress: '12 Robson Street, Vancouver, BC V6E 1B5, Canada',
  addressComponents: [
    { longText: 'British Columbia', shortText: 'BC', types: ['province'] },
    // An empty list is left out, too.
    { longText: 'West End' },
  ],
};

// The last one here: from then on only the newer interface is asked.
test('where the older interface denies a key, however late, the newer one is asked', async () => {
  // The first list records which interface was asked and in what order. The second holds one
  // function for each waiting older call, so the test decides when each is denied.
  const asked: string[] = [];
  const denials: (() => void)[] = [];
  global.fetch = async (url, { method = 'GET', body } = {}) => {
    const isOlder = String(url).startsWith(config.places.url);
    asked.push(isOlder ? 'older' : `${method} ${String(url).replace(config.places.newerUrl, '')}`);
    if (isOlder) {
      await new Promise<void>((deny) => denials.push(deny));
      return new Response('{"predictions":[],"status":"REQUEST_DENIED"}');
    }
    if (method === 'GET') return new Response(JSON.stringify(place));
    // An unknown street gets an empty object, since the newer interface leaves out an empty list;
    // the module must make [] of it.
    const isKnown = JSON.parse(String(body)).input !== 'Nowhere';
    return new Response(JSON.stringify(isKnown ? { suggestions } : {}));
  };

  const found = {
    placeId: 'a/b',
    mainText: '12 Robson Street',
    matches: [
      { offset: 0, length: 2 },
      { offset: 3, length: 6 },
    ],
    secondaryText: 'Vancouver, BC, Canada',
  };
  // Both questions reach fetch before this line ends, so both go to the older interface and
  // denials has two entries. The second is denied first and switches the module over. The first is
  // denied only afterwards and must still move on to the newer interface instead of failing.
  const [first, second] = [places.suggest('12'), places.suggest('12 Robson')];
  denials[1]?.();
  expect(await second).toEqual([found]);
  denials[0]?.();
  expect(await first).toEqual([found]);

  expect(await places.suggest('Nowhere')).toEqual([]);
  expect(await places.getDetails('a/b')).toEqual({
    formattedAddress: place.formattedAddress,
    components: [{ longName: 'British Columbia', shortName: 'BC', types: ['province'] }],
  });
  const SUGGEST = 'POST /places:autocomplete';
  const DETAILS = 'GET /places/a%2Fb?languageCode=en';
  // The three POST calls are for "12 Robson", "12" and "Nowhere", in that order. The last of them
  // and the details skip the older interface.
  expect(asked).toEqual(['older', 'older', SUGGEST, SUGGEST, SUGGEST, DETAILS]);
});
