import * as StringCatalogue from './catalogue';
import { getLanguageCode, LANGUAGES, type Language } from './language';
import { lookUp, type Entry, type Options, type TextTree, type Value } from './lookUp';
import type { At, Found, KeyIn, ValuesFor } from './textKeys';

type Namespaces = typeof StringCatalogue;
type Catalogue = { readonly [Name in keyof Namespaces]: Namespaces[Name]['en'] };

/** The dotted path of a text, a list of texts or a table: 'buttons.save', 'dates.monthNames'. */
export type TextKey = KeyIn<Catalogue>;

const tables: Namespaces = StringCatalogue;
const names = Object.keys(tables) as (keyof Namespaces)[];

/** Each table is made when one of its texts is first read: most screens are not opened at once. */
const textsIn = (language: Language): TextTree =>
  Object.defineProperties(
    {},
    Object.fromEntries(names.map((name) => [name, { get: () => tables[name][language] }])),
  );

/** Every table has every language; English helps out for a code that only it has a text for. */
const trees = [...new Set([getLanguageCode(), LANGUAGES.EN])].map(textsIn);

const TYPESETTING: Readonly<Record<Language, (text: string) => string>> = {
  en: (text) => text,
  // French sets a blank before some marks. No line may break there and begin with the mark, nor inside
  // "(12 portions)", which its longer words often push to the end of a line.
  fr: (text) => text.replace(/ (?=[!?:;%])/g, '\u202f').replace(/(\(\d+) /g, '$1\u00a0'),
};
const typeset = TYPESETTING[getLanguageCode()];

function read(key: string, options?: Options): Entry {
  const entry = lookUp(trees, key, options);
  return typeof entry === 'string' ? typeset(entry) : entry;
}

/**
 * The text of a key in the language of the app, with its `{{name}}` values filled in:
 *
 *     translate('buttons.save')
 *     translate('homeScreen.greeting', { name })
 *     translate('searchScreen.results', { count, query })
 *
 * A key may be put together, as long as its parts are known: translate(`provinces.${code}`) with
 * `code: 'ON' | 'QC'`. For a code that comes from a service, use `translateCode`.
 */
export default function translate<Key extends TextKey>(
  key: Key,
  ...values: ValuesFor<Catalogue, Key, TextKey>
): Found<At<Catalogue, Key>>;
export default function translate(key: string, values?: Options): Entry {
  return read(key, values);
}

/**
 * The text of a code that a service sends, or `defaultText` when we have none for it:
 *
 *     translateCode('errors', `${code}.title`, translate('errors.genericPayment.title'))
 *     translateCode('productAttributes', code, '')
 */
export function translateCode(
  table: TextKey,
  code: string,
  defaultText: string,
  values?: Readonly<Record<string, Value>>,
): string {
  const text = read(`${table}.${code}`, { ...values, defaultValue: defaultText });
  return typeof text === 'string' ? text : defaultText;
}
