import { allAreas } from '../../api/delivery/areas.ts';
import type { Module } from '../../module.ts';
import { wordsIn } from '../search/text.ts';
import { streets, type Street } from './streets.ts';

const MOST_SUGGESTIONS = 5;

/** The vendor's address completion. Like the vendor, it refuses with HTTP 200 and a `status`. */
export const placesModule: Module = (server) => {
  server.get('/maps/api/place/autocomplete/json', (c) => {
    const { input = '', key, components = 'country:ca' } = c.req.query();
    if (!key) return c.json({ predictions: [], status: 'REQUEST_DENIED' });
    if (input === '') return c.json({ predictions: [], status: 'INVALID_REQUEST' });
    const predictions = components.split('|').includes('country:ca') ? predict(input) : [];
    return c.json({ predictions, status: predictions.length > 0 ? 'OK' : 'ZERO_RESULTS' });
  });

  server.get('/maps/api/place/details/json', (c) => {
    const { place_id: placeId = '', key } = c.req.query();
    if (!key) return c.json({ status: 'REQUEST_DENIED' });
    const [, index, number = ''] = /^street-(\d+)-(\d*)$/.exec(placeId) ?? [];
    const street = streets[Number(index)];
    if (!street) return c.json({ status: 'INVALID_REQUEST' });
    const known = street.hasUnknownHouses ? '' : number;
    return c.json({ result: detailsOf(street, known), status: 'OK' });
  });
};

const joined = (parts: (string | undefined)[], between: string) =>
  parts.filter(Boolean).join(between);

/** After the house number, each typed word has to begin a word of the address. */
function predict(input: string) {
  const words = wordsIn(input);
  const number = /^\d+$/.test(words[0] ?? '') ? (words.shift() ?? '') : '';
  if (number === '' && words.length === 0) return [];
  return streets
    .map((street, index) => ({
      id: `street-${index}-${number}`,
      line: joined([number, street.name], ' '),
      place: joined([street.city, street.province, 'Canada'], ', '),
    }))
    .filter(({ line, place }) => {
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
  const offset = line.toLowerCase().indexOf(typed.toLowerCase());
  if (offset >= 0) return [{ offset, length: typed.length }];
  return number === '' ? undefined : [{ offset: 0, length: number.length }];
}

function detailsOf({ name, city, province, postalCode }: Street, number: string) {
  const ourCode = province === 'NL' ? 'NF' : province;
  const provinceName =
    allAreas.find(({ provinceCode }) => provinceCode === ourCode)?.province ??
    'Northwest Territories';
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
