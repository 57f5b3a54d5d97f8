import type { Fields } from '../../http/bodies.ts';
import { allOf, FACETS, valuesAt } from './conditions.ts';
import { searchError } from './errors.ts';
import type { IndexRecord } from './indices.ts';
import { readFacetFilters, readFilters, readNumericFilters } from './readFilters.ts';
import { fitOf, wordsIn } from './text.ts';

/** The app never asks for a second page, so the first one holds the largest menu. */
const PAGE_SIZE = 1000;

/** Parameters that change nothing about which records are found. Any unknown one is refused. */
const WITHOUT_EFFECT = [
  'analytics',
  'analyticsTags',
  'attributesToHighlight',
  'attributesToSnippet',
  'clickAnalytics',
  'highlightPostTag',
  'highlightPreTag',
  'userToken',
];

const invalid = (name: string) => searchError(400, `Invalid value for "${name}" parameter`);

function textOf(value: unknown, name: string): string {
  if (typeof value !== 'string') throw invalid(name);
  return value;
}

function countOf(value: unknown, name: string): number {
  if (typeof value !== 'number' || !Number.isInteger(value) || value < 0) throw invalid(name);
  return value;
}

const listOf = (value: unknown, name: string): string[] =>
  Array.isArray(value) ? value.map((each) => textOf(each, name)) : textOf(value, name).split(',');

function matching(index: IndexRecord[], query: string): IndexRecord[] {
  const typed = wordsIn(query);
  const fits = index.flatMap((record) => {
    const fit = fitOf(typed, record.words);
    return fit ? { record, ...fit } : [];
  });
  // Words are taken for misspelt only when nothing has them as they were typed.
  const fewestTypos = Math.min(...fits.map(({ typos }) => typos));
  return fits
    .filter(({ typos }) => typos === fewestTypos)
    .sort((one, other) => one.attribute - other.attribute)
    .map(({ record }) => record);
}

const firstOfEach = (records: IndexRecord[]): IndexRecord[] =>
  [...Map.groupBy(records, ({ sku }) => sku).values()].flatMap((group) => group.slice(0, 1));

/** For each facet, how many of the records have each value, the most frequent first. */
function facetCounts(records: IndexRecord[], asked: string[], most: number) {
  const counted = FACETS.filter((facet) => asked.includes(facet) || asked.includes('*'));
  return Object.fromEntries(
    counted.flatMap((facet) => {
      const values = records.flatMap(({ attributes }) => valuesAt(attributes, facet));
      const counts = [...Map.groupBy(values, String)]
        .map(([value, { length }]) => [value, length] as const)
        .sort(([one, many], [other, more]) => more - many || one.localeCompare(other))
        .slice(0, most);
      return counts.length > 0 ? [[facet, Object.fromEntries(counts)]] : [];
    }),
  );
}

const only = (hit: Fields, names: string[]): Fields =>
  names.includes('*')
    ? hit
    : Object.fromEntries(
        Object.entries(hit).filter(([name]) => name === 'objectID' || names.includes(name)),
      );

/** One search of one index, with the vendor's parameters and in the form of its answer. */
export function search(index: IndexRecord[], parameters: Fields) {
  const {
    query = '',
    filters = '',
    numericFilters,
    facetFilters,
    facets,
    maxValuesPerFacet = 100,
    // As the index is set up: without it, suggestions would name a meal once for each protein.
    distinct = true,
    facetingAfterDistinct = false,
    attributesToRetrieve = '*',
    hitsPerPage = PAGE_SIZE,
    page = 0,
    ...others
  } = parameters;
  const unknown = Object.keys(others).find((name) => !WITHOUT_EFFECT.includes(name));
  if (unknown) throw searchError(400, `Unknown parameter: ${unknown}`);

  const passes = allOf([
    readFilters(textOf(filters, 'filters')),
    readNumericFilters(numericFilters),
    readFacetFilters(facetFilters),
  ]);
  const records = matching(index, textOf(query, 'query')).filter((each) => passes(each.attributes));
  const found = distinct ? firstOfEach(records) : records;
  const size = Math.min(countOf(hitsPerPage, 'hitsPerPage'), PAGE_SIZE);
  const start = size * countOf(page, 'page');
  const retrieved = listOf(attributesToRetrieve, 'attributesToRetrieve');

  return {
    hits: found.slice(start, start + size).map((record) => only(record.hit(), retrieved)),
    nbHits: found.length,
    page,
    nbPages: size && Math.ceil(found.length / size),
    hitsPerPage: size,
    ...(facets !== undefined && {
      facets: facetCounts(
        facetingAfterDistinct ? found : records,
        listOf(facets, 'facets'),
        countOf(maxValuesPerFacet, 'maxValuesPerFacet'),
      ),
    }),
    exhaustiveNbHits: true,
    exhaustiveFacetsCount: true,
    query,
  };
}
