import { en, fr } from './catalogue';
import { isFrenchLanguage } from './language';
import { lookUp, type Entry, type Options, type Value } from './lookUp';
import type { At, Found, KeyIn, ValuesFor } from './textKeys';

type Catalogue = typeof en;

/** The dotted path of a text, a list of texts or a table: 'buttons.save', 'dates.monthNames'. */
export type TextKey = KeyIn<Catalogue>;

const trees = isFrenchLanguage ? [fr, en] : [en];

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
  return lookUp(trees, key, values);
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
  const text = lookUp(trees, `${table}.${code}`, { ...values, defaultValue: defaultText });
  return typeof text === 'string' ? text : defaultText;
}
