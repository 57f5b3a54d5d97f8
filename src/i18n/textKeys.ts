import type { Options, Value } from './lookUp';

/** Every dotted path into a table: 'card', 'card.title', … */
export type KeyIn<Table> = {
  [K in keyof Table & string]: Table[K] extends string | readonly string[]
    ? K
    : K | `${K}.${KeyIn<Table[K]>}`;
}[keyof Table & string];

/** What stands at a dotted path. */
export type At<Table, Key extends string> = Key extends keyof Table
  ? Table[Key]
  : Key extends `${infer First}.${infer Rest}`
    ? First extends keyof Table
      ? At<Table[First], Rest>
      : never
    : never;

/** An entry with plural forms is read with a `count` and gives one text. */
interface Plural {
  readonly one: string;
  readonly other: string;
}

/** What a reader gets for an entry: the languages differ in their texts, not in their form. */
export type Found<Entry> = Entry extends string | Plural
  ? string
  : Entry extends readonly string[]
    ? readonly string[]
    : { readonly [K in keyof Entry]: Found<Entry[K]> };

/** The names that a text writes as `{{name}}`. */
type NamesIn<Text> = Text extends `${string}{{${infer Name}}}${infer Rest}`
  ? Name | NamesIn<Rest>
  : never;

type ValueNames<Entry> = Entry extends string
  ? NamesIn<Entry>
  : Entry extends Plural
    ? 'count' | NamesIn<Entry[keyof Entry]>
    : never;

/**
 * The values that the text of a key needs. `undefined` says that one is not known, which closes its
 * gap. A key that may be any of them (`AnyKey`) can't say what it needs.
 */
export type ValuesFor<Table, Key extends string, AnyKey extends string> = [AnyKey] extends [Key]
  ? [values?: Options]
  : [ValueNames<At<Table, Key>>] extends [never]
    ? [values?: Options]
    : [values: Values<ValueNames<At<Table, Key>>>];

type Values<Names extends string> = {
  readonly [Name in Names]: Name extends 'count' ? number : Value;
};
