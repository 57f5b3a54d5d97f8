import { crashReporter } from '@/services/crashReporter';
import { changeIn } from '@/utilities/places';
import { isRecord } from '@/utilities/records';
import type { Shape } from '@/utilities/shapes';

// The records of a list are looked at one by one: a broken one costs only itself, and is reported.
// Not so where money is worked out from a record's place among the others, as with the uses of a coupon.

const nameOf = (entry: unknown): string =>
  isRecord(entry) ? String(entry.sku ?? entry.id ?? '?') : '?';

/** The entries that can be read; the very same list where all can. `what` names them in the report. */
export function readableOf<Entry>(
  entries: readonly unknown[],
  isReadable: (entry: unknown) => entry is Entry,
  what: string,
): readonly Entry[];
export function readableOf<Entry>(
  entries: readonly Entry[],
  isReadable: Shape,
  what: string,
): readonly Entry[];
export function readableOf(entries: readonly unknown[], isReadable: Shape, what: string) {
  const readable = entries.filter(isReadable);
  if (readable.length === entries.length) return entries;
  const names = entries.filter((entry) => !readable.includes(entry)).map(nameOf);
  crashReporter.recordError(new Error(`${what} that can't be read: ${names.join(', ')}`), what);
  return readable;
}

type Cleaning = (reply: unknown) => unknown;

/**
 * For `leavesOut` of a request that is answered with a list. One in which nothing can be read doesn't count
 * as empty: it stays as it is, and is refused.
 */
export const brokenEntries =
  (isReadable: Shape, what: string): Cleaning =>
  (list) => {
    if (!Array.isArray(list)) return list;
    const readable = readableOf(list, isReadable, what);
    return readable.length > 0 ? readable : list;
  };

/** The same for the lists in a record. */
export const brokenEntriesIn =
  (lists: Readonly<Record<string, Cleaning>>): Cleaning =>
  (record) =>
    isRecord(record)
      ? Object.entries(lists).reduce<Record<string, unknown>>((cleaned, [name, clean]) => {
          const list = clean(cleaned[name]);
          return list === cleaned[name] ? cleaned : { ...cleaned, [name]: list };
        }, record)
      : record;

/**
 * For the lists that a record can do without, each by its place in the reply, and before those within its
 * entries. Null stands for no list there, and is left out where it stands among the entries.
 */
export const nullsIn =
  (places: readonly string[], what: string): Cleaning =>
  (reply) => {
    let hasGaps = false;
    const withoutNull = (list: unknown) => {
      if (!Array.isArray(list) || !list.includes(null)) return list ?? undefined;
      hasGaps = true;
      const entries = list.filter((entry) => entry !== null);
      return entries.length > 0 ? entries : undefined;
    };
    const cleaned = places.reduce((part, place) => changeIn(part, [place], withoutNull), reply);
    if (hasGaps) crashReporter.recordError(new Error(`Null among the entries of ${what}`), what);
    return cleaned;
  };
