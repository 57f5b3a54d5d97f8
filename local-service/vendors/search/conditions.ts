/*
 * Builds the tests that decide whether a record passes a filter. The basic ones compare an
 * attribute's text or number, and allOf, anyOf and not join them, so that a whole filter ends as
 * one function of a record. Values are read through valuesAt, and a list fits as soon as one of
 * its values does.
 */
import { isFields, type Fields } from '../../http/bodies.ts';
import { searchError } from './errors.ts';

export type Condition = (record: Fields) => boolean;

/** The attributes that can be filtered by their text, and counted. */
export const FACETS = [
  'allergens',
  'categories',
  'categories_hierarchy.L1',
  'categories_hierarchy.L2',
  'is_frozen',
  'sku',
  'tags',
  'type',
  'variant_sku',
];

/** What a record holds under a path such as "QC.plan_prices.family_4_3", lists laid flat. */
export const valuesAt = (record: Fields, path: string): unknown[] =>
  path
    .split('.')
    .reduce<unknown[]>(
      (values, name) =>
        values.flatMap((value) =>
          isFields(value) && Object.hasOwn(value, name) ? value[name] : [],
        ),
      [record],
    );

/**
 * An empty list of conditions lets every record through.
 */
export const allOf =
  (conditions: Condition[]): Condition =>
  (record) =>
    conditions.every((holds) => holds(record));

/**
 * An empty list of conditions lets no record through, the reverse of allOf.
 */
export const anyOf =
  (conditions: Condition[]): Condition =>
  (record) =>
    conditions.some((holds) => holds(record));

/**
 * A record that lacks the attribute fails the inner condition and therefore passes here.
 */
export const not =
  (holds: Condition): Condition =>
  (record) =>
    !holds(record);

/** A misspelt attribute is refused: behind a NOT it would let everything through. */
export function hasValue(attribute: string, wanted: string): Condition {
  if (!FACETS.includes(attribute)) {
    throw searchError(400, `"${attribute}" is not among the attributes for faceting`);
  }
  // Both sides become lower-case text, so a boolean true fits "TRUE".
  const text = wanted.toLowerCase();
  return (record) => valuesAt(record, attribute).some((value) => `${value}`.toLowerCase() === text);
}

const COMPARISONS: Readonly<Record<string, (value: number, bound: number) => boolean>> = {
  '<': (value, bound) => value < bound,
  '<=': (value, bound) => value <= bound,
  '=': (value, bound) => value === bound,
  '!=': (value, bound) => value !== bound,
  '>=': (value, bound) => value >= bound,
  '>': (value, bound) => value > bound,
};

/**
 * Looks at own keys only, so that an inherited name such as "toString" is no sign.
 */
export const isComparison = (sign: string): boolean => Object.hasOwn(COMPARISONS, sign);

/** A record without the number fits no comparison. */
const hasNumber =
  (attribute: string, fits: (value: number) => boolean): Condition =>
  (record) =>
    valuesAt(record, attribute).some((value) => typeof value === 'number' && fits(value));

export const compares = (attribute: string, sign: string, bound: number): Condition =>
  hasNumber(attribute, (value) => COMPARISONS[sign]?.(value, bound) ?? false);

/**
 * Both ends belong to the range: 10 to 20 takes 10 and 20.
 */
export const liesBetween = (attribute: string, from: number, to: number): Condition =>
  hasNumber(attribute, (value) => from <= value && value <= to);
