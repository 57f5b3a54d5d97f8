import { isLeafType, getNamedType, GraphQLError } from 'graphql';
import type { GraphQLFieldResolver, GraphQLTypeResolver } from 'graphql';

import { isEntry, isLocalised, LOCALES, type Entry, type Locale, type Value } from './entry.ts';

/** An entry together with the language in which it is asked for; what it holds inherits that. */
export type Reading = { entry: Entry; locale: Locale };

export type ReadingContext = {
  /** Where the service was asked: its pictures and pages are there too. */
  origin: string;
};

type Arguments = {
  locale?: string;
  skip?: number;
  limit?: number;
  where?: Record<string, unknown>;
};

function localeOf(asked: string | undefined, inherited: Locale): Locale {
  if (asked === undefined) return inherited;
  const known = LOCALES.find((locale) => locale === asked);
  if (!known) throw new GraphQLError(`Unknown locale: ${asked}`);
  return known;
}

/** A filter names a field and its value, or with "_in" behind the name several of them. */
const matches = (entry: Value, where: Record<string, unknown>): boolean =>
  Object.entries(where).every(([condition, wanted]) => {
    const value = isEntry(entry) ? entry[condition.replace(/_in$/, '')] : null;
    return Array.isArray(wanted) ? wanted.includes(value) : value === wanted;
  });

/** Changes each text of a value, however deep it lies. */
function mapTexts(value: Value, change: (text: string) => string): Value {
  if (typeof value === 'string') return change(value);
  if (Array.isArray(value)) return value.map((item) => mapTexts(item, change));
  if (!isEntry(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([field, held]) => [field, mapTexts(held, change)]),
  );
}

const asPublished = (text: string, locale: Locale, origin: string): string => {
  // The service's own pages and pictures get the address under which it was asked.
  if (/^\/(images|web)\//.test(text)) return origin + text;
  // In French a colon and a dollar sign stand apart from the word before, but on the same line.
  return locale === 'fr-CA' ? text.replace(/ (?=[:$])/g, '\u00a0') : text;
};

export const readField: GraphQLFieldResolver<Reading, ReadingContext, Arguments> = (
  source,
  { locale: askedLocale, skip = 0, limit = 100, where = {} },
  { origin },
  { fieldName, returnType },
) => {
  const locale = localeOf(askedLocale, source.locale);
  const held = source.entry[fieldName];
  const value = isLocalised(held) ? held[locale] : held;

  const type = getNamedType(returnType);
  if (isLeafType(type)) {
    return mapTexts(value, (text) => asPublished(text, locale, origin));
  }
  const read = (entry: Value) => (isEntry(entry) ? { entry, locale } : null);
  if (!Array.isArray(value)) return read(value);
  if (!type.name.endsWith('Collection')) return value.map(read);

  const found = value.filter((entry) => matches(entry, where));
  return read({ total: found.length, skip, limit, items: found.slice(skip, skip + limit) });
};

export const readType: GraphQLTypeResolver<Reading, ReadingContext> = ({ entry }) =>
  String(entry.__typename);
