/** A branch of the catalogue: texts, lists of texts and further branches by name. */
export interface TextTree {
  readonly [name: string]: Entry;
}

export type Entry = string | readonly string[] | TextTree;

/** A list is written with commas between its texts. */
export type Value = string | number | readonly string[] | undefined;

export interface Options {
  /** Chooses the form of an entry that has plural forms, and fills `{{count}}`. */
  count?: number;
  /** The answer for a key that no language has. */
  defaultValue?: string;
  readonly [name: string]: Value;
}

export const isTree = (entry: Entry): entry is TextTree =>
  typeof entry === 'object' && !Array.isArray(entry);

function entryAt(tree: TextTree, key: string): Entry | undefined {
  let entry: Entry | undefined = tree;
  for (const step of key.split('.')) {
    // Own names only: a code such as "constructor" is a text that we don't have.
    if (entry === undefined || !isTree(entry) || !Object.hasOwn(entry, step)) return undefined;
    entry = entry[step];
  }
  return entry;
}

function pluralForm(forms: TextTree, count: number): Entry | undefined {
  if (count === 0 && forms.zero !== undefined) return forms.zero;
  return count === 1 ? forms.one : forms.other;
}

const written = (value: Value): string =>
  value === undefined || Number.isNaN(value) ? '' : String(value);

/**
 * Puts the values in the places of their `{{name}}`. A value that is not there closes the gap: the
 * blank before it goes too, with its comma ("tomorrow, {{date}}." becomes "tomorrow.").
 */
const fill = (text: string, values: Options): string =>
  text.replace(/(,?\s)?\{\{(\w+)\}\}/g, (_, before: string = '', name: string) => {
    const value = written(values[name]);
    return value && before + value;
  });

/**
 * Finds the entry of a dotted key in the first of the trees that has it: the app language first, then
 * the language that it falls back to. Texts and lists come filled, a branch as it is. A key that is
 * nowhere gives `defaultValue`, else a marker that says so.
 */
export function lookUp(trees: readonly TextTree[], key: string, options: Options = {}): Entry {
  for (const tree of trees) {
    let entry = entryAt(tree, key);
    if (entry !== undefined && isTree(entry) && options.count !== undefined) {
      entry = pluralForm(entry, options.count) ?? entry;
    }
    if (entry === undefined) continue;
    if (typeof entry === 'string') return fill(entry, options);
    return isTree(entry) ? entry : entry.map((text) => fill(text, options));
  }
  return options.defaultValue ?? `[missing text: ${key}]`;
}
