/**
 * The service writes one and the same number as 9.99 here and as "9.99" there. Gives what it sent with
 * numbers in the named places, or the very same where they are numbers already. "*" stands for any name,
 * and lists on the way are gone through.
 *
 *     withNumbers(products, ['price', 'proteins.price', 'plan_prices.*'])
 */
export const withNumbers = <Received>(received: Received, places: readonly string[]): Received =>
  places.reduce<unknown>((read, place) => readAt(read, place.split('.')), received) as Received;

/** The same places one step further in. */
export const within = (name: string, places: readonly string[]): readonly string[] =>
  places.map((place) => `${name}.${place}`);

/** A menu has thousands of these places, so nothing is made where nothing changes. */
function readAt(value: unknown, path: readonly string[], depth = 0): unknown {
  if (Array.isArray(value)) {
    const isRead = value.every((each) => readAt(each, path, depth) === each);
    return isRead ? value : value.map((each) => readAt(each, path, depth));
  }
  const name = path[depth];
  if (name === undefined) return toNumber(value);
  if (typeof value !== 'object' || value === null) return value;
  if (name === '*') {
    const placeOf = (key: string) => path.map((each, place) => (place === depth ? key : each));
    return Object.keys(value).reduce<unknown>(
      (read, key) => readAt(read, placeOf(key), depth),
      value,
    );
  }
  const part = (value as Readonly<Record<string, unknown>>)[name];
  const read = readAt(part, path, depth + 1);
  return read === part ? value : { ...value, [name]: read };
}

function toNumber(value: unknown): unknown {
  if (typeof value !== 'string' || value.trim() === '') return value;
  const number = Number(value);
  return Number.isFinite(number) ? number : value;
}
