/*
 * Checks the whole catalogue as data, so a new table is covered once the index exports it. The
 * tables are flattened into dotted keys and texts, and the tests then compare placeholders between
 * languages, look for empty texts, and make sure that labels used to find a code are unique.
 */
import * as catalogue from '.';
import { LANGUAGES, type Language } from '../language';
import { isTree, type Entry } from '../lookUp';

/** Every text below an entry, by its dotted key. */
function textsBelow(entry: Entry, key: string): [key: string, text: string][] {
  if (typeof entry === 'string') return [[key, entry]];
  // An entry that is neither text nor tree is treated as a list, and its positions become key
  // parts, as in 'name.0'.
  const children = isTree(entry) ? Object.entries(entry) : [...entry.entries()];
  return children.flatMap(([name, child]) => textsBelow(child, `${key}.${name}`));
}

const texts = (language: Language) =>
  Object.entries(catalogue).flatMap(([name, table]) => textsBelow(table[language], name));

const english = texts('en');

const translations = Object.values(LANGUAGES).filter((language) => language !== 'en');
/**
 * Keys must be listed in catalogue order, because toEqual compares arrays position by position.
 */
const MEANT_TO_DIFFER: Readonly<Record<(typeof translations)[number], readonly string[]>> = {
  fr: [
    'couponBanner.skippedWeek', // French has the amount in a line of its own, …
    'couponBanner.skippedAmount', // … this one.
    'shareField.freeBoxes.description.one',
  ],
};

test.each(translations)('%s shows the values of English in the same sentences', (language) => {
  const translated = new Map(texts(language));
  // Sorting and removing repeats lets a translation reorder or repeat a value. A key without a
  // translation counts as having no values.
  const valuesIn = (text = '') => [...new Set(text.match(/\{\{\w+\}\}|\{\d\}/g))].sort().join(' ');

  const different = english
    .filter(([key, text]) => valuesIn(text) !== valuesIn(translated.get(key)))
    .map(([key]) => key);

  expect(different).toEqual(MEANT_TO_DIFFER[language]);
});

test('no text is left empty by accident', () => {
  // Keys carry no language, so an entry here excuses an empty text in every language.
  const meant = new Set([
    'header.shoppingForFutureDate',
    'error.generic-error.desc',
    'errors.generic-error.desc',
    'error.dual-count-above-threshold.title',
    'errors.dual-count-above-threshold.title',
    'loginModal.errors.generic-error.desc',
    'tooltip.delivery.description.noCapacity',
    'tooltip.delivery.description.laterDay',
    'couponBanner.skippedAmount',
  ]);
  const empty = Object.values(LANGUAGES)
    .flatMap(texts)
    .filter(([key, text]) => !text.trim() && !meant.has(key));

  expect(empty).toEqual([]);
});

test.each(Object.values(LANGUAGES))(
  'labels that forms map back to a code differ from each other (%s)',
  (language) => {
    for (const table of [catalogue.provinces, catalogue.residenceType]) {
      // If two codes shared a label, the label could not tell them apart, and the Set would be
      // smaller than the list.
      const labels = Object.values(table[language]);
      expect(new Set(labels).size).toBe(labels.length);
    }
  },
);
