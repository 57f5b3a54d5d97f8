/*
 * Completes addresses from the fixed list of streets, through an older and a newer pair of routes.
 * Both completions call predict and both detail routes call findPlace; the newer pair reshapes
 * what these return. No suggestion is stored: its id, such as "street-10-7", holds the street's
 * position in the list and the house number, and findPlace reads them back.
 */
import { allAreas } from '../../api/delivery/areas.ts';
import { readFields, requiredText } from '../../http/bodies.ts';
import type { Module } from '../../module.ts';
import { wordsIn } from '../search/text.ts';
import { streets, type Street } from './streets.ts';

const MOST_SUGGESTIONS = 5;

/** What the newer interface takes for `includedPrimaryTypes`. The older one's "address" is no such type. */
const ADDRESS_TYPES: readonly unknown[] = ['street_address', 'premise', 'subpremise', 'route'];

/** The vendor's address completion, by both of its interfaces. */
export const placesModule: Module = (server, world) => {
  // Concerns the older pair alone: the habit "newerPlaces" shuts it even for requests with a key,
  // while the newer routes look only for their key header.
  const isDenied = (key?: string) => !key || world.habits.has('newerPlaces');

  // The older one refuses with HTTP 200 and a `status`.
  server.get('/maps/api/place/autocomplete/json', (c) => {
    const { input = '', key, components = 'country:ca' } = c.req.query();
    if (isDenied(key)) return c.json({ predictions: [], status: 'REQUEST_DENIED' });
    if (input === '') return c.json({ predictions: [], status: 'INVALID_REQUEST' });
    const predictions = components.split('|').includes('country:ca') ? predict(input) : [];
    return c.json({ predictions, status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS' });
  });

  server.get('/maps/api/place/details/json', (c) => {
    const { place_id: placeId = '', key } = c.req.query();
    if (isDenied(key)) return c.json({ status: 'REQUEST_DENIED' });
    const result = findPlace(placeId);
    return c.json(result ? { result, status: 'OK' } : { status: 'INVALID_REQUEST' });
  });

  // The newer one leaves out what is empty or 0.
  server.post('/maps/v1/places:autocomplete', async (c) => {
    if (!c.req.header('x-goog-api-key')) return c.json({}, 403);
    const asked = await readFields(c);
    // Takes no type, a single one or a list: "route" and ["route"] both end as ["route"]. One type
    // outside the list refuses the whole request.
    const types = [asked.includedPrimaryTypes ?? []].flat();
    if (types.some((type) => !ADDRESS_TYPES.includes(type))) return c.json({}, 400);
    const suggestions = predict(requiredText(asked, 'input')).map(toNewerSuggestion);
    return c.json(suggestions.length > 0 ? { suggestions } : {});
  });

  server.get('/maps/v1/places/:id', (c) => {
    if (!c.req.header('x-goog-api-key')) return c.json({}, 403);
    const fields = c.req.header('x-goog-fieldmask')?.split(',');
    const place = findPlace(c.req.param('id'));
    // The field mask is required. Names in it that the place does not have are passed over, so
    // "id,formattedAddress" yields formattedAddress alone.
    if (!fields || !place) return c.json({}, 400);
    const known = Object.entries(toNewerPlace(place));
    return c.json(Object.fromEntries(known.filter(([name]) => fields.includes(name))));
  });
};

function findPlace(id: string) {
  // "street-10-7" gives index 10 and number 7, and "street-10-" an empty number. If the id has
  // another form, the index becomes NaN, no street is found and the result is undefined.
  const [, index, number = ''] = /^street-(\d+)-(\d*)$/.exec(id) ?? [];
  const street = streets[Number(index)];
  return street && detailsOf(street, street.hasUnknownHouses ? '' : number);
}

/**
 * The newer form gives an end instead of a length: "street" in "Bank Street" has offset 5 and
 * length 6, hence 5 to 11. An offset of 0 becomes undefined, which JSON leaves out.
 */
const toNewerSuggestion = ({
  place_id: placeId,
  structured_formatting: { main_text, main_text_matched_substrings = [], secondary_text },
}: ReturnType<typeof predict>[number]) => ({
  placePrediction: {
    placeId,
    structuredFormat: {
      mainText: {
        text: main_text,
        matches: main_text_matched_substrings.map(({ offset, length }) => ({
          startOffset: offset || undefined,
          endOffset: offset + length,
        })),
      },
      secondaryText: { text: secondary_text },
    },
  },
});

const toNewerPlace = (place: ReturnType<typeof detailsOf>) => ({
  formattedAddress: place.formatted_address,
  addressComponents: place.address_components.map(({ long_name, short_name, types }) => ({
    longText: long_name,
    shortText: short_name,
    types,
  })),
});

const joined = (parts: (string | undefined)[], between: string) =>
  parts.filter(Boolean).join(between);

/** After the house number, each typed word has to begin a word of the address. */
function predict(input: string) {
  const words = wordsIn(input);
  // The number is taken out of the words, as no street holds it: "7 bank" leaves "7" and ["bank"].
  // Only a first word made of digits alone counts.
  const number = /^\d+$/.test(words[0] ?? '') ? (words.shift() ?? '') : '';
  // A number by itself goes on: with no words left to fit, every street matches and the first five
  // are offered.
  if (number === '' && words.length === 0) return [];
  return streets
    .map((street, index) => ({
      id: `street-${index}-${number}`,
      line: joined([number, street.name], ' '),
      place: joined([street.city, street.province, 'Canada'], ', '),
    }))
    .filter(({ line, place }) => {
      // City and province count as well, and the order of words does not, so "12 NL" finds Water
      // Street in St. John's.
      const known = wordsIn(`${line} ${place}`);
      return words.every((typed) => known.some((word) => word.startsWith(typed)));
    })
    .slice(0, MOST_SUGGESTIONS)
    .map(({ id, line, place }) => ({
      place_id: id,
      description: `${line}, ${place}`,
      structured_formatting: {
        main_text: line,
        main_text_matched_substrings: matchesIn(line, input.trim(), number),
        secondary_text: place,
      },
    }));
}

/** Where the typed text stands in the line, else its house number. */
function matchesIn(line: string, typed: string, number: string) {
  // "7 bank" stands at 0 in "7 Bank Street" and marks 6 characters. "7 saint den" is not in "7 Rue
  // Saint-Denis" as typed, so only the 7 is marked.
  const offset = line.toLowerCase().indexOf(typed.toLowerCase());
  if (offset >= 0) return [{ offset, length: typed.length }];
  return number === '' ? undefined : [{ offset: 0, length: number.length }];
}

function detailsOf({ name, city, province, postalCode }: Street, number: string) {
  // Our areas say NF where the vendor says NL. The changed code serves only to look up the
  // province's name; the answer keeps NL.
  const ourCode = province === 'NL' ? 'NF' : province;
  const provinceName =
    allAreas.find(({ provinceCode }) => provinceCode === ourCode)?.province ??
    'Northwest Territories';
  // Gives a list of one or none, so that spreading it drops a component without text, such as the
  // house number of a bare street.
  const component = (types: string[], long?: string, short = long) =>
    long ? [{ long_name: long, short_name: short, types }] : [];
  return {
    formatted_address: joined(
      [joined([number, name], ' '), city, joined([province, postalCode], ' '), 'Canada'],
      ', ',
    ),
    address_components: [
      ...component(['street_number'], number),
      ...component(['route'], name),
      ...component(['locality', 'political'], city),
      ...component(['administrative_area_level_1', 'political'], provinceName, province),
      ...component(['country', 'political'], 'Canada', 'CA'),
      ...component(['postal_code'], postalCode),
    ],
  };
}
