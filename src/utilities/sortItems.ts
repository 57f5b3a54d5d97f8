import { isRecord } from './records';

interface Sorting<Item> {
  products?: readonly (Item | null)[] | Readonly<Record<string, Item | null>> | null;
  /** Paths into an item: "product.name". */
  typeProperty: string;
  nameProperty: string;
}

const textAt = (item: unknown, path: string): string =>
  String(path.split('.').reduce((at, key) => (isRecord(at) ? at[key] : undefined), item) ?? '');

/** The contents of a box as they are listed: recipes first, and by name among their kind. */
export function sortItems<Item>({ products, typeProperty, nameProperty }: Sorting<Item>): Item[] {
  const rankOf = (item: Item) => (textAt(item, typeProperty) === 'recipe' ? 0 : 1);
  return Object.values(products ?? {})
    .filter((item) => item !== null)
    .sort(
      (one, other) =>
        rankOf(one) - rankOf(other) ||
        textAt(one, nameProperty).localeCompare(textAt(other, nameProperty)),
    );
}
